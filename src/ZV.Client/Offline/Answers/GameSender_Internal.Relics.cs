/*
 * Answers the requests about the slots in which relics wait to be opened: listing them, filling
 * one, opening one and adding another. The methods work out the changed slot, items and costs and
 * pass them to the receiver as records. Slots are numbered from 1, while the bag's list of them
 * starts at 0.
 */
namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    /// <summary>
    /// The single slot with a relic stands in only when there is no progress; a list that is merely
    /// empty is sent as it is.
    /// </summary>
    public override void ReqGetTimeSlotDatas() =>
        NextFrame(() =>
            _receiver.ResGetTimeSlotDatas(
                OfflineAccount.Progress?.ListRelicSlots()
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

    /// <summary>
    /// One relic leaves its stack for the slot, so a stack of 3 is reported as 2, and the waiting
    /// time follows from the kind of relic.
    /// </summary>
    public override void ReqSetTimeInTimeSlot(byte SlotIdx, long itemIDx) =>
        WithItem(
            itemIDx,
            relic =>
                _receiver.ResSetItemInTimeSlot(
                    new()
                    {
                        SlotIdx = SlotIdx,
                        ItemZParamID = relic.ZParamID,
                        RemainTime = ItemHelper.GetRelicNeedTimeSeconds(relic.ZParamID),
                    },
                    [WithStack(relic, relic.ItemStack - 1)]
                )
        );

    /// <summary>
    /// A slot number outside the list, 0 included, finds nothing instead of throwing.
    /// </summary>
    public override void ReqOpenTimeSlot(byte SlotIdx, bool useDia) =>
        With(
            () => Bag.relicRegisterSlots.ElementAtOrDefault(SlotIdx - 1),
            slot =>
            {
                // A computer that slept finds a time long past.
                var price = useDia ? ItemHelper.GetCurrentNeedCost(slot.ItemZParamID, Math.Max(0, slot.RemainTime)) : 0;
                var contents = ContentsOf(CostSets.Of((int)CostType.CT_Item, slot.ItemZParamID, 1));
                // No response goes out when no parcel can be made for the price.
                if (PackForDia(contents, price) is { } parcel)
                    _receiver.ResOpenTimeSlot(parcel.Items, parcel.Costs);
            }
        );

    public override void ReqExtandTimeSlot() =>
        With(
            () => ServicePrices.Of(_ID_ContentsCostInfo.CostOpenTimeSlot),
            price =>
            {
                // The new slot takes the number after the last, so three slots lead to number 4.
                // It is announced only if the bill can be settled.
                if (new Bill().Add(price).Settle(out _, out var purse))
                    _receiver.ResExtandTimeSlot(new() { SlotIdx = (byte)(Bag.relicRegisterSlots.Count + 1) }, purse);
            }
        );
}
