/*
 * Answers what the container holds and how much room is left, by scanning _haveAllItemList on each
 * call. GetHaveItemList and GetEquipItemList hand out the live lists, so a caller that changes
 * them changes the container, while GetAllItems builds a new list. Room questions end in Room,
 * which subtracts the slots held from the capacity of the storage.
 */
using Shared;

namespace ZV;

public sealed partial class ItemContainer
{
    public Item? GetItemByIdx(long Idx) => _haveAllItemList.Find(item => item.Idx == Idx);

    /// <summary>
    /// Finds the first stack only; the amount may be spread over several, which GetItemTotalCount
    /// adds up.
    /// </summary>
    public Item? GetItemByZParam(int zparamID) => _haveAllItemList.Find(item => item.ZParamID == zparamID);

    public List<Item> GetAllItemByZParam(int zparamID) => GetAllItems(item => item.ZParamID == zparamID);

    public List<Item> GetHaveItemList() => _haveAllItemList;

    public List<Item> GetEquipItemList() => _refEquipItemList;

    public List<Item> GetAllItems(Predicate<Item> predicate) => _haveAllItemList.FindAll(predicate);

    /// <summary>The slots taken in the bag: everything but the jewel box.</summary>
    public int GetHaveItemCount() =>
        _haveAllItemList.Count(item => !(item.IsJewel && item.State == ItemState.JewelBox));

    public int GetHaveJewelCount() => GetJewelListByState(ItemState.JewelBox).Count;

    public List<Item> GetJewelListByState(ItemState state) =>
        GetAllItems(item => item.IsJewel && item.State == state && !item.IsEquipped());

    public int GetItemTotalCount(_ID_Item zparamID) => GetItemTotalCount((int)zparamID);

    /// <summary>
    /// Adds up stack sizes, not slots: stacks of 20 and 5 give 25.
    /// </summary>
    public int GetItemTotalCount(int zparamID)
    {
        var total = 0;
        foreach (var item in _haveAllItemList)
        {
            if (item.ZParamID == zparamID)
                total += item.ItemStack;
        }
        return total;
    }

    public int GetHaveTotalAmountByZParamId(int zparamId) => GetItemTotalCount(zparamId);

    public bool IsHaveItem(int zparamID) => GetItemTotalCount(zparamID) > 0;

    public int GetHaveItemByState(ItemState state) => _haveAllItemList.Count(item => LiesIn(item, state));

    public List<Item> GetHaveItemByState(int zururID, ItemState state) =>
        GetAllItems(item => item.ZParamID == zururID && LiesIn(item, state));

    /// <summary>
    /// A bag counts its inventory slots without the jewel box; other container types count every
    /// item against the warehouse capacity.
    /// </summary>
    public int GetRemainStorageCount(bool makeZero) =>
        _containerType == ContainerType.Bag
            ? GetRemainStorageCountbyState(ItemState.Inven, makeZero)
            : Room(ItemState.Warehouse, _haveAllItemList.Count, makeZero);

    /// <summary>
    /// For Inven, equipped items still take up a slot; for other states LiesIn leaves them out.
    /// </summary>
    public int GetRemainStorageCountbyState(ItemState state, bool makeZero) =>
        Room(state, state == ItemState.Inven ? GetHaveItemCount() : GetHaveItemByState(state), makeZero);

    /// <summary>Whether there is a free slot, or one stack that can take the whole amount.</summary>
    public bool IsEnableContaining(int itemZParamID, int stackCount) =>
        GetRemainStorageCount(makeZero: true) > 0
        || _haveAllItemList.Exists(item =>
            item.ZParamID == itemZParamID
            && item.MaxStackCount != 1
            && item.ItemStack != item.MaxStackCount
            && item.MaxStackCount >= stackCount + item.ItemStack
        );

    internal static bool LiesIn(Item item, ItemState state) => item.State == state && !item.DBData.IsEquipped;

    /// <summary>
    /// A state without a storage has capacity 0. With capacity 50 and 53 held the result is -3, or
    /// 0 when makeZero is set.
    /// </summary>
    private static int Room(ItemState state, int held, bool makeZero)
    {
        var room = (ItemStorage.Of(state)?.Capacity ?? 0) - held;
        return makeZero ? Math.Max(room, 0) : room;
    }
}
