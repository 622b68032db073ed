/*
 * Runs the great battle on the client, from loading to the end of the match. The phase callbacks,
 * from enterWaiting to endGame, pass through Enter, which ignores repeats and records the phase
 * with its remaining time. update advances the delayed actions, the idle check, the time alarms
 * and the immunity display each frame. prepare must run before the match, as it resets the heads'
 * health and warnings and arms the action for the end. Units that appear or leave keep the
 * minimap, the score entries and the heads up to date.
 */
using ZV.UI;
using static ZV.GameMode.ModeSteps;
using Phase = Shared.GreatBattle_ModeState;

namespace ZV.GameMode;

/// <summary>
/// The great battle: each realm guards its head and attacks the other's. Verere is team A, on the left.
/// </summary>
public sealed partial class HeadBattle() : RVR(Type.HeadBattle), IIdleWatcher
{
    private const int GatesPerRealm = 1;
    private const float BoardRequestDelay = 1;
    /// <summary>
    /// Passed as the display time of an enemy's minimap mark, so that the mark does not run out
    /// during the fight.
    /// </summary>
    private const float WholeMatch = 9999;
    /// <summary>
    /// In seconds and in descending order, because only the front of the queue is compared with the
    /// time left.
    /// </summary>
    private static readonly int[] _timeAlarms = [120, 60];

    private readonly Queue<int> _nextRemainTimeAlarmQueue = [];
    private readonly IdleKick _idleKick = new();
    /// <summary>
    /// Null until the first phase arrives. IsGameEnd is false and no time runs until then.
    /// </summary>
    private ModeStateInfo? _modeStateInfo;
    private DelayAction? _delayAction_Req_Board;
    private DelayAction? _delayAction_Head_Comment;
    private Action? _Action_GameEnd;

    public bool Recved_Result { get; set; }

    public void ResetAfkUserTimer() => _idleKick.Reset();

    public override bool IsGameEnd() => _modeStateInfo?.CurrentState is Phase.Stop or Phase.End;

    public override void update(float elapsed_time)
    {
        DelayAction.Advance(ref _delayAction_Req_Board, elapsed_time);
        DelayAction.Advance(ref _delayAction_Head_Comment, elapsed_time);
        _idleKick.Update(
            elapsed_time,
            SharedConstants.GREATBATTLE_AFK_USER_WARNING_TIME,
            SharedConstants.GREATBATTLE_AFK_USER_KICK_TIME
        );
        // Only the fight counts down here; the remaining time of the other phases stays as it was
        // received.
        if (_modeStateInfo is { CurrentState: Phase.Start } fight)
        {
            fight.RemainTimeSec -= elapsed_time;
            // At most one alarm is told per frame. A player who joins with 50 seconds left hears
            // the 120 alarm on one frame and the 60 alarm on the next.
            if (_nextRemainTimeAlarmQueue.TryPeek(out var alarm) && fight.RemainTimeSec <= alarm)
                Prompts.Announce(
                    T_MESSAGE_GREATBATTLE_TIMEREMAIN,
                    _nextRemainTimeAlarmQueue.Dequeue() / Constants.MINUTE_TO_SECOND
                );
        }
        if (IsGameEnd())
            OneShot.Run(ref _Action_GameEnd);
        UpdateImmunity(elapsed_time);
    }

    public override void prepare()
    {
        ResetHeads();
        _Action_GameEnd = StopMyHero;
    }

    /// <summary>
    /// Drops the pending actions, so that neither a board request nor a head's talk fires after the
    /// mode is left.
    /// </summary>
    public override void clear() => _delayAction_Req_Board = _delayAction_Head_Comment = null;

    public override void loadMainUI(Action? completeCallback) =>
        Manager.Instance.Setup(Manager.UIType.HeadBattle, true, completeCallback);

    public override void mapLoadCompleted()
    {
        HeadStatus?.SetPortrait(true, WigHeadBattle_HeadStatus.PORTRAIT_ZEDAZU);
        HeadStatus?.SetPortrait(false, WigHeadBattle_HeadStatus.PORTRAIT_ZIVARADI);
        SetUpMinimap();
        MarkRevivalPoints();
        // Needs the minimap, so it comes after SetUpMinimap.
        ChangeMinimapRoot_HUD();
        StateWindow?.Close();
        WorldScreen
            .Widget<WigHeadBattle_State_RankInfo>()
            ?.SetTeamTitle("ETC/Team_A", "ETC/Team_B", T_COMMON_TEAM_NAME_A, T_COMMON_TEAM_NAME_B);
        // Both realms' gates start closed. startGame later opens only the player's own.
        SetGates(FactionGroupType.FGT_PC_1, GatesPerRealm, open: false);
        SetGates(FactionGroupType.FGT_PC_2, GatesPerRealm, open: false);
        WatchSafetyZones();
        PostModeStart();
        Ui?.AlarmPopupManager?.Pause();
    }

    public override void heroLoadComplete(UnitRef unit)
    {
        if (unit.InWorld() is Hero hero)
            EvenOut(hero, hasBegun: _modeStateInfo is { CurrentState: Phase.Start });
    }

    public override void unitAppear(UnitRef unit)
    {
        if (unit.InWorld() is Hero hero)
        {
            Minimap?.AddHeroObject(unit.asHero());
            if (IsEnemy(hero))
                Minimap?.ShowEnemyHeroObject($"{hero.UnitIdx}", WholeMatch);
            // Called only for its side effect: a hero without points gets an entry and so appears
            // on the boards.
            EntryOf(hero.UnitIdx);
        }
        else if (unit.InWorld() is Monster monster && monster.Kind is not MonsterType.MONSTER_NORMAL and var kind)
        {
            Minimap?.Add_HeadBattle_Unit(unit.asMonster());
            if (kind == MonsterType.MONSTER_BOSS)
                MeetHead(monster);
        }
    }

