using Shared;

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
                Holdings.Warehouse.Prepared
                    ? []
                    :
                    [
                        .. OfflineAccount.Progress?.Warehouse ?? _warehouseGifts.Select(Stored),
                        .. OfflineAccount.AccountJournal.Warehouse,
                    ]
            )
        );

    public override void ReqMoveItem(
        ItemState in_item_state,
        ItemState out_item_state,
        long move_item_idx,
        int move_stack
    ) =>
        _receiver.ResMoveItem(
            ItemStorage.Of(out_item_state)?.Container is { } source && source.GetItemByIdx(move_item_idx) is { } item
                ?
                [
                    Moved(item, in_item_state),
                    .. item
                        .FilledSockets.Select(link => source.GetItemByIdx(link.ItemIdx))
                        .OfType<Item>()
                        .Select(jewel => Moved(jewel, JewelsBeside(in_item_state))),
                ]
                : []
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
    ) =>
        _receiver.ResMoveItem_Stackable([
            .. MoveStacks(
                out_item_state,
                in_item_state,
                item => (item.ZParamID, item.EnchantLV, item.BreakLimitCount) == (zparmId, enchantLevel, param1),
                move_stack
            ),
        ]);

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
        var record = CreateItem((int)id);
        record.ItemState = ItemState.Warehouse;
        return record;
    }

    /// <summary>Where the jewels go that are set in a piece of equipment.</summary>
    private static ItemState JewelsBeside(ItemState equipment) =>
        equipment switch
        {
            ItemState.Warehouse => ItemState.JewelWarehouse,
            ItemState.AcountWarehouse => ItemState.AcountJewelWarehouse,
            _ => ItemState.JewelBox,
        };

    private static ItemData Moved(Item item, ItemState to) => item.DBData.Copy(copy => copy.ItemState = to);

    /// <summary>
    /// What stays behind of each stack, and what has arrived: first on the stacks that lie there. No amount means all.
    /// </summary>
    private static IEnumerable<ItemData> MoveStacks(ItemState from, ItemState to, Func<Item, bool> isLike, int amount)
    {
        // The smallest go first, as the window expects that asks about locked ones.
        var sources = Stacks(from).OrderBy(item => item.ItemStack).ThenByDescending(item => item.Idx).ToList();
        var left = amount < 1 ? int.MaxValue : amount;
        var moved = 0;
        foreach (var item in sources.TakeWhile(_ => moved < left))
        {
            var part = Math.Min(left - moved, item.ItemStack);
            moved += part;
            yield return WithStack(item, item.ItemStack - part);
        }
        foreach (var item in Stacks(to).Where(item => item.ItemStack < item.MaxStackCount).TakeWhile(_ => moved > 0))
        {
            var part = Math.Min(moved, item.MaxStackCount - item.ItemStack);
            moved -= part;
            yield return WithStack(item, item.ItemStack + part);
        }
        while (moved > 0)
        {
            var arrived = Moved(sources[0], to);
            (arrived.ItemIdx, arrived.ItemStack) = (ITEM_IDX++, Math.Clamp(moved, 1, sources[0].MaxStackCount));
            moved -= arrived.ItemStack;
            yield return arrived;
        }

        List<Item> Stacks(ItemState place) =>
            ItemStorage.Of(place)?.Container.GetAllItems(item => ItemContainer.LiesIn(item, place) && isLike(item))
            ?? [];
    }
}
