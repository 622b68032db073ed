namespace ZV.GameMode;

/// <summary>A mode with the phases of a raid, which <see cref="Logic.RaidPhases"/> passes on.</summary>
public interface IRaid
{
    bool IsReceiveResult { get; }

    void SetModeState(byte zone_type, int zone_idx, int play_time, byte zone_state, int elapsed_time);

    void SetRemainTime(float seconds);
}
