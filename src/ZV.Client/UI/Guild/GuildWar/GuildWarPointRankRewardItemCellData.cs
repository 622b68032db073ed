namespace ZV.UI;

/// <summary>A band of the war-point ranking, or a title for its best players.</summary>
public sealed class GuildWarPointRankRewardItemCellData : IReuseCellData
{
    public bool IsGuildRankData { get; set; }
    public int RankMin { get; set; }
    public int RankMax { get; set; }
    public int RewardID { get; set; }
    public int MvpRank { get; set; }
    public int MvpRankRewardID { get; set; }
    public string MvpTypeText { get; set; } = "";
}
