namespace ZV;

/// <summary>One hero of a social list.</summary>
public sealed class FriendInfo
{
    public long HeroIdx;
    public int HeroZParamID;
    public short Level;
    public string Name = "";

    /// <summary>Unix seconds; 0 while the hero is playing.</summary>
    public int LastPlayTime;
    public int SendFriendPointRemainTime;
    public bool IsReceiveAbleFriendPoint;
    public int ZoneZParamID;
    public int SecondClassID;
}
