namespace ZV.UI;

/// <summary>A range of places.</summary>
public sealed class BattlePowerRankingRewardItemData(Data_PowerRanking row) : IReuseCellData
{
    public Data_PowerRanking Row => row;
}
