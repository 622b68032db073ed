namespace ZV.UI;

/// <summary>One boss of the list.</summary>
public sealed class FieldBossInfoCellData(BossEventInfo boss) : IReuseCellData
{
    public BossEventInfo BossEventInfo => boss;
}
