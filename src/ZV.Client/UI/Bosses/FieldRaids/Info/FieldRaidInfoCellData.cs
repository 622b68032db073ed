namespace ZV.UI;

/// <summary>One field raid of the list.</summary>
public sealed class FieldRaidInfoCellData(BossEventInfo raid) : IReuseCellData
{
    public BossEventInfo Info => raid;
}
