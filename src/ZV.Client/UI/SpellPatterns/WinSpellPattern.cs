/*
 * Shows one of three pages of stones with its level, progress, prices and grade bonus, and
 * announces what a roll has gained. ShowPage picks the page and calls Refresh, which stores the
 * page's data and level in fields and redraws from them; the price buttons wired in OnCreate read
 * the same fields. Refresh(false) only displays, while Refresh(true) also compares with the level
 * and bonus left by the previous call. Notices that follow from this wait until the stones have
 * been revealed.
 */
using Shared;

namespace ZV.UI;

/// <summary>Pages of stones that are rolled anew for a price, apart from those that are pinned.</summary>
public sealed partial class WinSpellPattern() : WindowBase(ID), IWindow
{
    private const int StonesPerPage = 10;

    private static readonly _ID_TextTable[] _titles =
    [
        T_MAIN_MENU_SPELLPATTERN,
        T_MAIN_MENU_ELEMENTALPATTERN,
        T_MAIN_MENU_BATTLEPATTERN,
    ];

    private List<SceneObject> _pageButtonList = [];
    private List<SceneObject> _spellPatternPageList = [];
    private List<SceneObject> _have_currencyList = [];
    private WigSpellPatternSlotList _wigSpellPatternSlotList = null!;
    private SceneObject _totalGradeBonus = null!;
    private SceneObject _totalGradeBonusInfo = null!;
    private Label _totalGradeBonusTitle = null!;
    private Label _totalGradeBonusTitleSub = null!;
    private Label _totalGradeBonusName = null!;
    private Label _totalGradeBonusStat = null!;
    private Label _pinCount = null!;
    private SceneObject _randomRateInfoButton = null!;
    private ProgressBar _progressSlider = null!;
    private Sprite _progressForground = null!;
    private Label _progressState = null!;
    private Label _progressLv = null!;
    /// <summary>
    /// Counted from 1, while the lists of tabs, pages and titles count from 0, hence the "- 1" at
    /// each lookup.
    /// </summary>
    private int _currentPage = 1;
    private SpellPatternData _spellPatternData = new();
    private int _imprintLevel;
    /// <summary>
    /// The bonus row from the last refresh, null for none; the next refresh compares against it.
    /// </summary>
    private Data_SpellPatternGradeSum? _shownBonus;
    private bool _isDisable;

    public static WinID ID => WinID.SpellPattern;

    protected override Followed[] Follows => [CurrencyType.Dia, CurrencyType.Gold, CurrencyType.Ruby, Holdings.Bag];

    private static List<SpellPatternData> Pages => Me.CurrentHeroSpellPatternData;

    private static int MaxPins => Constant(_ID_ShareConstant.MAX_PATTERN_PIN_02);

    private int Pins => _spellPatternData.Stones.Count(stone => stone.IsLock);

    /// <summary>
    /// One gap for each stone that isn't pinned: of 10 stones with 3 pinned, 7 gaps.
    /// </summary>
    private float RevealSeconds => Config.SpellPatternFXGap * (_spellPatternData.Stones.Count - Pins);

    public bool IsButtonDisable() => _isDisable;

    public void SetButtonDisable(bool disable) => _isDisable = disable;

    /// <summary>
    /// Pins &gt; 0 keeps a page without stones from counting as full, since 0 would equal 0.
    /// </summary>
    public bool PinIsFull() => Pins > 0 && Pins == _spellPatternData.Stones.Count;

    public bool CheckMAXPin() => Pins >= MaxPins;

    public void SetSpellPatternData(SpellPatternData page) => _spellPatternData = page;

    /// <summary>
    /// Seal ignores taps while the flag is set. The delay is worked out here, from the pins at the
    /// time of the call.
    /// </summary>
    public void SetButtonDisableForFX()
    {
        _isDisable = true;
        CallLater(RevealSeconds, () => _isDisable = false);
    }

