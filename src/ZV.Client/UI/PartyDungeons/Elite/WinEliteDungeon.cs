/*
 * Lets the player choose an elite difficulty and enter its dungeon at once or through matching.
 * InitGotoWidow may reserve a target, and OnOpenWindow then taps a card in code; that leads to
 * _select_Difficulty, which marks the cards, fills in the details and sets the buttons.
 * _currentDifficult is the shared state from which Dungeon is looked up each time. Enter sends the
 * request, whose callback closes the window, and OnCloseWindow clears the state for the next
 * opening.
 */
using Difficulty = ZV.UI.EliteDungeonDifficult.Difficulty;

namespace ZV.UI;

/// <summary>The elite dungeon's difficulties, entered at once or through matching.</summary>
public sealed class WinEliteDungeon() : WindowBase(ID), IWindow
{
    private const string BUTTON_IMMEDIATE = "EnterButton_1";
    private const string BUTTON_MACHING = "EnterButton_2";

    private Picture _representMonster = null!;
    private Label _bossInfo = null!;
    private Label _recommendLevel = null!;
    private Label _recommendAttackPower = null!;
    private UIReuseGrid _reuseGrid = null!;
    private List<EliteDungeonDifficult> _dungeonDifficultList = [];

    [Runtime]
    private ButtonHandler _buttonHandler_EnterImmediatly = null!;

    [Runtime]
    private ButtonHandler _buttonHandler_EnterMatch = null!;

    private Difficulty _currentDifficult = Difficulty.NotSelect;
    /// <summary>
    /// Tells OnCloseWindow that the window closes because a dungeon is being entered, not because
    /// the player left.
    /// </summary>
    private bool _windowCloseByDungeonEnter;
    /// <summary>
    /// May hold a map id or a dungeon id, so it is compared with both. Closing the window sets it
    /// back to 0.
    /// </summary>
    private int _reservedPlace;
    private bool _enterWarning;

    public static WinID ID => WinID.Elite;

    protected override Followed[] Follows => [CurrencyType.EliteTickets];

    /// <summary>
    /// Null as long as no card has the current difficulty, so users of it have to check.
    /// </summary>
    private Data_DungeonInfo? Dungeon =>
        CardOf(_currentDifficult) is { } card ? Design.GetData_DungeonInfo(card.DungeonID) : null;

    /// <param name="parms">The dungeon to choose, or its map.</param>
    public override void InitGotoWidow(params object[]? parms)
    {
        if (parms is [var place, ..])
            _reservedPlace = Convert.ToInt32(place);
    }

