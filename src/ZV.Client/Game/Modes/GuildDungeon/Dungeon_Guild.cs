using Shared;
using ZV.UI;

namespace ZV.GameMode;

/// <summary>The guild dungeon's map. The server runs the raid; this keeps its phase and time, and announces them.</summary>
public sealed class Dungeon_Guild() : Base(Type.Dungeon_Guild)
{
    private const float NoResultPending = -1;

    private static readonly int[] _alarmSeconds = [300, 60];
    private static readonly RaidPoints _points = new() { CastsBeforeSummoning = true };

    private readonly Queue<int> _nextRemainTimeAlarmQueue = [];
    private ModeStateInfo? _modeStateInfo;
    private float _StartGuideTime;
    private float _guildRaidDungeonResultShowCurrentTime;
    private float _guildRaidDungeonResultShowTargetTime = NoResultPending;
    private Action? _guildRaidDungeonResultShowCallback;

    /// <summary>Paid revivals used in this run.</summary>
    public int ReviveCount { get; set; }

    /// <summary>The server has reported the revival count.</summary>
    public bool IsBinded { get; set; }
    public bool IsReceiveResult { get; set; }

    public bool IsGameEnd() => _modeStateInfo?.CurrentState == PartyRaid_ModeState.PartyRaid_End;

    public void SetRemainTime(float seconds) => _modeStateInfo?.RemainTimeSec = seconds;

    public float GetModeRemainTime() => _modeStateInfo?.RemainTimeSec ?? 0;

    public void SetGuildRaidDungeonResultCallback(Action? callback) => _guildRaidDungeonResultShowCallback = callback;

    public void SetGuildRaidDungeonResultTime(float seconds) => _guildRaidDungeonResultShowTargetTime = seconds;

    public void SetModeState(byte zone_type, int zone_idx, int play_time, byte zone_state, int elapsed_time)
    {
        _modeStateInfo ??= new();
        _modeStateInfo.CurrentState = (PartyRaid_ModeState)zone_state;
        _nextRemainTimeAlarmQueue.Clear();
        if (IsGameEnd())
            return;

        var left = play_time - Math.Max(elapsed_time, 0);
        _modeStateInfo.RemainTimeSec = left;
        foreach (var alarm in _alarmSeconds.Where(alarm => elapsed_time < 1 || left >= alarm))
            _nextRemainTimeAlarmQueue.Enqueue(alarm);
    }

    public override void update(float elapsed_time)
    {
        switch (_modeStateInfo?.CurrentState)
        {
            case PartyRaid_ModeState.PartyRaid_Wait:
                RepeatGuide(elapsed_time);
                break;
            case PartyRaid_ModeState.PartyRaid_Progress:
                CountDown(_modeStateInfo, elapsed_time);
                break;
            case PartyRaid_ModeState.PartyRaid_End or null:
                AwaitResult(elapsed_time);
                break;
        }
    }

    public override void prepare()
    {
        Logic.GameModeCommon.resetSkillChargeCount();
        WigMainMenu.ExitClickAction = null;
        _points.Listen();
    }

    public override void clear()
    {
        if (Here?.AutoReconnEnterZone == true)
            return;

        MapMarks.Minimap?.ResetMinimapObject();
        Logic.GameModeCommon.resetSkillChargeCount();
        (ReviveCount, IsBinded) = (0, false);
    }

    public override void loadMainUI(Action? completeCallback) =>
        Manager.Instance.Setup(Manager.UIType.GuildDungeon, true, completeCallback);

    public override void mapLoadCompleted()
    {
        var panel = WorldScreen.Widget<WigRightTopDungeon>();
        panel?.SetExitConfirmAction(Logic.GuildDungeon.ExitGuildDungeon);
        panel?.SetMultiRaidResultButton(false);
        if (Design.GetData_Map(World.Instance.CurrentMapResourceID) is { } map)
        {
            Logic.GuildDungeon.SetCurrentDungeoID(map);
            MapMarks.SetUpField(map);
        }
        RaidPoints.HideButton();
    }

    public override void unitAppear(UnitRef unit)
    {
        if (MapMarks.IsWorthAMark(unit))
            MapMarks.Add(unit);
    }

    public override void unitDead(UnitRef unit) => MapMarks.RemoveDead(unit);

    public override void unitDisappear(UnitRef unit) => MapMarks.RemoveAll(unit);

    public override void OnReConnectedGameServer()
    {
        _points.Listen();
        if (World.Instance.NowPlaying)
        {
            Me.DungeonManager.TimeGo();
            Logic.Combat.resetAllSkillCooltime();
            Control?.enable();
        }
        WorldScreen.Main?.GetUI<HeroDieAndReviveUI>()?.Resume();
        CompleteRequestedRevival();
    }

    public override void OnDisconnectedGameServer()
    {
        if (World.Instance.NowPlaying)
            Me.DungeonManager.TimeStop();
        DropTalksAndRemoteUnits();
    }

    private void RepeatGuide(float elapsed)
    {
        _StartGuideTime -= elapsed;
        if (_StartGuideTime > 0)
            return;

        Prompts.Announce(T_SYSTEM_MESSAGE_RAIDDUNGEON_START_GUIDE.Text());
        _StartGuideTime = SharedConstants.RAIDDUNGEON_START_GUIDE;
    }

    private void CountDown(ModeStateInfo state, float elapsed)
    {
        state.RemainTimeSec -= elapsed;
        if (_nextRemainTimeAlarmQueue.TryPeek(out var alarm) && state.RemainTimeSec <= alarm)
            Prompts.Announce(
                T_MESSAGE_GREATBATTLE_TIMEREMAIN.Text(TimeSpan.FromSeconds(_nextRemainTimeAlarmQueue.Dequeue()).Minutes)
            );
    }

    private void AwaitResult(float elapsed)
    {
        if (_guildRaidDungeonResultShowTargetTime == NoResultPending)
            return;

        _guildRaidDungeonResultShowCurrentTime += elapsed;
        if (_guildRaidDungeonResultShowCurrentTime < _guildRaidDungeonResultShowTargetTime)
            return;

        (_guildRaidDungeonResultShowCurrentTime, _guildRaidDungeonResultShowTargetTime) = (0, NoResultPending);
        Network.Slots.TryTake(ref _guildRaidDungeonResultShowCallback)?.Invoke();
    }
}