    public void Refresh(bool isChange)
    {
        _spellPatternData = PageOrBlank(_currentPage);
        if (PatternProgress.Of(_currentPage, _spellPatternData.AccEXP) is not { } progress)
            return;

        // Must be read before the next line overwrites it, or no rise in level would be seen.
        var before = _imprintLevel;
        _imprintLevel = progress.Row.Level;
        (_pinCount.Text, _pinCount.Color) = (Formats.OutOf(Pins, MaxPins), Formats.MetColor(!CheckMAXPin()));
        _progressLv.Text = T_TEXT_LEVEL_TEXT_DEFAULT.Text(_imprintLevel);
        // The cast prevents integer division: 30 of 120 gives 0.25, not 0. At the maximum the bar
        // is full and Span isn't used.
        _progressSlider.Value = progress.IsMax ? 1 : (float)progress.Exp / progress.Span;
        (_progressState.Text, _progressForground.SpriteName) = progress.IsMax
            ? ("MAX", "window_24")
            : (Formats.OutOf(progress.Exp, progress.Span), "window_15");
        // Comes after _imprintLevel is assigned, because the prices depend on it.
        SetCosts();
        ShowGradeBonus(isChange);
        _spellPatternPageList.ShowOnly(_currentPage - 1);
        _wigSpellPatternSlotList.SetSlotList(progress.Row, isChange);
        // Copied because the notice runs later, when another page may be in view.
        var page = _currentPage;
        if (isChange && before < _imprintLevel)
            AfterReveal(() => AnnounceLevel(page, before, progress.Row.Level));
    }

    public override void OnOpenWindowDone()
    {
        base.OnOpenWindowDone();
        ExpandBonus(false);
        ShowPage(_currentPage);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _totalGradeBonus.OnTap(() => ExpandBonus(true));
        _totalGradeBonusInfo.OnTap(() => ExpandBonus(false));
        _randomRateInfoButton.OnTap(ZaltPromotion.showProbabilityPopup);
        foreach (var (i, tab) in _pageButtonList.Index())
        {
            tab.HookTab(() => TurnTo(i + 1));
            tab.SetActive(IsOffered(i + 1));
        }
        foreach (var offer in Offers)
            offer.Button.OnTap(() => Seal(offer));
    }

    protected override void Redraw() => SetCosts();

    private static bool IsOffered(int page) =>
        page switch
        {
            1 => true,
            2 => ContentsGate.IsOffered(ContentName.CN_ElementalSpellPattern),
            _ => ContentsGate.IsOffered(ContentName.CN_BattleSpellPattern),
        };

    /// <summary>A blank page stands in until the server sends the real one.</summary>
    private static SpellPatternData PageOrBlank(int page)
    {
        // Fills each gap up to the wanted page, so the index below exists: with one page present,
        // asking for page 3 adds 2 and 3. The blanks go into the hero's own list and stay there.
        while (Pages.Count < page)
            Pages.Add(
                new()
                {
                    PageNum = (byte)(Pages.Count + 1),
                    Stones = [.. Enumerable.Range(0, StonesPerPage).Select(_ => new SpellPatternStone())],
                }
            );
        return Pages[page - 1];
    }

    private static void AnnounceLevel(int page, int before, int now)
    {
        var next = page + 1;
        var hasNext = next <= _titles.Length;
        // At the highest level of all, with a following page that isn't offered, not even the
        // level notice is shown.
        if (hasNext && !IsOffered(next) && now == Design.GetAllData_SpellPatternEXP().Values.Max(row => row.Level))
            return;

        Prompts.Notice(WINDOW_SPELLPATTERN_LEVELUP);
        // The next page is announced only when this rise crosses its opening level: if that is 20,
        // going from 19 to 21 announces it, from 20 to 21 doesn't.
        if (
            !hasNext
            || before >= Logic.SpellPattern.OpeningLevelOf(next)
            || now < Logic.SpellPattern.OpeningLevelOf(next)
            || Design.GetData_SpellPatternPage(next) is null
        )
            return;

        // Called for its side effect: it adds a blank for the new page if the list has none.
        PageOrBlank(next);
        var (title, text) =
            next == 2
                ? (T_WINDOW_TITLE_PATTERN2_OPEN, T_WINDOW_DESC_PATTERN2_OPEN)
                : (T_WINDOW_TITLE_PATTERN3_OPEN, T_WINDOW_DESC_PATTERN3_OPEN);
        Prompts.Notice(title, text)?.ShowFX(Constants.FX_UI_Antiquity_Open);
    }

