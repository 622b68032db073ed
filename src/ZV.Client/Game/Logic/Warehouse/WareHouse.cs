/*
 * Handles the warehouse window's traffic with the server: loading the stored items, moving items
 * and extending storages. A request passes through Move, which checks for room, starts the wait
 * and sends the hero or account variant. The answer comes in through ReceivedMoveItem, which ends
 * the wait, lets _ModifyMovedItemList update Holdings.Bag and Holdings.Warehouse, and refreshes
 * the window. The static fields carry the destination and the new-item flags from one stage to the
 * next.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

/// <summary>
/// Moves items between the six storages and extends them. "In" is a move's destination, "out" its source.
/// </summary>
public static class WareHouse
{
    /// <summary>
    /// Set by Move and read when the answer comes, to decide which side of the window gets the
    /// focus.
    /// </summary>
    private static ItemState _currentInState;
    /// <summary>
    /// This flag and the next are reset and set by _ModifyMovedItemList, so they describe the last
    /// list received.
    /// </summary>
    private static bool _isNewItemInsertedInInven;
    private static bool _isNewItemInsertedInWareHouse;

    private static WinWareHouse? Window => WorldScreen.IfOpen<WinWareHouse>();

    public static void prepare() => _currentInState = ItemState.None;

    /// <summary>Asks the server once for each visit to the world.</summary>
    public static void RequestItemListInWarehouse(WindowBase? win)
    {
        // Once the warehouse is prepared there is nothing to fetch, and the call below just
        // refreshes the window.
        if (Holdings.Warehouse.Prepared)
        {
            ReceiveDoneItemListInWarehouse();
            return;
        }
        Prompts.BeginWait();
        Server.ReqItemListInWarehouse();
    }

    /// <summary>
    /// Records are gathered across calls and reach the container when the done message comes.
    /// </summary>
    public static void ReceiveItemListInWarehouse(List<ItemData> item_list) =>
        (Holdings.Warehouse.TemporaryList ??= []).AddRange(item_list);

    public static void ReceiveDoneItemListInWarehouse()
    {
        Prompts.EndWait();
        // Matches on the first load alone. Later calls skip the block, so the container is not
        // prepared twice.
        if (Holdings.Warehouse is { Prepared: false, TemporaryList: { } received } warehouse)
        {
            warehouse.Prepare(received);
            warehouse.TemporaryList = null;
            // Items that were already stored would otherwise count as new in
            // RefreshWareHouseBadge.
            warehouse.haveAllItemList.ForEach(item => item.SetOldItem());
        }
        WorldScreen.Window<WinWareHouse>()?.Refresh(isFocused_Inven: false, isFocused_WareHouse: false);
    }

    /// <summary>
    /// Asks for a free slot in every case; stacks at the destination are not considered, unlike in
    /// RequestMoveItem_Stackable.
    /// </summary>
    public static void RequestMoveItem(
        ItemState in_item_state,
        ItemState out_item_state,
        long move_item_idx,
        int move_stack
    ) =>
        Move(
            in_item_state,
            RoomIn(in_item_state) >= 1,
            () => Server.ReqMoveItem(in_item_state, out_item_state, move_item_idx, move_stack),
            () => Server.ReqAccountMoveItem(in_item_state, out_item_state, move_item_idx, move_stack)
        );

    /// <summary>
    /// The item is named by its kind, enchant level and break limit instead of an index, so the
    /// request covers an amount and not one certain stack.
    /// </summary>
    public static void RequestMoveItem_Stackable(
        ItemState in_item_state,
        ItemState out_item_state,
        Item selectItem,
        int move_stack
    ) =>
        Move(
            in_item_state,
            HasRoomFor(in_item_state, selectItem, move_stack),
            () =>
                Server.ReqMoveItem_Stackable(
                    in_item_state,
                    out_item_state,
                    selectItem.ZParamID,
                    selectItem.EnchantLV,
                    selectItem.BreakLimitCount,
                    move_stack
                ),
            () =>
                Server.ReqAccountMoveItem_Stackable(
                    in_item_state,
                    out_item_state,
                    selectItem.ZParamID,
                    selectItem.EnchantLV,
                    selectItem.BreakLimitCount,
                    move_stack
                )
        );

    public static void ReceivedMoveItem(List<ItemData> update_item_list)
    {
        Prompts.EndWait();
        // Has to run before the refresh, because it sets the flags that the refresh reads.
        ReceivedMultiMoveItemResult(update_item_list);
        var intoWarehouse = ItemStorage.Of(_currentInState) is { IsWarehouse: true };
        // At most one side gets the focus: the destination's, and only if an item new to it
        // arrived. An amount that merely joined a known stack focuses neither.
        Window?.Refresh(!intoWarehouse && _isNewItemInsertedInInven, intoWarehouse && _isNewItemInsertedInWareHouse);
    }

    public static void ReceivedMoveItem_Stackable(List<ItemData> update_item_list) =>
        ReceivedMoveItem(update_item_list);

    /// <summary>The moved items follow through <see cref="ReceivedMultiMoveItemResult"/>.</summary>
    public static void ReceivedMultiMoveItem() { }

    public static void ReceivedMultiMoveItemResult(List<ItemData> update_item_list)
    {
        _ModifyMovedItemList(update_item_list);
        WorldScreen.Window<WinWareHouse>()?.UnLock();
    }

    public static List<Item> FindItemByState(List<Item> ContainerItem, ItemState state) =>
        ContainerItem.FindAll(item => ItemContainer.LiesIn(item, state));

    /// <summary>
    /// The text is built when ExtendStorage calls for it, so it reads the capacity of that moment
    /// and not of the request.
    /// </summary>
    public static void RequestExtandItemStorage(ItemState item_state, int unit) =>
        Items.ExtendStorage(
            item_state,
            unit,
            XRL_ACTION_WAREHOUSE_EXPANSION,
            () => ExtendedText(item_state),
            () => Window?.Refresh(isFocused_Inven: false, isFocused_WareHouse: false)
        );

    public static void RefreshWareHouseBadge() =>
        WorldScreen.Menu?.SetBadge(
            WinID.WareHouse,
            BadgeState.Of(
                isNew: Holdings
                    .Bag.haveAllItemList.Concat(Holdings.Warehouse.haveAllItemList)
                    .Any(item => item.IsNewItem())
            )
        );

    public static int GetWareHouseSizeByState(ItemState state) => ItemStorage.Of(state)?.Capacity ?? 0;

    /// <summary>An amount that the destination's own stacks can take needs no free slot.</summary>
    internal static bool HasRoomFor(ItemState destination, Item item, int amount)
    {
        if (ItemStorage.Of(destination) is not { } storage)
            return false;

        // Jewels join a stack only if break limit and enchant level both match. For other items
        // the same ZParamID is enough.
        var stacks = FindItemByState(storage.Container.GetAllItemByZParam(item.ZParamID), destination)
            .FindAll(stack =>
                !item.IsJewel || (stack.BreakLimitCount == item.BreakLimitCount && stack.EnchantLV == item.EnchantLV)
            );
        // Two stacks of 90 and 95 with a maximum of 100 can take 15 more: an amount of 15 needs no
        // slot, 16 needs one. The sum is made in long, since large maximums could overflow an int.
        // Without a stack, a slot is needed whatever the amount.
        var fits = stacks.Count > 0 && stacks.Sum(stack => (long)stack.MaxStackCount - stack.ItemStack) >= amount;
        return RoomIn(destination) >= (fits ? 0 : 1);
    }

    /// <summary>
    /// A state without a storage has no room, so a move there ends in the notice.
    /// </summary>
    private static int RoomIn(ItemState state) =>
        ItemStorage.Of(state)?.Container.GetRemainStorageCountbyState(state, false) ?? 0;

    private static void Move(ItemState destination, bool hasRoom, Action sendForHero, Action sendForAccount)
    {
        // Stored even when the move is then turned down for lack of room.
        _currentInState = destination;
        if (!hasRoom)
        {
            Prompts.Notice(T_WINDOW_WAREHOUSE_MB_TITLE, ItemStorage.Of(destination)?.FullText ?? "");
            Window?.UnLock();
            Window?.Refresh(isFocused_Inven: false, isFocused_WareHouse: false);
        }
        else if (Window is { } window)
        {
            // The wait begins before sending and ends in ReceivedMoveItem. With the window closed
            // nothing is sent, as its state decides between hero and account.
            Prompts.BeginWait();
            (window.GetWareHouseState() == WinWareHouse.WarehouseState.ACCOUNT ? sendForAccount : sendForHero)();
        }
    }

    private static void _ModifyMovedItemList(List<ItemData> item_list)
    {
        _isNewItemInsertedInInven = _isNewItemInsertedInWareHouse = false;
        foreach (var record in item_list)
        {
            if (ItemStorage.Of(record.ItemState) is not { } storage)
                continue;

            // The flag for the record's side is joined by "or", so a later record of a known item
            // does not clear what an earlier one set.
            var isNew = storage.Container.UpdateItem(record);
            (storage.IsWarehouse ? ref _isNewItemInsertedInWareHouse : ref _isNewItemInsertedInInven) |= isNew;
            // An item that moves whole is dropped from the side it left, or it would be listed in
            // both containers. Others stay, because part of the stack may remain there.
            var otherSide = storage.IsWarehouse ? Holdings.Bag : Holdings.Warehouse;
            if (otherSide.GetItemByIdx(record.ItemIdx) is { } left && MovesWhole(left))
                otherSide.RemoveItem(left);
            // Looked up again after the update, to pass on the bag's own item and not the server's
            // record.
            if (!storage.IsWarehouse && Holdings.Bag.GetItemByIdx(record.ItemIdx) is { } item)
                Items.AutoEquipConsume(item);
        }
    }

    /// <summary>Such an item keeps its index, and the server sends no record for the side it leaves.</summary>
    private static bool MovesWhole(Item item) =>
        item.IsEquipment
        || item.MiddleCategory
            is IC_Middle_PackageBox
                or IC_Middle_RandomizeBox
                or IC_Middle_jewellery
                or IC_Middle_UniqueMaterial
                or IC_Middle_Unique_Immortal_Wea
                or IC_Middle_Unique_Immortal_Arm
                or IC_Middle_Unique_Immortal_Acc
                or IC_Middle_Unique_Immortal_ComPoseMaterial;

    private static string ExtendedText(ItemState state)
    {
        if (state == ItemState.Inven)
            return Items.BagExtendedText();

        // A state without a storage falls back to the account warehouse, whose entry exists in the
        // table, so the result is not null.
        var storage = ItemStorage.Of(state) ?? ItemStorage.Of(ItemState.AcountWarehouse)!;
        return T_WINDOW_WAREHOUSE_EXPAND_SUCCESS.Text(storage.Name.Text(), storage.Capacity);
    }
}
