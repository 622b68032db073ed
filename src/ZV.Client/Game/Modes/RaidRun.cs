/*
 * Keeps the phase and clock of a raid and does the shared setup around its map. SetPhase takes in
 * a report and refills the alarm queue, and Update then counts the time down from there,
 * announcing the alarms as they are reached. Until the first SetPhase there is no state, so Phase
 * is null and RemainTime reads 0.
 */
using Shared;
using ZV.UI;
using static ZV.GameMode.ModeSteps;

namespace ZV.GameMode;

/// <summary>
/// What the raids of a party and of a guild share: the phase and time that the server reports, the points and the map.
/// </summary>
internal sealed class RaidRun(RaidPoints points)
{
    /// <summary>
    /// Seconds left at which to announce, largest first, because CountDown looks only at the head
    /// of the queue.
    /// </summary>
    private static readonly int[] _alarmSeconds = [300, 60];

    private readonly Queue<int> _nextRemainTimeAlarmQueue = [];
    private ModeStateInfo? _modeStateInfo;
    private Ticker _startGuideTime = Ticker.Due;

    /// <summary>Null until the server's first report.</summary>
    public PartyRaid_ModeState? Phase => _modeStateInfo?.CurrentState;

    public float RemainTime
    {
        get => _modeStateInfo?.RemainTimeSec ?? 0;
        // A value set before the first report is dropped, so SetPhase creates the state before it
        // assigns the time.
        set => _modeStateInfo?.RemainTimeSec = value;
    }

    public void SetPhase(byte phase, int playTime, int elapsed)
    {
        _modeStateInfo ??= new();
        _modeStateInfo.CurrentState = (PartyRaid_ModeState)phase;
        _nextRemainTimeAlarmQueue.Clear();
        if (Phase == PartyRaid_ModeState.PartyRaid_End)
            return;

        var left = playTime - Math.Max(elapsed, 0);
        RemainTime = left;
        // A report in mid-run leaves out alarms already passed: playTime 600 and elapsed 400 leave
        // 200, so only 60 is queued. With elapsed below 1 both are queued.
        foreach (var alarm in _alarmSeconds.Where(alarm => elapsed < 1 || left >= alarm))
            _nextRemainTimeAlarmQueue.Enqueue(alarm);
    }

    /// <summary>Tells the party how to begin until it has begun, and then the time left.</summary>
    public void Update(float elapsed)
    {
        if (Phase == PartyRaid_ModeState.PartyRaid_Progress)
            CountDown(elapsed);
        else if (
            Phase == PartyRaid_ModeState.PartyRaid_Wait
            && _startGuideTime.Ticks(elapsed, SharedConstants.RAIDDUNGEON_START_GUIDE)
        )
            Prompts.Announce(T_SYSTEM_MESSAGE_RAIDDUNGEON_START_GUIDE);
    }

    public void Prepare()
    {
        WigMainMenu.ExitClickAction = null;
        points.Listen();
    }

    public void OnMapLoaded(Action leave, Action<Data_Map> setMap)
    {
        var corner = WorldScreen.DungeonCorner;
        corner?.SetExitConfirmAction(leave);
        corner?.SetMultiRaidResultButton(false);
        if (MapRow is { } map)
        {
            setMap(map);
            MapMarks.SetUpField(map);
        }
        RaidPoints.HideButton();
    }

    public void OnReconnected()
    {
        points.Listen();
        if (NowPlaying)
            Me.DungeonManager.TimeGo();
        ResumeAfterReconnection();
    }

    /// <summary>
    /// Announces at most one alarm a call and removes it, so none is repeated before SetPhase
    /// refills the queue.
    /// </summary>
    private void CountDown(float elapsed)
    {
        RemainTime -= elapsed;
        if (!_nextRemainTimeAlarmQueue.TryPeek(out var alarm) || RemainTime > alarm)
            return;

        _nextRemainTimeAlarmQueue.Dequeue();
        Prompts.Announce(T_MESSAGE_GREATBATTLE_TIMEREMAIN, alarm / Constants.MINUTE_TO_SECOND);
    }
}
