using GameS2C;
using Shared;
using ZParam3;

namespace ZV.Network;

// Answers and notices about the bag, the warehouse and what the hero is given.
public sealed partial class GameReceiver
{
    public void ResEquipItem(List<ItemData> changed)
    {
        Answered(Common.Res_EquipItem, ref ResEquipItemCallback)(changed);
        Logic.Items.PostResEquipItem(changed);
    }

    public void Send_ChangeEquipped(int unitIdx, List<ItemData> changed) =>
        Logic.Items.Send_ChangeEquipped(unitIdx, changed);

    public void Send_EquippedRide(int unitIdx, RideData ride) => Logic.Ride.Send_EquippedRide(unitIdx, ride);

    public void Send_DropItemDatasFromMonsterKill_ToMe(
        List<DropItemData> drops,
        int deadUnitIdx,
        List<ItemData> items,
        List<CostData> costs
    ) => Logic.Items.ReceiveDropItemDataForMyHero(drops, deadUnitIdx, items, costs);

    public void Send_DropItemDatasFromMonsterKill_ToArea(int killerIdx, List<DropItemData> drops, int deadUnitIdx) =>
        Logic.Items.ReceiveDropItemDataForOtherHero(killerIdx, deadUnitIdx, drops);

    public void Res_ItemRandomOptionSelectChange(
        ItemOptionChangeMessage message,
        List<ItemData> items,
        List<CostData> costs,
        ItemOptionData changedOption
    )
    {
        ResponseLock.Unlock(Common.Res_ItemRandomOptionSelectChange);
        Logic.Items.Res_ItemRandomOptionSelectChange(message, items, costs, changedOption);
    }

    public void ResChangeItemQuickSlot(List<int> zparamIDs)
    {
        ResponseLock.Unlock(Common.Res_ChangeItemQuickSlot);
        Logic.Items.ReceiveChangeItemQuickSlot(zparamIDs);
    }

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

    public void ResPromotionItem(List<ItemData> itemDatas, List<CostData> costDatas)
    {
        ResponseLock.Unlock(Common.Res_PromotionItem);
        Logic.Items.ReceiveItemPromotion(itemDatas, costDatas);
    }

    public void ResBreakItemlimit(bool result, List<ItemData> itemDatas, List<CostData> costDatas)
    {
        ResponseLock.Unlock(Common.Res_BreakItemlimit);
        Logic.Items.ResBreakItemlimit(result, itemDatas, costDatas);
    }

    public void ResSuccessionItem(List<ItemData> itemDatas, List<CostData> costDatas)
    {
        ResponseLock.Unlock(Common.Res_SuccessionItem);
        Logic.Items.ReceiveSuccessionItem(itemDatas, costDatas);
    }

    public void Res_SuccessionExtraItem(List<ItemData> itemDatas, List<CostData> costDatas)
    {
        ResponseLock.Unlock(Common.Res_SuccessionExtraItem);
        Logic.Items.ReceiveSuccessionItem(itemDatas, costDatas);
    }

    public void Res_GrowthItem(GrowthItemMessage message, List<ItemData> itemDatas, List<CostData> costDatas)
    {
        ResponseLock.Unlock(Common.Res_GrowthItem);
        Logic.Items.Res_GrowthItem(message, itemDatas, costDatas);
    }

    public void Res_ItemRandomOptionAllChange(
        ItemOptionChangeMessage message,
        List<ItemData> items,
        List<CostData> costDatas
    )
    {
        ResponseLock.Unlock(Common.Res_ItemRandomOptionAllChange);
        Logic.Items.Res_ItemRandomOptionAllChange(message, items, costDatas);
    }

    public void ResSetItemInTimeSlot(TimeSlotData slot, List<ItemData> itemDatas)
    {
        ResponseLock.Unlock(Common.Res_SetItemInTimeSlot);
        Logic.Items.ResSetTimeInItemSlot(slot, itemDatas);
    }

    public void ResOpenTimeSlot(List<ItemData> itemDatas, List<CostData> costDatas)
    {
        ResponseLock.Unlock(Common.Res_OpenTimeSlot);
        Logic.Items.ResOpenTimeSlot(itemDatas, costDatas);
    }

    public void ResItemListInWarehouse(List<ItemData> datas)
    {
        ResponseLock.Unlock(Common.Res_ItemListInWarehouse);
        Logic.WareHouse.ReceiveItemListInWarehouse(datas);
        Logic.WareHouse.ReceiveDoneItemListInWarehouse();
    }

    public void ResMoveItem(List<ItemData> update_item_list)
    {
        ResponseLock.Unlock(Common.Res_MoveItem);
        Logic.WareHouse.ReceivedMoveItem(update_item_list);
    }

    public void ResMoveItem_Stackable(List<ItemData> update_item_list)
    {
        ResponseLock.Unlock(Common.Res_MoveItem_Stackable);
        Logic.WareHouse.ReceivedMoveItem_Stackable(update_item_list);
    }

    public void ResShopMissionAttend(Error_Shop errorResult) => ResponseLock.Unlock(Common.Res_ShopMissionAttend);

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
                Logic.Items.updateCurrency(costs, XRL_ACTION_MAIN_QUEST, 0);
                Logic.Items.updateItems(items, true);
                Logic.Wing.WingUpdate(wings, true);
                Logic.Ride.UpdateRideDataList(rides, true);
                Logic.Fairy.ResGetFairyList(fairies, true);
                Logic.Costume.Send_CostumeList(costumes, true);
                if (items.Count > 0)
                    BMPopupManager.Instance?.CheckBMPopup(
                        ZParamData_Ziv.BMActiveType.BM_ItemGet,
                        [items.Select(item => ItemRow.Of(item.ZParamID)).OfType<Data_Item>().ToList()]
                    );
                break;
        }
    }

    public void ResExtandTimeSlot(TimeSlotData slot, List<CostData> costs)
    {
        ResponseLock.Unlock(Common.Res_ExtandTimeSlot);
        Logic.Items.ResExtandTimeSlot(slot, costs);
    }

    public void Send_UpdateItemDataList(List<ItemData> items) => Send_UpdateItemDataListCallback?.Invoke(items);

    public void ResMultiMoveItem(List<ItemData> items)
    {
        ResponseLock.Unlock(Common.Res_MultiMoveItem);
        Logic.WareHouse.ReceivedMultiMoveItem();
        Send_UpdateItemDataList(items);
    }
}
