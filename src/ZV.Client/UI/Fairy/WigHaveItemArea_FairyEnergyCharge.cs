namespace ZV.UI;

/// <summary>The grid of items that can feed a fairy.</summary>
public sealed class WigHaveItemArea_FairyEnergyCharge : WigHaveItemArea
{
    public new void BuildHaveItemGrid(List<Item> items) => FillPadded<FairyEnergyChargeItemCellData>(EntriesOf(items));

    public void UpdateAll() => UpdateAllCellData();
}
