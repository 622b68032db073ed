/*
 * Shows the guild's dungeons and the selected one's monster, rewards, tribute points and time
 * left. Reloads go through _Init, which requests the dungeon info and, in its callback, restarts
 * the countdown and draws one dungeon; an id of 0 lets Suggested choose it. _OnSelectDungeon is
 * also the list's callback, and redraws from the data already in Me without a request. While the
 * shown dungeon is open, lateUpdate writes the time left and reloads when it runs out.
 */
using static ZV.UI.GuildLook;

namespace ZV.UI;

/// <summary>
/// The guild's dungeons, which an officer opens with tribute points and members enter from the territory.
/// </summary>
public sealed partial class WinGuildDungeon() : WindowBase(ID, UpdateType.LateUpdate), IWindow
{
    private Picture _representMonster = null!;
    private Label _dungeonInfo = null!;
    private UIReuseGrid _reuseGrid = null!;
    private WigDungeonList _wigDungeonList = null!;
    private Sprite _tributePointBar = null!;
    private Label _tributePointValue = null!;
    private Label _WarningText = null!;
    private SceneObject _remainTimeGroup = null!;
    private Label _remainTime = null!;
    private SceneObject _openButton = null!;
    private SceneObject _enterButton = null!;
    /// <summary>
    /// True only while the shown dungeon is the open one and the player is in the territory.
    /// </summary>
    private bool _isDungeonOpen;
    private SecondsCountdown _timeLeft;

    public static WinID ID => WinID.GuildDungeon;

    private _ID_DungeonInfo Selected => _wigDungeonList.GetSelectedDungeonID();

