namespace ZV.UI;

/// <summary>An item with the levels that a collection demands of it.</summary>
public class ItemCollectionCellData : ItemCellData
{
    public int Demand_ItemEnchant;
    public int Demand_ItemBreak;
    public int Demand_ItemPlusEnchant;
}
