namespace ZV.UI;

/// <summary>A row in the damage meter's choice of units.</summary>
public sealed class DamageMeterDefenderSlot : UIReuseScrollViewCell
{
    private Label _name = null!;
    private SceneObject _objectSelect = null!;

    public WinDamageMeter.DefenderSlotCellData? CellData { get; private set; }

    public override int Index => CellData?.Index ?? 0;

    public override void UpdateData(IReuseCellData cellData)
    {
        CellData = (WinDamageMeter.DefenderSlotCellData)cellData;
        _name.Text = $"{CellData.unitIdx} {CellData.name}";
        _objectSelect.SetActive(CellData.Selected);
    }

    protected override void OnCreate() =>
        SceneObject.OnTap(
            () => GetComponentInParent<WinDamageMeter>()?.SelectedDefender(CellData?.unitIdx ?? 0),
            offset: false
        );
}
