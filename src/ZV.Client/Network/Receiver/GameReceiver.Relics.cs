using GameS2C;
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void ResGetTimeSlotDatas(List<TimeSlotData> slots)
    {
        ResponseLock.Unlock(Common.Res_GetTimeSlotDatas);
        Logic.Items.ResGetTimeSlotDatas(slots);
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

    public void ResExtandTimeSlot(TimeSlotData slot, List<CostData> costs)
    {
        ResponseLock.Unlock(Common.Res_ExtandTimeSlot);
        Logic.Items.ResExtandTimeSlot(slot, costs);
    }
}
