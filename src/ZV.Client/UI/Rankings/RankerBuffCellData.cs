namespace ZV.UI;

/// <summary>The blessing that the holder of a rank can give.</summary>
public sealed class RankerBuffCellData(Data_RankerBuff row, bool isMine) : IReuseCellData
{
    public Data_RankerBuff rankbonusRewardData => row;
    public bool isMyRankdata => isMine;
}
