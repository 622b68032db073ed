namespace ZV.UI;

/// <summary>An attacker's row in the damage meter.</summary>
public sealed class DamageMeterAttackerSlot : UIReuseScrollViewCell
{
    private Label _name = null!;
    private Label _idx = null!;
    private Label _value = null!;

    public WinDamageMeter.AttackerSlotCellData? CellData { get; private set; }

    public override int Index => CellData?.Index ?? 0;

    public override void UpdateData(IReuseCellData cellData)
    {
        CellData = (WinDamageMeter.AttackerSlotCellData)cellData;
        var isRate = GetComponentInParent<WinDamageMeter>()?.CurrentValueType == WinDamageMeter.ValueType.DPS;
        (_name.Text, _idx.Text) = (CellData.name, $"{CellData.unitIdx}");
        _value.Text = isRate ? CellData.value.ToString("N2", Utility.GetCultureInfo()) : $"{(long)CellData.value}";
    }
}
