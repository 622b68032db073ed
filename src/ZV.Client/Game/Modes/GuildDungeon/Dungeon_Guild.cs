using Shared;
using ZV.UI;
using static ZV.GameMode.ModeSteps;

namespace ZV.GameMode;

/// <summary>
/// The guild dungeon's map. The server runs the raid; this keeps its phase and time, and announces them.
/// </summary>
public sealed class Dungeon_Guild() : MarkingMode(Type.Dungeon_Guild), IRaid
{
    private static readonly RaidPoints _points = new() { CastsBeforeSummoning = true };

    private readonly RaidRun _run = new(_points);
    private DelayAction? _result;
    private Action? _guildRaidDungeonResultShowCallback;

    /// <summary>Paid revivals used in this run.</summary>
    public int ReviveCount { get; set; }

    /// <summary>The server has reported the revival count.</summary>
    public bool IsBinded { get; set; }
    public bool IsReceiveResult { get; set; }

    public bool IsGameEnd() => _run.Phase == PartyRaid_ModeState.PartyRaid_End;

    public void SetRemainTime(float seconds) => _run.RemainTime = seconds;

    public float GetModeRemainTime() => _run.RemainTime;

    public void SetGuildRaidDungeonResultCallback(Action? callback) => _guildRaidDungeonResultShowCallback = callback;

    public void SetGuildRaidDungeonResultTime(float seconds) =>
        _result = new(seconds, () => OneShot.Run(ref _guildRaidDungeonResultShowCallback));

    public void SetModeState(byte zone_type, int zone_idx, int play_time, byte zone_state, int elapsed_time) =>
        _run.SetPhase(zone_state, play_time, elapsed_time);

    public override void update(float elapsed_time)
    {
        if (_run.Phase is null || IsGameEnd())
            DelayAction.Advance(ref _result, elapsed_time);
        else
            _run.Update(elapsed_time);
    }

    public override void prepare()
    {
        Logic.GameModeCommon.resetSkillChargeCount();
        _run.Prepare();
    }

    public override void clear()
    {
        if (Here?.AutoReconnEnterZone == true)
            return;

        WorldScreen.Minimap?.ResetMinimapObject();
        Logic.GameModeCommon.resetSkillChargeCount();
        (ReviveCount, IsBinded) = (0, false);
    }

    public override void loadMainUI(Action? completeCallback) =>
        Manager.Instance.Setup(Manager.UIType.GuildDungeon, true, completeCallback);

    public override void mapLoadCompleted() =>
        _run.OnMapLoaded(Logic.GuildDungeon.ExitGuildDungeon, Logic.GuildDungeon.SetCurrentDungeoID);

    public override void OnReConnectedGameServer()
    {
        _run.OnReconnected();
        CompleteRequestedRevival();
    }

    public override void OnDisconnectedGameServer()
    {
        StopClock();
        DropTalksAndRemoteUnits();
    }
}
