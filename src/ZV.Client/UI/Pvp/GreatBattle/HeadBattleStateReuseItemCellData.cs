namespace ZV.UI;

/// <summary>A player in the lists of a running great battle.</summary>
public sealed class HeadBattleStateReuseItemCellData(HeadBattle_State_RankItem.ResultInfo info) : IReuseCellData
{
    public HeadBattle_State_RankItem.ResultInfo RankingResultData => info;
}
