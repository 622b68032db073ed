namespace ZV.UI;

/// <summary>Which hero a row of the friend window shows.</summary>
public sealed class FriendCellData : IReuseCellData
{
    public long HeroIdx;
}
