/*
 * Keeps the hero's titles in Me.TitleContainer and turns the number acquired per category into
 * stat bonuses on MainHero. ReceiveTitleList fills the container, applyTitleStatBonus then adds
 * what those titles have earned, and SendHeroTitleList later adds the difference that new titles
 * make. A choice made in the window stays in TempTitleZParamID and SelectedTitle until the server
 * answers ReqSelectTitle, and then becomes CurrentTitleZParamID. The Refresh methods redraw
 * widgets from the container and do nothing while these are closed.
 */
using ZV.UI;

namespace ZV.Logic;

/// <summary>Honorific titles. In each category the number acquired unlocks bonus steps, which add up.</summary>
public static class Title
{
    private static readonly int[] _categories =
    [
        .. Enum.GetValues<ZParamData_Ziv.TitleCategory>().Select(category => (int)category),
    ];

    /// <summary>
    /// The highest step whose Terms the count meets, or 0 if there is none. With Terms 5 for step 1
    /// and 10 for step 2, a count of 7 gives 1.
    /// </summary>
    public static int CalcStatBonusStep(int category, int count) =>
        BonusesOf(category).Where(bonus => count >= bonus.Terms).Select(bonus => bonus.Step).DefaultIfEmpty().Max();

    public static void ApplyStatAfterMapLoading() => applyTitleStatBonus(isNeedCalculate: false);

    /// <summary>Adds the whole bonus to a hero that has none yet.</summary>
    public static void applyTitleStatBonus(bool isNeedCalculate)
    {
        // Zero as the held step makes AddBonuses add everything from step 1 up to the step
        // reached. A second call would add the same stats again.
        AddBonuses(_ => 0);
        if (isNeedCalculate)
            MainHero.Recalculate();
    }

    /// <summary>The full list, at world entry.</summary>
    public static void ReceiveTitleList(List<int> titleZParamIDs, int selectedZParamID)
    {
        // The list is rebuilt from the design table, so titles not yet acquired are in it too,
        // marked as such.
        Me.TitleContainer.Clear();
        foreach (var row in Design.GetAllData_TitleData().Values)
        {
            var name = Names.Title(row.ID);
            Me.TitleContainer.AddTitleInfo(
                new(
                    row.ID,
                    name,
                    row.TitleGroupType,
                    row.TitleAllianceType,
                    row.ID == selectedZParamID,
                    titleZParamIDs.Contains(row.ID)
                )
            );
        }
    }

    /// <summary>Titles acquired since.</summary>
    public static void SendHeroTitleList(List<int> titleIDs)
    {
        // Must be taken before the loop marks titles as acquired, because StepReached counts the
        // acquired ones. ToDictionary evaluates at once, so the later changes do not reach these
        // numbers.
        var stepsBefore = _categories.ToDictionary(category => category, StepReached);
        foreach (var title in titleIDs.Select(Me.TitleContainer.GetTitleByID))
        {
            // Skips an unknown ID, which gives null, and a title that is already acquired, so a
            // repeated message adds no second badge.
            if (title is not { IsAcquired: false })
                continue;

            title.IsAcquired = true;
            BadgeManager.AddBadge(BadgeType.Title, title.Category);
        }
        // Adds just the steps crossed by this batch. If a category went from step 1 to step 3,
        // steps 2 and 3 are added and step 1 is left alone.
        AddBonuses(category => stepsBefore[category]);
        MainHero.Recalculate();
        BadgeManager.SaveData(BadgeType.Title);
        RefreshBadge();
    }

    public static void ReceiveTitleZParamID(int titleZParamID)
    {
        // An ID of zero or less means that no title came.
        if (titleZParamID > 0)
            SendHeroTitleList([titleZParamID]);
    }

    /// <summary>Sends the choice made in the title window.</summary>
    public static void ReqSelectTitle()
    {
        // Taken now, because the player may choose again before the answer comes. The callback
        // stores this value and compares it with the choice at that time.
        var worn = ChosenTitle;
        Server.ReqSelectTitle(
            Me.TitleContainer.SelectedTitle,
            Me.TitleContainer.SelectedTitle
                ? Me.TitleContainer.TempTitleZParamID
                : Me.TitleContainer.CurrentTitleZParamID,
            () =>
            {
                // The old title is cleared before the new one is set, so a title that is both old
                // and new ends up selected. CurrentTitleZParamID must still hold the old ID here.
                Me.TitleContainer.GetTitleByID(Me.TitleContainer.CurrentTitleZParamID)?.Select = false;
                Me.TitleContainer.GetTitleByID(Me.TitleContainer.TempTitleZParamID)?.Select =
                    Me.TitleContainer.SelectedTitle;
                Me.TitleContainer.CurrentTitleZParamID = worn;
                // Reads the current title from the container, so it has to follow the assignment
                // above.
                _RefreshHeroTitle();

                // Another was chosen before this answer came. An open window sends it when it closes.
                if (ChosenTitle != worn && WorldScreen.IfOpen<WinTitle>() is null)
                    ReqSelectTitle();
            }
        );
    }

