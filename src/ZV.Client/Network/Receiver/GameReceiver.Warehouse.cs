/*
 * Passes each warehouse answer to Logic.WareHouse after releasing the lock kept under its message
 * ID.
 */
using GameS2C;
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void ResItemListInWarehouse(List<ItemData> datas)
    {
        // Unlocking first means that an exception in the logic below can't leave the lock held.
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

    public void ResMultiMoveItem(List<ItemData> items)
    {
        ResponseLock.Unlock(Common.Res_MultiMoveItem);
        Logic.WareHouse.ReceivedMultiMoveItem();
        // ReceivedMultiMoveItem takes no items, so the changed ones go through
        // Send_UpdateItemDataList.
        Send_UpdateItemDataList(items);
    }
}
