using Shared;

namespace ZV.GameMode;

/// <summary>The state of a raid zone as the server last reported it.</summary>
public sealed class ModeStateInfo
{
    public PartyRaid_ModeState CurrentState;
    public float RemainTimeSec;
}