    /// <summary>
    /// Zip ends with its shorter side, so a missing row becomes three zero lines; an empty array
    /// would drop the lines of the row it is compared with.
    /// </summary>
    private static (int Stat, int Value)[] LinesOf(Data_SpellPatternGradeSum? row) =>
        row is null ? new (int, int)[3] : [.. row.StatIDs.Zip(row.StatValues)];

    /// <summary>
    /// One gap longer than the reveal, so the action follows the last stone.
    /// </summary>
    private void AfterReveal(Action action) => CallLater(RevealSeconds + Config.SpellPatternFXGap, action);

    private void ExpandBonus(bool expanded) => _totalGradeBonus.ShowInsteadOf(_totalGradeBonusInfo, !expanded);

    private void TurnTo(int page)
    {
        if (page == _currentPage)
            return;
        if (Logic.SpellPattern.IsPageOpen(page))
        {
            ShowPage(page);
            return;
        }
        // The page stays as it was, so its tab is turned on again in place of the refused one.
        _pageButtonList.TurnOn(_currentPage - 1);
        if (page == 2)
            Prompts.Notice(T_WINDOW_TITLE_ELEMENTALPATTERN_CANT_GO, T_WINDOW_DESC_ELEMENTALPATTERN_CANT_GO);
        else
            Prompts.Notice(T_WINDOW_TITLE_BATTLEPATTERN_CANT_GO, T_WINDOW_DESC_BATTLEPATTERN_CANT_GO);
    }

    private void ShowPage(int page)
    {
        _currentPage = page;
        _pageButtonList.TurnOn(page - 1);
        SetWindowTitleName(_titles[page - 1].Text());
        _currencyGold.SetActive(page == 1);
        _have_currencyList.ShowOnly(page - 1);
        Refresh(false);
    }

    private void ShowGradeBonus(bool isChange)
    {
        int sum = _spellPatternData.HighestGradeSum;
        var before = _shownBonus;
        // Tries each sum from 1 up and keeps the last row found: if only 10 and 20 had rows, a sum
        // of 17 would give the row of 10. A sum of 0 gives an empty range and thus null.
        _shownBonus = Enumerable
            .Range(1, sum)
            .Select(each => Logic.SpellPattern.GradeBonusOf(_currentPage, each))
            .LastOrDefault(row => row is not null);
        // Pairs new and old lines by position, so Before is the old value in the same place. Lines
        // whose new value is 0 are left out.
        var lines = LinesOf(_shownBonus)
            .Zip(LinesOf(before), (now, then) => (now.Stat, now.Value, Before: then.Value))
            .Where(line => line.Value != 0)
            .ToList();
        _totalGradeBonusTitle.Text = _totalGradeBonusTitleSub.Text = T_SPELLPATTERN_SUM_GRADE.Text(sum);
        var names = _totalGradeBonusName.Text = string.Join(
            SpellPatternLook.Paragraph,
            lines.Select(line => Names.Stat(line.Stat))
        );
        var values = _totalGradeBonusStat.Text = string.Join(
            SpellPatternLook.Paragraph,
            lines.Select(line => Formats.Grouped(line.Value))
        );
        if (lines.Count == 0)
            _totalGradeBonusName.Text = T_PATTERN_NO_BONUS.Text();
        // The box needs a row whose GradeSum equals the new sum, and an earlier row that was
        // lower. With no earlier row the last comparison is false, so a first bonus passes and is
        // shown as coming from 0.
        if (!isChange || _shownBonus?.GradeSum != sum || before?.GradeSum >= sum)
            return;

        AfterReveal(() =>
            MessageBoxManager
                .Instance.Show<MessageBoxSpellPatternTGradeUp>(
                    T_WINDOW_RIDE_SPELLPATTERN_ALLGRADEUP.Text(),
                    "",
                    eMessageBox.SpellPatternTGradeUp,
                    depth: Constants.DEPTH_INFO_TOOLTIP
                )
                ?.Init(
                    $"{before?.GradeSum ?? 0}",
                    $"{sum}",
                    names,
                    string.Join(SpellPatternLook.Paragraph, lines.Select(line => Formats.Grouped(line.Before))),
                    values
                )
        );
    }
}