    /// <param name="showOpened">Otherwise the player's choice stays.</param>
    public void Refresh(bool showOpened) => _Init(showOpened ? 0 : Selected);

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        _Init(0);
    }

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        // Keeps lateUpdate from reloading or writing the time once the window is closed.
        _isDungeonOpen = false;
    }

    public override void lateUpdate(float elapsed_time)
    {
        // Ticks before the early return, so the count stays right while another dungeon is shown
        // and can be used when the open one is selected again.
        var isNewSecond = _timeLeft.Tick(elapsed_time);
        if (!_isDungeonOpen)
            return;

        // The flag falls before _Init is called, so the reload is requested once and not on each
        // frame until the answer comes.
        _isDungeonOpen = !_timeLeft.IsOver;
        if (!_isDungeonOpen)
            _Init(Selected);
        else if (isNewSecond)
            ShowTimeLeft();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _openButton.OnTap(TryToOpen);
        _enterButton.OnTap(TryToEnter);
    }

    // A guild below the first dungeon's level, or above the last one's, is shown the nearest.
    private static _ID_DungeonInfo Suggested()
    {
        // An open dungeon goes before the one that suits the guild's level.
        if (Me.GuildDungeonContainer.AreThereAnyGuildDungeonOpen())
            return (_ID_DungeonInfo)Me.GuildDungeonContainer.OpenedGuildDungeonID;

        // A guild at the enterable level wants dungeon level 1, and one two levels higher wants 3.
        // If the levels end at 5, a wanted 7 gives 5. On a tie the first row wins, and an empty
        // table gives 0.
        var wanted = MyGuild.GuildLevel - GuildDungeonContainer.GUILD_DUNGEON_ENTERABLE_LEVEL + 1;
        return (_ID_DungeonInfo)(
            Design.GetAllData_GuildDungeonInfo().Values.MinBy(row => Math.Abs(row.DungeonLv - wanted))?.DungeonID ?? 0
        );
    }

    /// <summary>
    /// Gives the first reason that applies: the guild's level, then tribute for an administrator,
    /// then the closed dungeon for other members. A dungeon without a row has no level reason.
    /// </summary>
    private static string RefusalOf(_ID_DungeonInfo id) =>
        Design.GetData_GuildDungeonInfo((int)id)?.OpenGuildLv is { } level && MyGuild.GuildLevel < level
            ? T_GUILDRAID_LEVEL_FAIL.Text(level)
        : Me.GuildContainer.IsAdministrator ? T_REFUSED_GUILD_TRIBUTE.Text()
        : T_REFUSED_GUILD_DUNGEON_CLOSED.Text();

    private void _Init(_ID_DungeonInfo dungeonID) =>
        Logic.GuildDungeon.Req_GuildRaidDungeonInfo(
            false,
            () =>
            {
                // The list is filled only while it is empty, so later reloads keep its items.
                if (_wigDungeonList.GetAllDungeonIDList().Count == 0)
                    _wigDungeonList.SetDungeonList(
                        DungeonHelper.RowsOf(DungeonType.GuildDungeon).Select(row => (_ID_DungeonInfo)row.ID),
                        _OnSelectDungeon
                    );
                // Must be set before the selection below, because _OnSelectDungeon writes the time
                // left.
                _timeLeft = new(Me.GuildDungeonContainer.RemainTime);
                var shown = dungeonID != 0 ? dungeonID : Suggested();
                _wigDungeonList.SelectDungeonItem(shown);
                _OnSelectDungeon(shown);
                // No guild dungeon is a cave, so this clears the marks.
                _wigDungeonList.RefreshBadge(BadgeType.Dungeon_Cave);
            }
        );

    /// <summary>
    /// With 60 seconds to the minute, 125 seconds are written as 2 and 5.
    /// </summary>
    private void ShowTimeLeft() =>
        _remainTime.Text = T_WINDOW_GUILDDUNGEON_OPEN_REMAINTIME.Text(
            _timeLeft.Seconds / Constants.MINUTE_TO_SECOND,
            _timeLeft.Seconds % Constants.MINUTE_TO_SECOND
        );

    private void _OnSelectDungeon(_ID_DungeonInfo id)
    {
        _setDungeonInfo(id);
        _CheckGuildDungeonOpenState(id);
    }

    private void _setDungeonInfo(_ID_DungeonInfo id)
    {
        if (Design.GetData_DungeonInfo(id) is not { } dungeon)
        {
            Logger.error("잘못된 던전정보가 들어왔다.");
            return;
        }
        _representMonster.ShowArt(dungeon.RepresentTexture);
        _dungeonInfo.Text = Names.DungeonDescription(dungeon.ID);
        // The cast keeps the fraction: with a maximum of 1000, 250 points fill 0.25 of the bar.
        _tributePointBar.FillAmount =
            Me.GuildDungeonContainer.GuildTributePoint / (float)SharedConstants.GUILD_TRIBUTE_POINT_MAX;
        _tributePointValue.Text = Formats.OutOf(
            Me.GuildDungeonContainer.GuildTributePoint,
            SharedConstants.GUILD_TRIBUTE_POINT_MAX
        );
        var firstClear = false;
        _reuseGrid.ShowRewards(Me.DungeonManager.GetGuildDungeonClearRewardList(id, ref firstClear));
    }

    private void _CheckGuildDungeonOpenState(_ID_DungeonInfo id)
    {
        var inTerritory = ModeType == GameMode.Type.GuildTerritory;
        // Outside the territory even an open dungeon counts as not open here, so its time is
        // hidden and both buttons are gone.
        _isDungeonOpen =
            inTerritory
            && Me.GuildDungeonContainer.AreThereAnyGuildDungeonOpen()
            && Me.GuildDungeonContainer.IsOpenedGuildDungeon((int)id);
        _WarningText.SetShown(!inTerritory);
        _remainTimeGroup.SetActive(_isDungeonOpen);
        ShowTimeLeft();
        _openButton.SetActive(inTerritory && !_isDungeonOpen);
        _openButton.SetUsable(Logic.GuildDungeon.MayOpen(id), ButtonFace.Accent, why: RefusalOf(id));
        _enterButton.SetActive(inTerritory);
        // If the player may open the dungeon, all that is missing is the opening itself; otherwise
        // whatever prevents the opening is given as the reason here too.
        _enterButton.SetUsable(
            _isDungeonOpen,
            ButtonFace.Accent,
            why: Logic.GuildDungeon.MayOpen(id) ? T_REFUSED_NOT_OPEN : RefusalOf(id)
        );
    }
}
