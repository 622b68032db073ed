namespace ZV.UI;

/// <summary>A band of the guild war's ranking.</summary>
public sealed class GuildWarRankRewardItemCellData : IReuseCellData
{
    public int RewardIndex { get; set; }
}
