/*
 * Runs the raid as a game mode by passing its events on to a RaidRun, which holds the phase and
 * the remaining time. SetModeState feeds the phase in, update advances the run while the phase is
 * set and not the end, and IsGameEnd is read from that same phase. The base class keeps the gains
 * and calls Forget when the mode is cleared.
 */
using Shared;
using ZV.UI;
using static ZV.GameMode.ModeSteps;

namespace ZV.GameMode;

/// <summary>A party's own instance of a raid map, played against the clock.</summary>
public sealed class MultiRaid() : PartyDungeon(Type.MultiRaid, "멀티던전"), IRaid
{
    private static readonly RaidPoints _points = new() { LeavingEndsCast = true };

    private readonly RaidRun _run = new(_points);
    private Ticker _aparted_guide_time = Ticker.Due;

    public int ReviveCount { get; set; }
    public bool IsBinded { get; set; }
    public bool IsReceiveResult { get; set; }

    public override bool IsGameEnd() => _run.Phase == PartyRaid_ModeState.PartyRaid_End;

    public override bool IsPartyMember(long heroIdx) => Me.PartyDataContainer.IsPartyMember(heroIdx);

    public float GetModeRemainTime() => _run.RemainTime;

    public void SetRemainTime(float seconds) => _run.RemainTime = seconds;

    public void SetModeState(byte zone_type, int zone_idx, int play_time, byte zone_state, int elapsed_time)
    {
        // The phase must be set first, since IsGameEnd reads it; SetEndExp then notes level and
        // experience for the result.
        _run.SetPhase(zone_state, play_time, elapsed_time);
        if (IsGameEnd())
            SetEndExp();
    }

    public override void update(float elapsed_time)
    {
        if (_run.Phase is null || IsGameEnd())
            return;

        // The order matters: the ticker advances only while the player is unbound and a leader is
        // known, and the check for another dungeon runs only when the ticker fires.
        if (
            !IsBinded
            && Logic.MultiRaid.LeaderIdxAtCreated != 0
            && _aparted_guide_time.Ticks(elapsed_time, SharedConstants.RAIDDUNGEON_ANOTHER_INSTANCE)
            && Logic.MultiRaid.CheckBelongAnotherDungeon()
        )
            Prompts.Announce(T_SYSTEM_MESSAGE_RAIDDUNGEON_ANOTHER_INSTANCE);

        _run.Update(elapsed_time);
    }

    public override void prepare()
    {
        base.prepare();
        _run.Prepare();
    }

    public override void loadMainUI(Action? completeCallback) =>
        Manager.Instance.Setup(Manager.UIType.MultiRiad, true, completeCallback);

    public override void mapLoadCompleted() =>
        _run.OnMapLoaded(Logic.MultiRaid.ExitMultiDungeon, Logic.MultiRaid.SetCurrentDungeoID);

    public override void OnDisconnectedGameServer()
    {
        StopClock();
        DropTalksAndRemoteUnits();
    }

    public override void OnReConnectedGameServer()
    {
        _run.OnReconnected();
        CompleteRequestedRevival();
    }

    /// <summary>
    /// Reached through clear, which returns early on a reconnect into the zone, so these values
    /// survive that.
    /// </summary>
    protected override void Forget() => (IsBinded, ReviveCount, Logic.MultiRaid.IsProcessingReward) = (false, 0, false);
}
