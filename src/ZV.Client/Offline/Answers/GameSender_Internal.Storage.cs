/*
 * Answers the storage requests from the stored progress if there is any, and otherwise from
 * starting values or the hero's live containers. Moves between bag and warehouse are worked out as
 * changed item records by Moved and MoveStacks, which read their source through SourceOf and hand
 * the records to the receiver. Growing a storage answers with size and cost as changes, while
 * breaking talismans marks them used up and turns them into ink.
 */
using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

// The bag, the warehouse, relic slots, jewels and talismans.
public sealed partial class GameSender_Internal
{
    private const int StorageStep = 5;

    private static readonly _ID_Item[] _warehouseGifts =
    [
        _ID_Item.Equip_Warrior_set06_head03,
        _ID_Item.Equip_Assassin_set02_head05,
        _ID_Item.Equip_Mage_set02_chest02,
    ];

    private static TalismanContainer Talismans => Me.TalismanContainer;

    /// <summary>
    /// Takes two frames: the first stores both callbacks, the second sends the bag. The callbacks
    /// have to be in place before the list goes out, as the receiver call is not given them.
    /// </summary>
    public override void ReqItemListInInventory(
        Action<List<ItemData>, int, int, int>? send_item_list_ininventory_callback,
        Action? res_item_list_ininventory_callback
    ) =>
        NextFrame(() =>
        {
            Send_ItemListInInventorySlice_Callback = send_item_list_ininventory_callback;
            Res_ItemListInInventoryCallback = res_item_list_ininventory_callback;
            NextFrame(() => _receiver.ResItemListInInventory([.. OfflineAccount.Progress?.Bag ?? []]));
        });

    /// <summary>
    /// Once the container is marked Prepared the reply is an empty list. Before that it is the
    /// stored warehouse, or the gifts made into new warehouse items when there is no progress.
    /// </summary>
    public override void ReqItemListInWarehouse() =>
        NextFrame(() =>
            _receiver.ResItemListInWarehouse(
                Me.WareHouseContainer.Prepared
                    ? []
                    : [.. OfflineAccount.Progress?.Warehouse ?? _warehouseGifts.Select(Stored)]
            )
        );

    /// <summary>
    /// The item is looked up in out_item_state, the place it leaves. The target follows from that
    /// place alone, so in_item_state is not read, and neither is move_stack: the item moves whole.
    /// An unknown item or place gives an empty list.
    /// </summary>
    public override void ReqMoveItem(
        ItemState in_item_state,
        ItemState out_item_state,
        long move_item_idx,
        int move_stack
    ) =>
        _receiver.ResMoveItem(
            SourceOf(out_item_state)?.GetItemByIdx(move_item_idx) is { } item ? [Moved(item, out_item_state)] : []
        );

    public override void ReqAccountMoveItem(
        ItemState in_item_state,
        ItemState out_item_state,
        long move_item_idx,
        int move_stack
    ) => ReqMoveItem(in_item_state, out_item_state, move_item_idx, move_stack);

    /// <summary>
    /// Stacks are matched by zparmId alone; the enchant level and param1 play no part in the
    /// choice.
    /// </summary>
    public override void ReqMoveItem_Stackable(
        ItemState in_item_state,
        ItemState out_item_state,
        int zparmId,
        int enchantLevel,
        int param1,
        int move_stack
    ) => _receiver.ResMoveItem_Stackable([.. MoveStacks(out_item_state, zparmId, move_stack)]);

    public override void ReqAccountMoveItem_Stackable(
        ItemState in_item_state,
        ItemState out_item_state,
        int zparmId,
        int enchantLevel,
        int param1,
        int move_stack
    ) => ReqMoveItem_Stackable(in_item_state, out_item_state, zparmId, enchantLevel, param1, move_stack);

    /// <param name="unit">Steps of some slots each.</param>
    public override void ReqExtandItemStorage(ItemState item_state, int unit, Action<List<CostData>>? callback)
    {
        // A state that has no storage of its own is treated as the warehouse, which also decides
        // the service that sets the price.
        var storage = ItemStorage.Of(item_state) ?? ItemStorage.Of(ItemState.Warehouse)!;
        var service = storage.IsWarehouse
            ? _ID_ContentsCostInfo.CostOpenWarehouseSlot
            : _ID_ContentsCostInfo.CostOpenInvenSlot;
        // One unit is five slots, and the price grows with the units, not the slots: 3 units give
        // 15 slots at three times the price.
        var (slots, price) = (unit * StorageStep, ServicePrices.Of(service)!.Times(unit));
        // Both values are changes rather than totals, so the slots go out as a plus and the cost
        // as a minus.
        Park(ref ResExtandItemStorageCallback, callback)
            .ResExtandItemStorage([Changed(storage.Size, slots), Changed(price.Currency, -price.Money)]);
    }

    public override void ReqGetTimeSlotDatas() =>
        NextFrame(() =>
            _receiver.ResGetTimeSlotDatas(
                OfflineAccount.Progress?.RelicSlots
                    ??
                    [
                        new()
                        {
                            SlotIdx = 1,
                            ItemZParamID = (int)_ID_Item.Random_Relic_01,
                            RemainTime = 60,
                        },
                    ]
            )
        );

    public override void ReqJewelleryBoxData(Action<List<JewellerySlotData>, int>? callback)
    {
        Log("보석함 정보 요청!");
        // Progress is read when the request comes in, while the fallback to the bag's own slots is
        // read a frame later, inside the lambda.
        var kept = OfflineAccount.Progress;
        NextFrame(() =>
            Park(ref ResJewelleryBoxDataCallback, callback)
                .Res_JewelleryBoxData(
                    [.. kept?.JewelleryBox ?? Bag.JewelleryBoxSlotDatas],
                    kept?.JewelleryBoxSize ?? 20
                )
        );
    }

