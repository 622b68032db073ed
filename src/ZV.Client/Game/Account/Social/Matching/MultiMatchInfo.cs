namespace ZV;

/// <summary>One matching that the player is queued for.</summary>
public sealed class MultiMatchInfo
{
    public DesignMapType MapType;
    public int MapZParamID;
    public int MatchMaxCount;
    public int UserCount_A;
    public int UserCount_B;
    public MatchState OldMatchState;
    public MatchState MatchState;
    public int GroupIndex;
    public int RoomIndex;

    /// <summary>When the wait began, in UTC.</summary>
    public DateTime MatchingTime { get; private set; } = Time.UtcNow;

    public void SetStartTime(DateTime time) => MatchingTime = time;
}
