/*
 * Runs the client's side of the occupation battle, either between realms or as a guild war.
 * prepare picks the variant and hooks up the role and object callbacks, then mapLoadCompleted
 * builds the minimap, the result rows and the closed gates. The phase methods enterWaiting,
 * readyGame, startGame and ending each receive the seconds left in their phase and set the two
 * clocks from them: _startRemainTime before a guild war, _played_time_sec during the battle.
 * update advances those clocks and feeds the banner, the status window and the idle watch.
 */
using ZV.UI;
using static ZV.GameMode.ModeSteps;

namespace ZV.GameMode;

/// <summary>The occupation war, which guilds also fight: two realms contend for strategy objects and points.</summary>
public sealed partial class RVROccupy() : OccupyMap(Type.RVROccupy), IIdleWatcher
{
    private const float WindowRefreshInterval = 0.25f;
    /// <summary>
    /// Serves both as the length of the guild war countdown and as the point where the preparation
    /// banner gives way, so one value keeps the two from overlapping.
    /// </summary>
    private const int GuildWarCountedSeconds = 30;

    private readonly IdleKick _idleKick = new();
    /// <summary>
    /// Taken in prepare. The phase methods choose their durations by it, so prepare has to run
    /// before them.
    /// </summary>
    private bool _isGuilwar;
    /// <summary>
    /// True from startGame to ending; PlayedTime stands still otherwise.
    /// </summary>
    private bool _startPlanTimer;
    private float _played_time_sec;
    private Ticker _ui_refresh_timer = Ticker.Due;
    /// <summary>
    /// Seconds until a guild war starts. Outside guild wars the phases leave it at zero, which
    /// keeps the banner hidden.
    /// </summary>
    private float _startRemainTime;
    private int _old_startRemainTime;

    public float PlayedTime => _played_time_sec;

    private static WinRVROccupy? StatusWindow => WorldScreen.IfOpen<WinRVROccupy>();

    public void ResetAfkUserTimer() => _idleKick.Reset();

    public void AddAnceintPower(Gimmick_Strategy gimmick) => Mark(gimmick);

    public void DelAnceintPower(Gimmick_Strategy gimmick) => Minimap?.DeleteMinimapObj(HandleOf(gimmick));

    public void ShowMinimapObj(string handle) => Minimap?.GetMinimapObject(handle)?.Show();

    public void HideMinimapObj(string handle) => Minimap?.GetMinimapObject(handle)?.Hide();

    public override void UIRefreshNow() => _ui_refresh_timer = Ticker.Due;

    public override void update(float elapsed_time)
    {
        if (_startPlanTimer)
            _played_time_sec += elapsed_time;
        _leaderOrderTimer = Math.Max(0, _leaderOrderTimer - elapsed_time);
        UpdateRoles(elapsed_time);
        UpdatePreparationBanner(elapsed_time);
        StatusWindow?.LeaderMarkUpdate(GetLeaderCooltimeByRatio());
        if (Frame is { } frame && frame.IsActiveLeaderOrder())
            frame.LeaderCooltimeUpdate(GetLeaderCooltimeByRatio());

        // The ticker is asked before the flag, so the interval goes on running while
        // _stopUiRefresh holds the window back.
        if (_ui_refresh_timer.Ticks(elapsed_time, WindowRefreshInterval) && !_stopUiRefresh)
            StatusWindow?.Refresh(_resultDataList, false, _played_time_sec, _isGuilwar);
        if (!_isGuilwar)
            _idleKick.Update(
                elapsed_time,
                SharedConstants.OCCUPY_AFK_USER_WARNING_TIME,
                SharedConstants.OCCUPY_AFK_USER_KICK_TIME
            );
    }

    public override void prepare()
    {
        base.prepare();
        // These callbacks belong to the types, not to a widget, so assigning them replaces
        // whatever handler was there before.
        WigRVROccupyRoleSelect.ClickOkButtonCallback = _RoleSelectionButtonCallback;
        WigRVROccupyRoleSelectButton.ButtonCallback = OpenRolePopup;
        GimmickManager.Instance.AddClosestGimmickCallback(StrategyWork.Offer);
        _isGuilwar = Me.GuildWarContainer.IsGuildOccupyMode;
    }

    public override void clear()
    {
        Logic.GameModeCommon.resetSkillChargeCount();
        (_currentLeaderheroIdx, _currentPER_STATE, EnterPriviousLevel) = (0, PER_STATE.NONE, 1);
        CountDown?.Hide();
    }

    public override void loadMainUI(Action? completeCallback) =>
        Manager.Instance.Setup(Manager.UIType.RVROccupy, true, completeCallback);

