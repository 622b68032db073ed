namespace ZV.UI;

/// <summary>
/// A wing in the list. It keeps its battle power comparison, which is costly, until the flag is set again.
/// </summary>
public sealed class WingSlotCellData : IReuseCellData
{
    public int WingZParamID;
    public bool BattlePowerUpdateFlag = true;
    public long BattlePowerGain;

    public bool IsSelected => Selected;
}