    /// <summary>
    /// A unit that is missing or is no hero is ignored by Label. An ID of 0 gives no title, which
    /// empties the label.
    /// </summary>
    public static void Send_SelectTitle(int unitIdx, int selectedTitleID) =>
        Label(UnitWith(unitIdx) as Hero, selectedTitleID == 0 ? null : Me.TitleContainer.GetTitleByID(selectedTitleID));

    public static void RefreshUI()
    {
        RefreshList();
        RefreshState();
    }

    public static void RefreshList()
    {
        // Needs the window for its current tab and the list to fill, so it stops unless both are
        // there.
        if (_getWinTitle() is not { } window || _getWigTitleList() is not { } list)
            return;

        list.ClearAllCell();
        list.AddTitleList(
            Me.TitleContainer.SortTitleList(
                Me.TitleContainer.GetTitleListByCategory((int)window.GetCurrentTabType(), false)
            )
        );
        window.RefreshBadge();
    }

    /// <summary>Previews the title that is chosen but not sent yet.</summary>
    public static void RefreshState()
    {
        if (_getWigTitleState() is not { } state)
            return;

        // Without a selected title, NameOf gets null and returns the text for "nothing".
        state.SetCurrentTitle(
            NameOf(
                Me.TitleContainer.SelectedTitle
                    ? Me.TitleContainer.GetTitleByID(Me.TitleContainer.TempTitleZParamID)
                    : null
            )
        );
        // The widget counts its rows from 0 and categories are passed less one, so category 1
        // fills row 0.
        foreach (var category in _categories)
            state.SetTitleCurrentState(
                category - 1,
                AcquiredIn(category),
                Me.TitleContainer.GetTitleListByCategory(category, false).Count
            );
    }

    public static void RefreshBadge() =>
        WorldScreen.Menu?.SetBadge(WinID.Title, BadgeState.Of(isNew: BadgeManager.GetDataCount(BadgeType.Title) > 0));

    internal static IEnumerable<Data_TitleBonus> BonusesOf(int category) =>
        Design.GetAllData_TitleBonus().Values.Where(bonus => bonus.Category == category);

    public static string GetIconName(int category) => BonusesOf(category).FirstOrDefault()?.Icon ?? "";

    /// <summary>
    /// A title bound to no alliance fits everyone; otherwise the alliance must be the account's
    /// current one. Without an account the answer is false, even for an unbound title.
    /// </summary>
    public static bool HasSameOrNoneAllianceType(int allianceType)
    {
        if (Me is { } account)
            return allianceType == (int)AllianceType.None || allianceType == (int)account.CurrentAlliance;

        Logger.error("Me 가 null이다!!!");
        return false;
    }

    /// <summary>
    /// Zero stands for no title, which lets ReqSelectTitle compare "none" with a title as plain
    /// numbers.
    /// </summary>
    private static int ChosenTitle => Me.TitleContainer.SelectedTitle ? Me.TitleContainer.TempTitleZParamID : 0;

    private static WinTitle? _getWinTitle() => WorldScreen.Window<WinTitle>();

    private static WigTitleList? _getWigTitleList() => WorldScreen.Widget<WigTitleList>();

    private static WigTitleState? _getWigTitleState() => WorldScreen.Widget<WigTitleState>();

    private static int AcquiredIn(int category) => Me.TitleContainer.GetTitleListByCategory(category, true).Count;

    private static int StepReached(int category) => CalcStatBonusStep(category, AcquiredIn(category));

    /// <summary>
    /// Adds the steps above the held one, up to and including the one reached. Stats are only ever
    /// added here, so the caller must give the step whose bonuses the hero already has.
    /// </summary>
    private static void AddBonuses(Func<int, int> stepHeld)
    {
        foreach (var category in _categories)
        {
            var (held, reached) = (stepHeld(category), StepReached(category));
            // Rows that share a step count once, and the first of them in table order wins.
            var unlocked = BonusesOf(category)
                .Where(bonus => bonus.Step > held && bonus.Step <= reached)
                .DistinctBy(bonus => bonus.Step);
            MainHero.Change(unlocked.Select(bonus => new ItemStatInfo(bonus.StatType, bonus.Bonus)), add: true);
        }
    }

    private static string NameOf(TitleInfo? title) => title?.Name ?? T_COMMON_NOTHING.Text();

    private static void _RefreshHeroTitle()
    {
        var title = Me.TitleContainer.GetCurrentTitle();
        RefreshState();
        if (MyHeroRef is { } hero)
            WorldScreen.Widget<WigInvenHeroBaseStat>()?.SetHeroInfo(hero);
        Label(MyHero, title);
    }

    private static void Label(Hero? hero, TitleInfo? title)
    {
        if (hero is not null)
            Ui?.UnitLabelManager?.UpdateLabel(hero.UnitTagIdx, LabelType.Title, title?.Name ?? "", null);
    }
}
