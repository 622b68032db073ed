using Shared;

namespace ZV;

/// <summary>What the player owns: the bag, the warehouse, the quick slots and the currencies.</summary>
internal static class Holdings
{
    /// <summary>Null outside the world, as all containers are.</summary>
    public static ItemContainer Bag => Me.ItemContainer;

    /// <inheritdoc cref="Bag"/>
    public static ItemContainer Warehouse => Me.WareHouseContainer;

    /// <summary>The item id in each quick slot.</summary>
    public static List<int> QuickSlots => MyHeroData.ItemQuickSlotZParamIDs;

    /// <summary>The item id of the magic stone in its quick slot; 0 for none.</summary>
    public static int MagicStone => QuickSlots.ElementAtOrDefault(ItemHelper.MagicStoneSlot);
    public static int Gold => Of(CurrencyType.Gold);

    public static bool IsBagFull => IsFull(ItemState.Inven);
    public static bool IsJewelBoxFull => IsFull(ItemState.JewelBox);

    public static int Of(CurrencyType currency) => Me.getCurrency(currency);

    public static int CountOf(int itemID) => Bag.GetItemTotalCount(itemID);

    /// <summary>Whether the bag holds all of these; needs of the same item add up.</summary>
    public static bool Covers(IEnumerable<(int ItemID, int Count)> needs) =>
        needs.GroupBy(need => need.ItemID, need => (long)need.Count).All(item => CountOf(item.Key) >= item.Sum());

    private static bool IsFull(ItemState storage) => Bag.GetRemainStorageCountbyState(storage, makeZero: true) < 1;
}
