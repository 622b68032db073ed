namespace ZV.UI;

/// <summary>The weekly reward of one class of the realm.</summary>
public sealed class AllianceRewardCellData(Data_AllianceReward row) : IReuseCellData
{
    public int ClassZParamID => row.LinkedClass;
    public int RewardGroupInfo => row.RewardGroup;
    public string Desc => TextInfo.AllianceReward.Desc.Of(row.Index);
}
