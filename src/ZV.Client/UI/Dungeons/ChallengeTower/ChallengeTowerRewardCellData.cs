namespace ZV.UI;

/// <summary>One band of the tower's ranking.</summary>
public sealed class ChallengeTowerRewardCellData(Data_ChallengeTowerRankReward band) : IReuseCellData
{
    public Data_ChallengeTowerRankReward ZParamData => band;
}
