namespace ZV.UI;

/// <summary>An entry of the realm's ranking.</summary>
public sealed class AllianceRankCellData(Shared.AllianceRankData entry) : IReuseCellData
{
    public Shared.AllianceRankData AllianceRankData => entry;
    public bool IsMyItem { get; init; }
    public int TotalRanker { get; init; }
}