    public override void mapLoadCompleted()
    {
        SetUpMinimap();
        StandingObjects.ForEach(Mark);
        MarkRevivalPoints();
        ChangeMinimapRoot_HUD();
        // One result per realm has to exist before the status window is refreshed, since update
        // hands it this list.
        _resultDataList = [_CreateResult(FactionGroupType.FGT_PC_1), _CreateResult(FactionGroupType.FGT_PC_2)];
        SetGates(FactionGroupType.FGT_PC_1, GatesPerRealm, open: false);
        SetGates(FactionGroupType.FGT_PC_2, GatesPerRealm, open: false);
        WatchSafetyZones();
        PostModeStart();
        RolePopup?.Open(WigRVROccupyRoleSelect.OpenType.FirstSelect);
        BMPopupManager.Instance?.CheckReserveBMPopupInfo.IsReturnOccupy = true;
        if (!_isGuilwar && !Me.readFlag(DBFlagPerAccount.FLAG_FirstRvRPlaying))
            Me.writeFlagAndSendPacket(DBFlagPerAccount.FLAG_FirstRvRPlaying, true);
        Logic.Ride.AskToDismount();
    }

    public override void heroLoadComplete(UnitRef unit)
    {
        // Only other heroes are evened out. A clock above zero tells EvenOut that the battle has
        // already begun.
        if (unit.InWorld() is not Hero hero)
            return;

        Ui?.UnitNameTagIconManager?.GetNameTagIcon(hero.UnitTagIdx)?.Hide();
        if (!IsMyHero(hero))
            EvenOut(hero, hasBegun: PlayedTime > 0);
    }

    public override void unitAppear(UnitRef unit)
    {
        if (unit.InWorld() is not { } arrived)
            return;

        base.unitAppear(unit);
        if (arrived is Hero hero)
            _JoinHero(hero);
        ClearLabelIcons(arrived);
    }

    public override void unitDisappear(UnitRef unit)
    {
        if (unit.Target is not { } leaving)
            return;

        Minimap?.DeleteMinimapObj($"{leaving.UnitIdx}");
        if (leaving is Hero hero)
            _LeaveHero(hero);
        DeleteLabel(unit);
    }

    public override void OnDisconnectedGameServer()
    {
        base.OnDisconnectedGameServer();
        CountDown?.Hide();
        Logic.RVROccupy.CloseCatapultMode();
    }

    public override void enterWaiting(int remainSec)
    {
        _played_time_sec = 0;
        // Preparation still follows the waiting phase, so its length is added: 20 seconds of
        // waiting and 60 of preparation would start the banner at 80. readyGame later replaces the
        // sum with its own remaining time.
        if (_isGuilwar)
            _startRemainTime = remainSec + SharedConstants.GUILDWAR_TIME_PREPARATION;
    }

    public override void readyGame(int remainSec)
    {
        CountDown?.StartCount(remainSec + 1, _isGuilwar ? GuildWarCountedSeconds : CountedSeconds);
        _played_time_sec = 0;
        if (_isGuilwar)
            _startRemainTime = remainSec;
    }

    public override void startGame(int remainSec)
    {
        (_startRemainTime, _startPlanTimer) = (0, true);
        // Time played is the battle's length less what remains, so a client that arrives late gets
        // the right clock: with a length of 1200 and 900 left it starts at 300. A remainder longer
        // than the battle gives 0, not a negative time.
        _played_time_sec = Math.Max(
            0,
            (_isGuilwar ? SharedConstants.GUILDWAR_PLAYTIME : SharedConstants.RVR_OCCUPY_TIME_BATTLE) - remainSec
        );
        SetGates(Me.CurrentFactionType, GatesPerRealm, open: true);
        // Someone who joins a battle already running for a second or more does not see the
        // countdown's finish.
        if (_played_time_sec < 1)
            CountDown?.FinishAndGo();
        ForbidPartySkill();
    }

    public override void ending(int remainSec)
    {
        MultipleDamageDisplay.clear();
        CloseRolePopup();
        StopMyHero();
        EndTargeting();
        // Stops the clock without resetting it, so the status window keeps showing the final time.
        _startPlanTimer = false;
        SetGates(Me.CurrentFactionType, GatesPerRealm, open: false);
        CountDown?.Hide();
    }

    protected override void _GimmickClickCallback(Gimmick? clicked)
    {
        if (!GimmickWork.MayStart(clicked))
            return;

        // The hero's current action is stopped before the request goes out. The casting time
        // completes the work only when playing without a server; otherwise the server does.
        Control?.ForceStop();
        StrategyWork.Start(clicked!, Logic.RVROccupy.Req_Obj_Handling_Action, timedHere: Main.PlayWithoutServer);
    }

    /// <summary>Shows the time to a guild war's start until the countdown takes over.</summary>
    private void UpdatePreparationBanner(float elapsed)
    {
        var banner = WorldScreen.Widget<WigCommonMessage>();
        if (_startRemainTime <= GuildWarCountedSeconds)
        {
            banner?.Hide();
            return;
        }

        _startRemainTime -= elapsed;
        // The text is rebuilt only when the whole second changes: going from 45.9 to 45.2
        // truncates to 45 both times and shows nothing new.
        if ((int)_startRemainTime == _old_startRemainTime)
            return;

        _old_startRemainTime = (int)_startRemainTime;
        banner?.Show(T_WINDOW_GUILDBATTLE_RESTTIME_2.Text(Utility.GetRemainTime(_startRemainTime)));
    }
}
