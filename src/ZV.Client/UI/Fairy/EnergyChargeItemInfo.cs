namespace ZV.UI;

/// <summary>One cell of the feeding grid: a piece of equipment, or all the stacks of one item.</summary>
public sealed class EnergyChargeItemInfo(List<Item> items)
{
    public Item ItemInfo => items[0];
    public int FeedValue => ItemInfo.Data.FeedValue;
    public int ItemStack => items.Sum(item => item.ItemStack);
    public (int ZParamID, long Idx) Key => KeyOf(ItemInfo);
    public bool IsInUse =>
        ItemInfo.IsEquipment ? ItemInfo.IsEquipped() : Holdings.QuickSlots.Contains(ItemInfo.ZParamID);

    /// <summary>Keeps the order, but for fairy food, which comes first.</summary>
    public static List<EnergyChargeItemInfo> Group(List<Item> sorted) =>
        [
            .. sorted
                .OrderBy(item => item.SubCategory != IC_Sub_Charge_Fairy_Energy)
                .GroupBy(KeyOf)
                .Select(group => new EnergyChargeItemInfo([.. group])),
        ];

    private static bool IsZParamBase(Item item) =>
        item.MainCategory is IC_Main_Material or IC_Main_Consume or IC_Main_UseItem;

    private static (int, long) KeyOf(Item item) => IsZParamBase(item) ? (item.ZParamID, 0) : (0, item.Idx);
}
