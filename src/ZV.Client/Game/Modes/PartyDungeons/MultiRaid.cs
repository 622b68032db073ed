using Shared;
using ZV.UI;

namespace ZV.GameMode;

/// <summary>A party's own instance of a raid map, played against the clock.</summary>
public sealed class MultiRaid() : PartyDungeon(Type.MultiRaid, "멀티던전")
{
    private static readonly int[] _alarmSeconds = [300, 60];
    private static readonly RaidPoints _points = new() { LeavingEndsCast = true };

    private readonly Queue<int> _nextRemainTimeAlarmQueue = new();
    private ModeStateInfo? _modeStateInfo;
    private float _StartGuideTime;
    private float _aparted_guide_time;

    public int ReviveCount { get; set; }
    public bool IsBinded { get; set; }
    public bool IsReceiveResult { get; set; }

    public override bool IsGameEnd() => _modeStateInfo?.CurrentState == PartyRaid_ModeState.PartyRaid_End;

    public override bool IsPartyMember(long heroIdx) => Me.PartyDataContainer.IsPartyMember(heroIdx);

    public float GetModeRemainTime() => _modeStateInfo?.RemainTimeSec ?? 0;

    public void SetRemainTime(float value) => _modeStateInfo?.RemainTimeSec = value;

    public void SetModeState(byte zone_type, int zone_idx, int play_time, byte zone_state, int elapsed_time)
    {
        _modeStateInfo ??= new();
        _modeStateInfo.CurrentState = (PartyRaid_ModeState)zone_state;
        _nextRemainTimeAlarmQueue.Clear();
        if (IsGameEnd())
        {
            SetEndExp();
            return;
        }

        var remaining = play_time - Math.Max(elapsed_time, 0);
        _modeStateInfo.RemainTimeSec = remaining;
        foreach (var alarm in _alarmSeconds.Where(alarm => elapsed_time < 1 || remaining >= alarm))
            _nextRemainTimeAlarmQueue.Enqueue(alarm);
    }

    public override void update(float elapsed_time)
    {
        if (_modeStateInfo is not { } state || IsGameEnd())
            return;

        if (
            !IsBinded
            && Logic.MultiRaid.LeaderIdxAtCreated != 0
            && IsDue(ref _aparted_guide_time, elapsed_time, SharedConstants.RAIDDUNGEON_ANOTHER_INSTANCE)
            && Logic.MultiRaid.CheckBelongAnotherDungeon()
        )
            Prompts.Announce(T_SYSTEM_MESSAGE_RAIDDUNGEON_ANOTHER_INSTANCE.Text());

        if (state.CurrentState == PartyRaid_ModeState.PartyRaid_Progress)
            CountDown(state, elapsed_time);
        else if (
            state.CurrentState == PartyRaid_ModeState.PartyRaid_Wait
            && IsDue(ref _StartGuideTime, elapsed_time, SharedConstants.RAIDDUNGEON_START_GUIDE)
        )
            Prompts.Announce(T_SYSTEM_MESSAGE_RAIDDUNGEON_START_GUIDE.Text());
    }

    public override void prepare()
    {
        base.prepare();
        WigMainMenu.ExitClickAction = null;
        _points.Listen();
    }

    public override void loadMainUI(Action? completeCallback) =>
        UI.Manager.Instance.Setup(UI.Manager.UIType.MultiRiad, true, completeCallback);

    public override void mapLoadCompleted()
    {
        var corner = WorldScreen.Widget<WigRightTopDungeon>();
        corner?.SetExitConfirmAction(Logic.MultiRaid.ExitMultiDungeon);
        corner?.SetMultiRaidResultButton(false);
        if (Design.GetData_Map(World.Instance.CurrentMapResourceID) is { } map)
        {
            Logic.MultiRaid.SetCurrentDungeoID(map);
            MapMarks.SetUpField(map);
        }
        RaidPoints.HideButton();
    }

    public override void unitAppear(UnitRef unit)
    {
        if (MapMarks.IsWorthAMark(unit))
            MapMarks.Add(unit);
    }

    public override void OnDisconnectedGameServer()
    {
        StopClock();
        DropTalksAndRemoteUnits();
    }

    public override void OnReConnectedGameServer()
    {
        _points.Listen();
        if (Here is { NowPlaying: true })
        {
            Me.DungeonManager.TimeGo();
            Logic.Combat.resetAllSkillCooltime();
            Control?.enable();
        }
        WorldScreen.Main?.GetUI<HeroDieAndReviveUI>()?.Resume();
        CompleteRequestedRevival();
    }

    protected override void Forget() => (IsBinded, ReviveCount, Logic.MultiRaid.IsProcessingReward) = (false, 0, false);

    private static bool IsDue(ref float timer, float elapsed, int period)
    {
        if ((timer -= elapsed) > 0)
            return false;

        timer = period;
        return true;
    }

    private void CountDown(ModeStateInfo state, float elapsed)
    {
        state.RemainTimeSec -= elapsed;
        if (!_nextRemainTimeAlarmQueue.TryPeek(out var alarm) || state.RemainTimeSec > alarm)
            return;

        _nextRemainTimeAlarmQueue.Dequeue();
        Prompts.Announce(T_MESSAGE_GREATBATTLE_TIMEREMAIN.Text(alarm / TimeSpan.SecondsPerMinute));
    }
}