    /// <summary>
    /// Everything here goes by the unit's index, so heroes and monsters are handled alike. For a
    /// unit without a score entry the removal does nothing.
    /// </summary>
    public override void unitDisappear(UnitRef unit)
    {
        if (unit.Target is not { } leaving)
            return;

        Minimap?.DeleteMinimapObj($"{leaving.UnitIdx}");
        PlayPointDataRemove(leaving.UnitIdx);
        DeleteLabel(unit);
    }

    public override void OnReConnectedGameServer()
    {
        base.OnReConnectedGameServer();
        // Points may have changed while the connection was down, so the whole board is fetched
        // again.
        Logic.HeadBattle.Request_GreatBattle_Board();
        // Not below zero, so that the next frame takes down the label of an immunity that ran out meanwhile.
        _remain_Immune_Time_Sec = Math.Max(0, (float)(_immuneEndTime - Time.UtcNow).TotalSeconds);
    }

    public override void OnDisconnectedGameServer()
    {
        base.OnDisconnectedGameServer();
        DropMonsters();
        // A request still waiting would fire without a connection. The reconnect sends its own.
        _delayAction_Req_Board = null;
        CountDown?.Hide();
    }

    public override void ModeEnterCompleted(byte mapType)
    {
        if (mapType == (byte)DesignMapType.MT_GreatBattle)
            _delayAction_Req_Board = new(BoardRequestDelay, Logic.HeadBattle.Request_GreatBattle_Board);
        else
            Logger.error("The great battle was told of an entry into map type {0}.", mapType);
    }

    public override void enterWaiting(int remainSec)
    {
        if (Enter(Phase.None, remainSec))
            Logger.warn("The great battle waits {0} s for its players.", remainSec);
    }

    public override void readyGame(int remainSec)
    {
        // From CountedSeconds upwards, the first argument is one second more than the time left
        // and the second is CountedSeconds. Below it, both are the time left.
        if (Enter(Phase.Ready, remainSec))
            CountDown?.StartCount(
                remainSec >= CountedSeconds ? remainSec + 1 : remainSec,
                Math.Min(remainSec, CountedSeconds)
            );
    }

    public override void startGame(int remainSec)
    {
        // Without this check a repeated start message would queue the alarms twice and restart the
        // timer.
        if (!Enter(Phase.Start, remainSec))
            return;

        // Meant: who joins late is told both times, though they may be past.
        Array.ForEach(_timeAlarms, _nextRemainTimeAlarmQueue.Enqueue);
        _OpenOurDoor();
        CountDown?.FinishAndGo();
        ForbidPartySkill();
        HeadStatus?.SetInitTimer(remainSec);
        HeadStatus?.StartTimer();
    }

    public void stopGame(int remainSec)
    {
        if (!Enter(Phase.Stop, remainSec))
            return;

        _nextRemainTimeAlarmQueue.Clear();
        StopMyHero();
        EndTargeting();
        // Names the first head with exactly 0 health, team A's before team B's. A head that is
        // gone counts as not fallen, and when time runs out with both standing nothing is
        // announced.
        if (_heads.Select(head => head.get()).FirstOrDefault(head => head?.getHP() == 0) is { } fallen)
            Prompts.Announce(T_MESSAGE_GREATBATTLE_BOSSDOWN, fallen.Name);
        HeadStatus?.StopTimer();
    }

    public override void endGame(int remainSec) => Enter(Phase.End, remainSec);

    /// <summary>
    /// True when both sides of the comparison agree. For team B a Verere zone gives true == false,
    /// so not ours, and a zone of any other alliance counts as ours.
    /// </summary>
    protected override bool IsOurZone(Area_TriggerSafetyZone zone) =>
        (zone.GetAllianceType() == AllianceType.Verere) == Me.IsTeamA;

    private static void _OpenOurDoor()
    {
        if (Me.CurrentFactionType is FactionGroupType.FGT_PC_1 or FactionGroupType.FGT_PC_2)
            SetGates(Me.CurrentFactionType, GatesPerRealm, open: true);
        else
            Logger.error("The great battle has no gate for the realm {0}.", Me.CurrentAlliance);
    }

    /// <summary>False when the phase only repeats the current one.</summary>
    private bool Enter(Phase phase, int remainSec)
    {
        // Before the first phase the left side is null, which equals no phase, so even Phase.None
        // is accepted as a first phase.
        if (_modeStateInfo?.CurrentState == phase)
            return false;

        // The or belongs to the pattern, so both phases require that none came before. A player
        // who joins during the fight does not get the opening comment.
        if (_modeStateInfo is null && phase is Phase.None or Phase.Ready)
            _Display_HeadStartComment();
        _modeStateInfo = new(phase) { RemainTimeSec = remainSec };
        return true;
    }

    private void _Display_HeadStartComment()
    {
        Prompts.Announce(T_SYSTEM_MESSAGE_GREATBATTLE_BEFORE_SHADOWSPAWN);
        var talk = Me.IsTeamA ? _ID_Talk.T_GreatBattle_Zedazu_Start : _ID_Talk.T_GreatBattle_Rirevaza_Start;
        // The talk waits for as long as a system message stays, so that it follows the
        // announcement instead of covering it.
        _delayAction_Head_Comment = new(Config.SystemMessageRemainTime, () => Logic.HeadBattle.ShowTalk(talk));
    }

    private sealed record ModeStateInfo(Phase CurrentState)
    {
        public float RemainTimeSec { get; set; }
    }
}
