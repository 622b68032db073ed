namespace ZV.UI;

/// <summary>A hero's place in a ranking, or among the best of the guild war.</summary>
public sealed class RankContentsCellData : IReuseCellData
{
    public Shared.ViewRankData? ViewRankData { get; init; }
    public Shared.WarMvpData? guildWarPointMvpRankData { get; init; }
    public bool IsMyItem { get; init; }
    public int RankTypeKey { get; init; }
}
