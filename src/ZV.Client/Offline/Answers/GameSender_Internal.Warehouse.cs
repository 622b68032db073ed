using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    private static readonly _ID_Item[] _warehouseGifts =
    [
        _ID_Item.Equip_Warrior_set06_head03,
        _ID_Item.Equip_Assassin_set02_head05,
        _ID_Item.Equip_Mage_set02_chest02,
    ];

    public override void ReqItemListInWarehouse() =>
        NextFrame(() =>
            _receiver.ResItemListInWarehouse(
                Me.WareHouseContainer.Prepared
                    ? []
                    : [.. OfflineAccount.Progress?.Warehouse ?? _warehouseGifts.Select(Stored)]
            )
        );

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

    private static ItemData Stored(_ID_Item id)
    {
        var record = NewItem((int)id);
        record.ItemState = ItemState.Warehouse;
        return record;
    }

    private static ItemContainer? SourceOf(ItemState place) =>
        place switch
        {
            ItemState.Inven => Bag,
            ItemState.Warehouse => Me.WareHouseContainer,
            _ => null,
        };

    private static ItemData Moved(Item item, ItemState from) =>
        CopyOf(item, copy => copy.ItemState = from == ItemState.Inven ? ItemState.Warehouse : ItemState.Inven);

    /// <summary>For each stack touched, what stays behind and what arrives. No amount means all.</summary>
    private static IEnumerable<ItemData> MoveStacks(ItemState from, int itemID, int amount)
    {
        var left = amount < 1 ? long.MaxValue : amount;
        foreach (var item in SourceOf(from)?.GetAllItemByZParam(itemID) ?? [])
        {
            if (left <= 0)
                yield break;

            var moved = Moved(item, from);
            (moved.ItemIdx, moved.ItemStack) = (ITEM_IDX++, (int)Math.Min(left, item.ItemStack));
            left -= moved.ItemStack;
            yield return WithStack(item, item.ItemStack - moved.ItemStack);
            yield return moved;
        }
    }
}