    public override void ReqJewelleryBoxSizeUp(
        int jewelleryBoxPlusSize,
        Action<JewelleryBoxMessage, int, List<CostData>>? callback
    )
    {
        Log("보석함 확장 요청!");
        // The size sent back is the new total, not the growth: a count of 20 and 5 more cells give
        // 25. The price is worked out from the count before the growth.
        NextFrame(() =>
            Park(ref ResJewelleryBoxSizeUpCallback, callback)
                .Res_JewelleryBoxSizeUp(
                    JewelleryBoxMessage.JEWELLERY_BOX_SUCCESS,
                    jewelleryBoxPlusSize + Bag.JewelleryBoxEquipCount,
                    [Changed(CurrencyType.Dia, -JewelPrices.ForCells(Bag.JewelleryBoxEquipCount, jewelleryBoxPlusSize))]
                )
        );
    }

    /// <summary>
    /// Replies at once and straight to the callback, without waiting a frame or going through Park;
    /// with a null callback nothing happens.
    /// </summary>
    public override void Req_TalismanListInStorage(
        Action<TalismanMessage, List<TalismanData>, List<TalismanData>, short, short>? callback
    )
    {
        var kept = OfflineAccount.Progress?.Talismans ?? new() { EquipSize = 25, InvenSize = 500 };
        callback?.Invoke(
            TalismanMessage.TALISMAN_SUCCESS,
            [.. kept.GetEquipList()],
            [.. kept.GetInvenList()],
            (short)kept.EquipSize,
            (short)kept.InvenSize
        );
    }

    public override void Req_TalismanDecompose(
        List<long> itemUIDs,
        Action<TalismanMessage, List<TalismanData>, List<ItemData>, List<CostData>>? callback
    ) =>
        NextFrame(() =>
        {
            var broken = UseUp(itemUIDs);
            // Grouping by ink first gives one Gains call for each kind with the amounts added up:
            // two talismans of the same ink at levels 0 and 2 give 2 + 6 = 8.
            var inks = broken.GroupBy(InkOf).SelectMany(kind => Gains(kind.Key, kind.Sum(InksIn)));
            Park(ref Res_TalismanDecomposeCallback, callback)
                .Res_TalismanDecompose(TalismanMessage.TALISMAN_SUCCESS, broken, [.. inks], []);
        });

    /// <summary>
    /// The ink is the first material in the price of the first enchant step that shares the
    /// talisman's level group, so that price must list at least one material. With no such step the
    /// result is 0.
    /// </summary>
    private static int InkOf(TalismanData talisman) =>
        ZParam.FindData(
            Design.GetAllData_TalismanEnchantInfo(),
            step => step.TalismanLvGroup == talisman.TalismanLvGroup
        )
            is { } step
            ? TalismanPrices.ForEnchant(step).Materials[0].ItemID
            : 0;

    /// <summary>Two, and two more for each level that was put into it.</summary>
    private static int InksIn(TalismanData talisman) => 2 * (talisman.EnchantLevel + 1);

    private static ItemData Stored(_ID_Item id)
    {
        var record = NewItem((int)id);
        record.ItemState = ItemState.Warehouse;
        return record;
    }

    /// <summary>
    /// Places other than the bag and the warehouse give null, which the move methods turn into an
    /// empty answer.
    /// </summary>
    private static ItemContainer? SourceOf(ItemState place) =>
        place switch
        {
            ItemState.Inven => Bag,
            ItemState.Warehouse => Me.WareHouseContainer,
            _ => null,
        };

    /// <summary>
    /// Works on a copy, so the item in its container keeps its state. The place is flipped: from
    /// the bag to the warehouse, and from anywhere else to the bag.
    /// </summary>
    private static ItemData Moved(Item item, ItemState from) =>
        CopyOf(item, copy => copy.ItemState = from == ItemState.Inven ? ItemState.Warehouse : ItemState.Inven);

    /// <summary>For each stack touched, what stays behind and what arrives. No amount means all.</summary>
    private static IEnumerable<ItemData> MoveStacks(ItemState from, int itemID, int amount)
    {
        // The largest long stands for "all", so the Math.Min below then takes each stack whole.
        // With an amount of 5 and stacks of 3 and 4, the first moves 3 and leaves 0, the second
        // moves 2 and leaves 2.
        var left = amount < 1 ? long.MaxValue : amount;
        foreach (var item in SourceOf(from)?.GetAllItemByZParam(itemID) ?? [])
        {
            // Stops before the next stack is touched, so stacks that are not needed produce no
            // records and use up no item index.
            if (left <= 0)
                yield break;

            // The arriving part gets a new index because the source record is sent as well, under
            // the old one, with what is left on it. Both records are needed for each stack.
            var moved = Moved(item, from);
            (moved.ItemIdx, moved.ItemStack) = (ITEM_IDX++, (int)Math.Min(left, item.ItemStack));
            left -= moved.ItemStack;
            // What stays behind can be 0, and it is sent even then, so the emptied stack is
            // reported too.
            yield return WithStack(item, item.ItemStack - moved.ItemStack);
            yield return moved;
        }
    }

    private static List<TalismanData> UseUp(List<long> talismanIdxs)
    {
        // OfType drops the IDs for which no talisman was found, so the result can be shorter than
        // the list asked for.
        List<TalismanData> used = [.. talismanIdxs.Select(Talismans.GetTalismanDataByIdx).OfType<TalismanData>()];
        // A stack count of 0 marks a talisman as gone. It is written on the very objects the
        // lookup returned, with no copy made first.
        used.ForEach(talisman => talisman.StackCount = 0);
        return used;
    }
}
