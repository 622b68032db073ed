using Shared;

namespace ZV;

/// <summary>Reads what an item record, which holds a total, adds to the bag.</summary>
internal static class ItemGains
{
    public static int GainOverBag(this ItemData item) =>
        item.ItemStack - (Holdings.Bag.GetItemByIdx(item.ItemIdx)?.ItemStack ?? 0);

    /// <summary>
    /// The item as a result lists it: with its options and levels, but without its sockets, growth and time limit.
    /// </summary>
    public static ItemData AsGain(this ItemData item, int stack) =>
        new()
        {
            ItemIdx = item.ItemIdx,
            ZParamID = item.ZParamID,
            ItemStack = stack,
            IsEquipped = item.IsEquipped,
            EnchantLevel = item.EnchantLevel,
            IsLock = item.IsLock,
            itemOptionDataList = item.itemOptionDataList,
            ItemState = item.ItemState,
            UniqueOptionDataList = item.UniqueOptionDataList,
            OptionSkillDataList = item.OptionSkillDataList,
            SubGrade = item.SubGrade,
            AcquireType = item.AcquireType,
            ExtraLevel = item.ExtraLevel,
            ExtraEnchantPoint = item.ExtraEnchantPoint,
        };
}
