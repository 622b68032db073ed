/*
 * Holds one collection entry: item identity, owned count and demanded levels, with numeric fields
 * starting at 0.
 */
namespace ZV.UI;

public sealed class ItemCollectionCellData
{
    public long refItemIdx;

    public _ID_Item zParamID;

    public int have_count;

    public int Demand_ItemEnchant;

    public int Demand_ItemBreak;

    public int Demand_ItemPlusEnchant;
}
