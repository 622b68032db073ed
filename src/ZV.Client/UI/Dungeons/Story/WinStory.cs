/*
 * Runs the story window, where a selected card and a difficulty together name one dungeon, read
 * through SelectDungeonZParamID. InitGotoWidow can reserve a dungeon, and OnOpenWindow then picks
 * it, or else the first card at Normal. Taps pass through OnClickItem or _onDifficultClick, and
 * both lead to ShowSelection. Closing clears the difficulty and the reservation but keeps the
 * selected card, and the next opening relies on that difficulty being None.
 */
namespace ZV.UI;

/// <summary>The story's chapters, each in three difficulties.</summary>
public sealed partial class WinStory() : WindowBase(ID), ITicketClearWindow, IWindow
{
    [Runtime]
    private List<StoryDungeonScrollItem> _dungeonItemList = [];

    private StoryDungeonScrollItem _contentsScrollItemPrefab = null!;
    private Grid _contentsGrid = null!;
    private ScrollView _contentsScrollView = null!;
    private List<StoryDifficultButton> _difficultList = [];
    private SceneObject _enterButton = null!;
    private SceneObject _resetButton = null!;
    private WigSuppression _wigSuppression = null!;

    [Runtime]
    private ButtonHandler _enter = null!;

    [Runtime]
    private ButtonHandler _reset = null!;

    [Runtime]
    private StoryDungeonScrollItem? _selectedDungeonItem;
    private Difficult _currentDifficult = Difficult.None;
    private Difficult _reservedSelectDifficult = Difficult.None;
    private int _reservedSelectDungeonID;

    public static WinID ID => WinID.Story;

    public enum Difficult
    {
        None = -1,
        Normal,
        Nightmare,
        Hell,
    }

    public int TicketClearCount { get; set; } = 1;

    protected override Followed[] Follows =>
        [ValueNotification.Type.DungeonEnterCount, CurrencyType.BloodWing, _ID_Item.ClearTicket_Story_Normal];

    /// <summary>
    /// Is 0 while no card is selected, and the drawing code then stops because it finds no row for
    /// it.
    /// </summary>
    public _ID_DungeonInfo SelectDungeonZParamID => _selectedDungeonItem?.GetDungeon(_currentDifficult) ?? 0;

    /// <param name="parms">A chapter, and one of its dungeons.</param>
    public override void InitGotoWidow(params object[]? parms)
    {
        if (parms is not [var chapter, var dungeon, ..])
            return;

        _reservedSelectDungeonID = Convert.ToInt32(dungeon);
        // The place in the array is the enum value: an id found in row.Hell has index 2, which is
        // Difficult.Hell. An id that the chapter lacks gives -1 and leaves the reserved difficulty
        // as it was.
        if (
            Design.GetData_StoryDungeonList(Convert.ToInt32(chapter)) is { } row
            && Array.IndexOf([row.Normal, row.Nightmare, row.Hell], _reservedSelectDungeonID) is >= 0 and var index
        )
            _reservedSelectDifficult = (Difficult)index;
    }

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        var isReserved = _reservedSelectDungeonID != 0 && _reservedSelectDifficult != Difficult.None;
        var card = isReserved
            ? _dungeonItemList.Find(item => (int)item.GetDungeon(_reservedSelectDifficult) == _reservedSelectDungeonID)
            : _dungeonItemList.FirstOrDefault();
        // The card comes before the difficulty. While the difficulty is None this call only
        // selects the card, and the difficulty click below then draws everything once. A missing
        // card passes 0, which keeps the earlier selection.
        OnClickItem(card?.Handle ?? 0);
        _onDifficultClick(isReserved ? _reservedSelectDifficult : Difficult.Normal);
        _forceScroll(card);

        // Must follow the selection above, whose drawing hands this same button to ShowEntry. The
        // reply draws the entry part again with the new counts.
        _enter.IsEnabled = false;
        Logic.Map.ReqDungeonClearInfo(() =>
        {
            // The reply can arrive after the window has closed.
            if (!IsActive())
                return;

            _rehreshDifficultButtons();
            _SetEnterLimit();
        });
    }

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        (_currentDifficult, _reservedSelectDifficult, _reservedSelectDungeonID) = (Difficult.None, Difficult.None, 0);
        // Works on the selected card, which closing does not clear, and runs before the save so
        // that the removed badges are included.
        _newBadgeOff();
        BadgeManager.SaveData(BadgeType.Dungeon_Story);
        WorldScreen.CloseWindow(WinID.SuppressionResult);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _dungeonItemList = _contentsGrid.Fill(
            _contentsScrollItemPrefab,
            Design.GetAllData_StoryDungeonList().Values,
            (card, chapter) => card.Init(chapter, OnClickItem)
        );

        foreach (var (index, button) in _difficultList.Index())
            button.SceneObject.OnTap(() => _onDifficultClick((Difficult)index), offset: false);
        _reset = _resetButton.OnTap(() => Logic.Map.RequestDungeonEnterCountInit(SelectDungeonZParamID));
        _enter = _enterButton.OnTap(Enter);
    }

    protected override void Redraw() => _SetEnterLimit();

    private void OnClickItem(int handle)
    {
        if (handle == 0 || handle == _selectedDungeonItem?.Handle)
            return;

        _selectedDungeonItem = _dungeonItemList.Find(card => card.Handle == handle);
        _dungeonItemList.ForEach(card => card.Select(card.Handle == handle));
        _newBadgeOff();
        // False while the window is opening, when the difficulty click that follows does the
        // drawing.
        if (_currentDifficult != Difficult.None)
            ShowSelection();
    }

    private void _onDifficultClick(Difficult difficulty)
    {
        if (difficulty == _currentDifficult)
            return;

        _currentDifficult = difficulty;
        ShowSelection();
    }

    private void _forceScroll(StoryDungeonScrollItem? card)
    {
        var pitch = _contentsGrid.CellWidth + _contentsGrid.Gap.X;
        // The width that does not fit in the view. With a pitch of 200, 10 cards and a view of 800
        // it is 1200. The card at index 9 would then need 1800/1200, which is capped at 1, the far
        // end. When all cards fit, the list stays at its start.
        var hidden = pitch * _dungeonItemList.Count - _contentsScrollView.Panel.ClearView.Width;
        _contentsScrollView.ResetPosition();
        if (card is not null && hidden > 0)
            _contentsScrollView.SetDragAmount(Math.Min(pitch * _dungeonItemList.IndexOf(card) / hidden, 1), 0);
    }

    private void _newBadgeOff()
    {
        foreach (var dungeon in _selectedDungeonItem?.Dungeons ?? [])
            BadgeManager.RemoveBadge(BadgeType.Dungeon_Story, (long)dungeon);
        Me.DungeonManager.RefreshBadge();
    }

    private void Enter()
    {
        // Taken once, so the callback enters this dungeon even if the selection changes before it
        // runs.
        var dungeon = SelectDungeonZParamID;
        DungeonEntry.Begin(dungeon, this, _enterWarning, () => _enterDungeonProc(dungeon));
    }

    private void _enterDungeonProc(_ID_DungeonInfo dungeon)
    {
        GameMode.Dungeon_Single.Request_SingleGame((int)dungeon);
        Close();
    }
}
