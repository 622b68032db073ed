/*
 * Wraps talismans as grid cells: For numbers them from 0 in the given order, and the constructor
 * copies the ids and looks up the item row, while the empty constructor leaves row and talisman
 * null.
 */
using Shared;

namespace ZV.UI;

/// <summary>A talisman in a grid; without one, an empty cell.</summary>
public sealed class ItemTalismanHaveCellData : ItemCellData
{
    public ItemTalismanHaveCellData() { }

    public ItemTalismanHaveCellData(int index, TalismanData talisman)
    {
        (this.index, refItemIdx, zParamID) = (index, talisman.ItemIdx, (_ID_Item)talisman.ZParamID);
        (ZParamData, TalismanData) = (Design.GetData_Item(talisman.ZParamID), talisman);
    }

    public Data_Item? ZParamData { get; }
    public TalismanData? TalismanData { get; }

    public static List<ItemTalismanHaveCellData> For(IEnumerable<TalismanData> talismans) =>
        [.. talismans.Select((talisman, i) => new ItemTalismanHaveCellData(i, talisman))];
}
