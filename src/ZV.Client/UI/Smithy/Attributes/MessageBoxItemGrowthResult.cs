/*
 * Shows the fed item in a slot and lists its growth attributes below, one GrowthChangeInfo line
 * for each. SetChangeInfo is the entry point and calls SetItemSlot for the upper part.
 */
using Shared;

namespace ZV.UI;

/// <summary>An item's growth attributes after a feeding.</summary>
public sealed class MessageBoxItemGrowthResult : MessageBox
{
    private ItemSlot _slot = null!;
    private Label _itemName = null!;
    private Grid _grid = null!;
    private GrowthChangeInfo _objGrowthChangeInfoPrefab = null!;

    public void SetChangeInfo(ItemData itemData)
    {
        // If the item has no design row, the slot and name keep their content, but the attribute
        // lines below are still filled, since they depend on the item data alone.
        if (Design.GetData_Item(itemData.ZParamID) is { } row)
            SetItemSlot(itemData.ItemIdx, itemData.SubGrade, row, 0, itemData.EnchantLevel, itemData.ExtraLevel, false);
        _grid.Fill(
            _objGrowthChangeInfoPrefab,
            itemData.GrowthAttributeDataList,
            (line, attribute) => line.SetInfo(attribute)
        );
    }

    public void SetItemSlot(
        long itemIdx,
        int subGrade,
        Data_Item itemData,
        int amount,
        int enchantLv,
        int extraLv,
        bool enchantMax
    )
    {
        _slot.SetInfo(itemIdx, subGrade, itemData, amount, enchantLv, extraLv, enchantMax);
        (_itemName.Text, _itemName.Tint) = (
            Names.Item(itemData.ID).Tinted(Formats.Celestial),
            Formats.GradeHex(itemData.Grade)
        );
    }
}
