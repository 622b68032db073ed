namespace ZV.UI;

/// <summary>A cell of the grid of items that can feed a fairy.</summary>
public sealed class FairyEnergyChargeItemCellData : ItemCellData;
