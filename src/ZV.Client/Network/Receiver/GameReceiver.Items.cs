/*
 * Delivers news of inventory, equipment, currency and drops. The inventory comes as slices, which
 * leave the waiting callback in place, or as one whole list, which takes that callback out and
 * then signals completion. Combined updates are routed by the type that says what caused them.
 * Much of the rest goes directly to the item, wing or ride logic.
 */
using GameS2C;
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    /// <summary>Takes the items, the slice's index, its length and the total.</summary>
    public static Action<List<ItemData>, int, int, int>? Send_ItemListInInventorySlice_Callback;
    /// <summary>
    /// Taken out by ResItemListInInventory and run after the items have been handed over.
    /// </summary>
    public static Action? Res_ItemListInInventoryCallback;

    /// <summary>A standing subscription, which is never cleared.</summary>
    public static Action<List<ItemData>>? Send_UpdateItemDataListCallback;

    /// <summary>
    /// The callback is only peeked at, so it stays registered for further slices and for
    /// ResItemListInInventory, which takes it.
    /// </summary>
    public void Send_ItemListInInventorySlice(List<ItemData> items, int slice, int length, int total) =>
        Slots.Peek(Send_ItemListInInventorySlice_Callback)(items, slice, length, total);

    public void ResItemListInInventory(List<ItemData> items)
    {
        // Stands in for index, length and total, telling the callback that this list did not come
        // as a slice.
        const int NoSlice = -1;
        ResponseLock.Unlock(Common.Res_ItemListInInventory);
        // Both callbacks are taken before either runs, so one that is registered during receive
        // waits for the next answer instead of being run by this one.
        var receive = Slots.Take(ref Send_ItemListInInventorySlice_Callback);
        var complete = Slots.Take(ref Res_ItemListInInventoryCallback);
        receive(items, NoSlice, NoSlice, NoSlice);
        complete();
    }

    public void Send_UpdateCostDataList(int actionID, List<CostData> costs) =>
        Logic.Items.ReceivedUpdateCostDataList(costs, (_ID_XRL_Action_ID)actionID);

    public void ResEquipItem(List<ItemData> changed)
    {
        // The requester's callback sees the changed items before the item logic does its
        // follow-up.
        Answered(Common.Res_EquipItem, ref ResEquipItemCallback)(changed);
        Logic.Items.PostResEquipItem(changed);
    }

    public void Send_ChangeEquipped(int unitIdx, List<ItemData> changed) =>
        Logic.Items.Send_ChangeEquipped(unitIdx, changed);

    public void Send_DropItemDatasFromMonsterKill_ToMe(
        List<DropItemData> drops,
        int deadUnitIdx,
        List<ItemData> items,
        List<CostData> costs
    ) => Logic.Items.ReceiveDropItemDataForMyHero(drops, deadUnitIdx, items, costs);

    /// <summary>
    /// Both indices are ints and the logic wants them ahead of the drops, so a mix-up of killer and
    /// dead unit would still compile.
    /// </summary>
    public void Send_DropItemDatasFromMonsterKill_ToArea(int killerIdx, List<DropItemData> drops, int deadUnitIdx) =>
        Logic.Items.ReceiveDropItemDataForOtherHero(killerIdx, deadUnitIdx, drops);

    public void ResChangeItemQuickSlot(List<int> zparamIDs)
    {
        ResponseLock.Unlock(Common.Res_ChangeItemQuickSlot);
        Logic.Items.ReceiveChangeItemQuickSlot(zparamIDs);
    }

    public void Send_UseItem_MagicStone_ToAREA(int unitIdx, int stoneID) =>
        Logic.Items.Send_UseItem_MagicStone_ToAREA(unitIdx, stoneID);

    public void ResSellItem(int gold, List<ItemData> updateItemList)
    {
        ResponseLock.Unlock(Common.Res_SellItem);
        Logic.Items.ReceiveSellItem(gold, updateItemList);
    }

    public void ResMultiSellItem(int gold, List<ItemData> updateItemList)
    {
        ResponseLock.Unlock(Common.Res_MultiSellItem);
        Logic.Items.ReceiveMultiSellItem(gold, updateItemList);
    }

    public void Send_UpdateCostNItemDatas(
        ItemUpdateType type,
        List<CostData> costs,
        List<ItemData> items,
        List<Shared.WingData> wings,
        List<RideData> rides,
        List<CostumeData> costumes,
        List<FairyData> fairies,
        List<CostSet> shown,
        List<TalismanData> talismans
    )
    {
        // Talismans are handled here for each type, before the switch; only the mail case passes
        // them on again.
        Logic.Talisman.ReceiverTalisman(talismans);
        switch (type)
        {
            case ItemUpdateType.None:
                Logic.Fairy.ResGetFairyList(fairies, true);
                break;
            case ItemUpdateType.Shop:
                Logic.Shop.SetResultPurchasItems(costs, items, wings, rides, costumes, fairies, shown);
                break;
            case ItemUpdateType.EventShop:
                Logic.Events.SetResultPurchasItems(costs, items, wings, rides, costumes, fairies, shown);
                break;
            case ItemUpdateType.Mail:
                Logic.Mail.ReceiverResult(costs, items, wings, rides, costumes, fairies, shown, talismans);
                break;
            case ItemUpdateType.Quest:
                // Quest rewards are applied directly through Grants, under the main quest action,
                // and the popup is checked only when items were among them.
                new Logic.Grants(costs, items, wings, rides, costumes, fairies).Apply(XRL_ACTION_MAIN_QUEST);
                if (items.Count > 0)
                    BMPopupManager.Instance?.CheckGained(items);
                break;
        }
    }

    /// <summary>
    /// Invoked without being taken, so the subscription survives; with no subscriber the news is
    /// dropped.
    /// </summary>
    public void Send_UpdateItemDataList(List<ItemData> items) => Send_UpdateItemDataListCallback?.Invoke(items);

    public void Send_SyncChangeDisplayItem(int unitIdx, ItemType type, IntShortPair look)
    {
        // The meaning of the pair depends on the type: a ride uses only First, a wing uses both.
        // Other types are logged and change nothing.
        if (type == ItemType.Ride)
            Logic.Ride.Receive_SyncDisplayRideInfo(unitIdx, look.First);
        else if (type == ItemType.Wing)
            Logic.Wing.Receive_SyncDisplayWingInfo(unitIdx, look.First, look.Second);
        else
            Logger.error("외형설정 패킷이 왔는데 Wing,Ride 타입이 아닌 {0}타입이 왔다.", type);
    }
}
