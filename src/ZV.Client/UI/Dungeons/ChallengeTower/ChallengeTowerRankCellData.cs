namespace ZV.UI;

/// <summary>One line of the tower's ranking.</summary>
public sealed class ChallengeTowerRankCellData(Shared.TOCRankData entry) : IReuseCellData
{
    public Shared.TOCRankData DungeonRankData => entry;
}
