namespace ZV.UI;

/// <summary>An entry of the deathmatch's ranking.</summary>
public sealed class DeathmatchRankCellData(Shared.DeathMatchRankData entry) : IReuseCellData
{
    public Shared.DeathMatchRankData RankData => entry;
}
