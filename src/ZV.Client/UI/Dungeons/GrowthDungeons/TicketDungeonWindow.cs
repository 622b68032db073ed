/*
 * Base for windows that list dungeons, show rewards and entry cost for the selected one, and start
 * a single-player run. OnOpenWindow calls the subclass's ShowList, which fills the strip and calls
 * Select; Select and taps on the strip both reach OnSelectDungeon. The strip owns the selection,
 * and Redraw and Enter read it back from there. A dungeon can be reserved through InitGotoWidow
 * before opening, and closing drops the reservation.
 */
namespace ZV.UI;

/// <summary>A window of dungeons of one kind that are played alone and cost tickets.</summary>
public abstract class TicketDungeonWindow(
    WinID id,
    DungeonType kind,
    ContentName content,
    CurrencyType ticket,
    UpdateType updateType = UpdateType.None
) : WindowBase(id, updateType), ITicketClearWindow
{
    protected WigDungeonList _wigDungeonList = null!;
    protected _ID_DungeonInfo _reservedSelectDungeonID;

    private UIReuseGrid _reuseGrid = null!;
    private Label _rewardListLabel = null!;
    private Picture _enterCurrency = null!;
    private Label _enterCurrencyAmount = null!;
    private SceneObject _enterButton = null!;
    private BadgeItem _enterBadge = null!;
    private WigSuppression _wigSuppression = null!;

    public int TicketClearCount { get; set; } = 1;

    protected override Followed[] Follows => [ticket];

    protected bool IsOffered => ContentsGate.IsOffered(content);
    protected IEnumerable<Data_DungeonInfo> Rows => DungeonHelper.RowsOf(kind);

    /// <summary>The listed dungeons can be played today.</summary>
    protected virtual bool IsInSeason => true;

    /// <summary>
    /// Takes the first argument as a dungeon id. With null or no arguments, an earlier reservation
    /// stays as it was.
    /// </summary>
    public override void InitGotoWidow(params object[]? parms)
    {
        if (parms is [var dungeon, ..])
            _reservedSelectDungeonID = (_ID_DungeonInfo)Convert.ToInt32(dungeon);
    }

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        if (IsOffered)
            ShowList();
        else
            Close(true);
    }

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        _reservedSelectDungeonID = 0;
        WorldScreen.CloseWindow(WinID.SuppressionResult);
    }

    public virtual void OnSelectDungeon(_ID_DungeonInfo dungeonID)
    {
        if (Design.GetData_DungeonInfo(dungeonID) is not { } dungeon)
            return;

        var rewards = Me.DungeonManager.GetDungeonClearRewardList(dungeonID, out var firstClear);
        // Missing rewards are only logged; the rest of the window is still filled, with an empty
        // reward grid.
        if (rewards.Count == 0)
            Logger.error("던전 {0}의 보상 데이터가 없습니다. ", dungeonID);
        _reuseGrid.ShowRewards(rewards);
        _rewardListLabel.Text = DungeonLook.RewardCaption(firstClear);
        ShowEntry(dungeon);
        // Out of season the suppression widget is given id 0 instead of the dungeon.
        _wigSuppression.Init(IsInSeason ? dungeonID : 0);
    }

    /// <summary>
    /// Called on opening when the content is offered. Implementations fill the strip and make a
    /// selection.
    /// </summary>
    protected abstract void ShowList();

    /// <summary>As many of the rows as this edition offers.</summary>
    protected List<_ID_DungeonInfo> Offered(IEnumerable<Data_DungeonInfo> rows) =>
        [.. rows.Take(ContentsGate.DungeonsOffered(content)).Select(row => (_ID_DungeonInfo)row.ID)];

    /// <summary>
    /// SelectDungeonItem does not invoke the strip's callback, so OnSelectDungeon is called here by
    /// hand. Without it the strip would change but the rewards and entry cost would not.
    /// </summary>
    protected void Select(_ID_DungeonInfo dungeonID)
    {
        _wigDungeonList.SelectDungeonItem(dungeonID);
        OnSelectDungeon(dungeonID);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _enterButton.OnTap(Enter);
    }

    /// <summary>
    /// Refreshes only the entry button, its cost and the suppression widget; the rewards stay as
    /// the last selection left them.
    /// </summary>
    protected override void Redraw()
    {
        if (Design.GetData_DungeonInfo(_wigDungeonList.GetSelectedDungeonID()) is not { } dungeon)
            return;

        ShowEntry(dungeon);
        _wigSuppression.Refresh();
    }

    /// <summary>
    /// Hands Begin the warning state and the request as a callback, so the request is sent only if
    /// Begin invokes it.
    /// </summary>
    protected virtual void Enter()
    {
        var dungeon = _wigDungeonList.GetSelectedDungeonID();
        DungeonEntry.Begin(
            dungeon,
            this,
            _wigDungeonList.GetWarningState() != WigDungeonList.WarningType.None,
            () => GameMode.Dungeon_Single.Request_SingleGame((int)dungeon)
        );
    }

    /// <summary>
    /// The season is tested first: out of season the "not open" message replaces any lock reason of
    /// the dungeon itself.
    /// </summary>
    private void ShowEntry(Data_DungeonInfo dungeon) =>
        DungeonLook.ShowEntry(
            dungeon,
            _enterCurrency,
            _enterCurrencyAmount,
            _enterButton,
            _enterBadge,
            closed: IsInSeason ? DungeonEntry.LockOf(dungeon) : T_MB_MESSAGE_CANTENTER_NOT_OPEN.Text()
        );
}
