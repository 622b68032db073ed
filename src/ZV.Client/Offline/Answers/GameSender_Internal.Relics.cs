namespace ZV.Network;

public sealed partial class GameSender_Internal
{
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

    public override void ReqOpenTimeSlot(byte SlotIdx, bool useDia) =>
        With(
            () => Bag.relicRegisterSlots.ElementAtOrDefault(SlotIdx - 1),
            slot =>
            {
                var price = useDia ? ItemHelper.GetCurrentNeedCost(slot.ItemZParamID, slot.RemainTime) : 0;
                if (!Affords(CurrencyType.Dia, price))
                    return;

                var parcel = Parcel.Of(
                    ContentsOf(Lots.Of((int)CostType.CT_Item, slot.ItemZParamID, 1)),
                    price == 0 ? [] : [Lots.Of(CurrencyType.Dia, price)]
                )!;
                _receiver.ResOpenTimeSlot(parcel.Items, parcel.Costs);
            }
        );

    public override void ReqExtandTimeSlot() =>
        With(
            () => ServicePrices.Of(_ID_ContentsCostInfo.CostOpenTimeSlot),
            price =>
            {
                if (Affords(price.Currency, price.Money))
                    _receiver.ResExtandTimeSlot(
                        new() { SlotIdx = (byte)(Bag.relicRegisterSlots.Count + 1) },
                        [Changed(price.Currency, -price.Money)]
                    );
            }
        );
}
