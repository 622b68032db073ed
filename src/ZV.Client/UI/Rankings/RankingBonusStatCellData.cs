namespace ZV.UI;

/// <summary>The bonus of a range of battle-power ranks.</summary>
public sealed class RankingBonusStatCellData(Data_RankBonusReward row, bool isMine) : IReuseCellData
{
    public Data_RankBonusReward rankbonusRewardData => row;
    public bool isMyRankdata => isMine;
}
