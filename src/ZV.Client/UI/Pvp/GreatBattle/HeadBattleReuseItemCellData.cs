namespace ZV.UI;

/// <summary>A player in the lists of a great battle's result.</summary>
public sealed class HeadBattleReuseItemCellData(Shared.GreatBattle_Board_Rank entry) : IReuseCellData
{
    public Shared.GreatBattle_Board_Rank BoardRankData => entry;
}