    /// <summary>
    /// Taps the card whose map or dungeon was reserved, or else that of Difficulty_1. Going through
    /// OnClick makes this the same path as a real tap.
    /// </summary>
    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        if (!ContentsGate.IsOffered(ContentName.CN_Elite))
            Close(true);
        else
            (
                _dungeonDifficultList.Find(card =>
                    _reservedPlace == (int)card.MapID || _reservedPlace == (int)card.DungeonID
                ) ?? CardOf(Difficulty.Difficulty_1)
            )?.OnClick();
    }

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        // Has to precede the reset below, because Dungeon depends on _currentDifficult. An
        // ordinary close passes 0. The reset to NotSelect matters too: otherwise the next opening
        // would pick the same card and _select_Difficulty would return early.
        Me.DungeonManager.SetCurrenctPlayDungeon(_windowCloseByDungeonEnter ? Dungeon?.ID ?? 0 : 0);
        (_windowCloseByDungeonEnter, _currentDifficult, _reservedPlace) = (false, Difficulty.NotSelect, 0);
    }

    public void SetActiveEnterButtons(bool active)
    {
        // The reason for the lock is handed over even when the buttons are active; without a
        // chosen dungeon it is null.
        string? why = Dungeon is { } dungeon ? DungeonEntry.LockOf(dungeon) : null;
        _buttonHandler_EnterImmediatly.SetUsable(active, ButtonFace.Accent, why: why);
        _buttonHandler_EnterMatch.SetUsable(active, ButtonFace.Accent, why: why);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        var offered = ContentsGate.DungeonsOffered(ContentName.CN_Elite);
        // Keeps only as many cards as there are dungeons offered. With eight cards and five
        // offered, the last three are hidden and dropped, so no later search can pick them. This
        // relies on the list being in order of difficulty.
        if (offered < _dungeonDifficultList.Count)
        {
            _dungeonDifficultList[offered..].ForEach(card => card.Hide());
            _dungeonDifficultList = _dungeonDifficultList[..offered];
        }

        // Runs after the list is cut, so hidden cards get no callback.
        _dungeonDifficultList.ForEach(SetUp);
        _buttonHandler_EnterImmediatly = SceneObject.OnTap(BUTTON_IMMEDIATE, () => Enter(immediately: true));
        _buttonHandler_EnterMatch = SceneObject.OnTap(BUTTON_MACHING, () => Enter(immediately: false));
    }

    /// <summary>
    /// Only the entry buttons are updated here; the cards are checked again when another difficulty
    /// is chosen.
    /// </summary>
    protected override void Redraw() => _setEntranceButton();

    private void _setEntranceButton()
    {
        if (Dungeon is not { } dungeon)
            return;

        // Both buttons are off while the player is already inside an elite dungeon or below the
        // required level.
        var isInside = MapRow?.Type == (int)DesignMapType.MT_EliteDungeon;
        SetActiveEnterButtons(!isInside && MyHeroData.Level >= dungeon.OpenHeroLevel);
        // Must follow the call above, which would otherwise turn the match button back on for a
        // dungeon played alone.
        if (dungeon.EleteDungeon_SOLOPLAY == 1)
            _buttonHandler_EnterMatch.SetUsable(false, ButtonFace.Accent, why: T_REFUSED_ALONE);
    }

    private EliteDungeonDifficult? CardOf(Difficulty difficulty) =>
        _dungeonDifficultList.Find(card => card.GetDifficult() == difficulty);

    private void SetUp(EliteDungeonDifficult card)
    {
        // An empty row replaces a missing one, so the conditions below need no null checks.
        var dungeon = Design.GetData_DungeonInfo(card.DungeonID) ?? new();
        // A condition that does not apply becomes an empty string, which the card trims away: a
        // level alone gives a single line.
        card.SetOpenCondition(
            dungeon.OpenHeroLevel < 1 ? "" : Condition(T_WINDOW_STORY_CONDITION_LEVEL, dungeon.OpenHeroLevel),
            Design.GetData_DungeonInfo(dungeon.PreClearDungeon) is { } before
                ? Condition(T_WINDOW_DUNGEON_CONDITION_QUEST, Names.Dungeon(before.ID))
                : ""
        );
        card.SetButtonCallback(_select_Difficulty);

        static string Condition(_ID_TextTable text, object value) => $"[ {text.Text(value)} ]";
    }

    private void _select_Difficulty(Difficulty difficulty)
    {
        // Tapping the chosen card again skips the whole redraw.
        if (difficulty == _currentDifficult)
            return;

        // Set before the two calls at the end, which find their dungeon through it.
        _currentDifficult = difficulty;
        foreach (var card in _dungeonDifficultList)
        {
            card.Select(card.GetDifficult() == difficulty);
            // Checked anew for all cards at each choice, with a missing hero counted as level 0.
            card.Opened(Me.DungeonManager.EnterableDungeonPortalCheck(card.DungeonID, MyHero?.getLevel() ?? 0, null));
        }

        _setDungeonInfo();
        _setEntranceButton();
    }

    private void _setDungeonInfo()
    {
        if (Dungeon is not { } dungeon)
            return;

        _representMonster.ShowArt(dungeon.RepresentTexture);
        _bossInfo.Text = Names.Dungeon(dungeon.ID).Tinted(Formats.Caption);
        DungeonLook.ShowRecommendation(dungeon, _recommendLevel, _recommendAttackPower);
        // Worked out when the dungeon is chosen and kept for Enter, which passes it on as the
        // condition for the warning.
        _enterWarning = DungeonEntry.IsDangerous(dungeon);
        _reuseGrid.ShowRewards(Me.DungeonManager.GetDungeonClearRewardList((_ID_DungeonInfo)dungeon.ID, out _));
    }

    /// <summary>
    /// The dungeon is captured at the tap, so the request concerns that one even if another card is
    /// chosen before the callback runs.
    /// </summary>
    private void Enter(bool immediately)
    {
        if (Dungeon is { } dungeon)
            DungeonEntry.WarnIf(
                _enterWarning,
                () =>
                    Logic.EliteDungeon.Req_MatchingEliteDungeon((_ID_DungeonInfo)dungeon.ID, immediately, CloseForEntry)
            );
    }

    private void CloseForEntry()
    {
        // The callback may arrive after the window has closed. Setting the flag then would make
        // the next ordinary close look like an entry.
        if (!IsActive())
            return;

        ReserverOpenWhenClose(WinID.NONE);
        // Set before Close, since OnCloseWindow reads it to decide which dungeon to report.
        _windowCloseByDungeonEnter = true;
        Close();
    }
}
