namespace ZV.UI;

/// <summary>The total of one stat over the boxed jewels, with the first jewel that gives it.</summary>
public sealed class JewelleryEquipCellData : ItemCellData
{
    public Shared.ItemData? equipJewelData;
}
