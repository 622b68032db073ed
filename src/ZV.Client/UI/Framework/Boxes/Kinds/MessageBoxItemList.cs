using Shared;

namespace ZV.UI;

/// <summary>Lists what the player has gained. Its first button may lead on to a store offer for those items.</summary>
public class MessageBoxItemList : ItemGridBox
{
    /// <summary>Records of the same item share a slot.</summary>
    public void SetData(List<ItemData> itemDataList)
    {
        Fill(
            [.. itemDataList.GroupBy(record => record.ZParamID)],
            (ItemSlot slot, IGrouping<int, ItemData> records) =>
            {
                var row = Design.GetData_Item(records.Key);
                slot.SetInfo(
                    row,
                    records.Sum(record => record.ItemStack),
                    row?.Main == IC_Main_Equipment ? records.Last().EnchantLevel : 0
                );
                slot.SetCallbackWhenTouch(_ => ShowSimpleView(row));
            }
        );
        OfferAfterConfirming([]);
    }

    /// <param name="itemList">The records behind the items; each is taken out as it is shown.</param>
    public void SetData(List<CostSet> costSetList, List<ItemData>? itemList = null)
    {
        List<Data_Item> gained = [];
        Fill(
            costSetList,
            (slot, cost) =>
            {
                var type = CurrencyContainer.ConvertToCurrencyType(cost);
                if (type != CurrencyType.Item)
                {
                    GoodsLook.Of(type, cost.Param)?.ShowIn(slot);
                    slot.SetCountLabel(cost.Amount);
                }
                else if (Design.GetData_Item(cost.Param) is { } row)
                {
                    gained.Add(row);
                    ShowItem(slot, row, cost.Amount, itemList);
                    slot.SetCallbackWhenTouch(_ => ShowDetails(slot.GetItemIdx(), row));
                }
            }
        );
        OfferAfterConfirming(gained);
    }

    public void SetTalisman(List<TalismanData> talismanDataList)
    {
        List<Data_Item> gained = [];
        Fill(
            talismanDataList,
            (slot, talisman) =>
            {
                if (Design.GetData_Item(talisman.ZParamID) is not { } row)
                    return;

                gained.Add(row);
                if (row.Main != IC_Main_Talisman)
                    return;

                slot.SetInfo(row, 0, talisman.EnchantLevel);
                slot.SetSockets(row);
                slot.SetCallbackWhenTouch(_ =>
                    TalismanDetailInfo.Show(talisman, TalismanDetailInfo.DISPLAY_MODE.DM_NONE, PopupDepth)
                );
            }
        );
        OfferAfterConfirming(gained);
    }

    // An item without a record still shows by its row, rather than as an empty slot.
    private static void ShowItem(ItemSlot slot, Data_Item row, int amount, List<ItemData>? records)
    {
        var record = records?.Find(each => each.ZParamID == row.ID);
        if (row.Main != IC_Main_Equipment && !row.IsJewel)
        {
            slot.SetInfo(row, amount, record?.EnchantLevel ?? 0, record?.ExtraLevel ?? 0);
            records?.Remove(record!);
            return;
        }

        if (record is null)
        {
            slot.SetInfo(row, 0);
        }
        else if (Holdings.Bag.GetItemByIdx(record.ItemIdx) is { } item)
        {
            slot.SetInfo(
                item.Idx,
                record.SubGrade,
                row,
                0,
                record.EnchantLevel,
                record.ExtraLevel,
                ItemHelper.IsEnchantMax(item)
            );
            records!.Remove(record);
        }

        slot.SetSockets(row);
    }

    private void OfferAfterConfirming(List<Data_Item> gained) =>
        setButtonInfo(
            ButtonType._1,
            () =>
            {
                if (gained.Count > 0)
                    BMPopupManager.Instance?.CheckBMPopup(BMActiveType.BM_ItemGet, [gained]);
            }
        );

    private void ShowDetails(long itemIdx, Data_Item row)
    {
        var item = Holdings.Bag.GetItemByIdx(itemIdx);
        if (item is { IsEquipment: true })
            ShowEquipment(item);
        else if (item is { IsJewel: true, State: ItemState.JewelBox } && !item.IsEquipped())
            ShowJewel(item);
        else
            ShowSimpleView(row);
    }

    private void ShowEquipment(Item item)
    {
        if (WorldScreen.CreatePopup<ItemDetailInfo>(PopupDepth) is not { } popup)
            return;

        var mode = item.IsEquipped() ? GearMode.DM_EQUIPED_ITEM : GearMode.DM_RESULT_ITEM;
        popup.SetWigMode(mode);
        popup.SetItemDetailInfo(item, null, true);
        popup.SetMode(mode, !item.IsEquipped(), false);
        popup.SetForcePosition(GearMode.DM_SIMPLE);
        popup.SetSellButtonEnable(!item.IsLock);
        popup.SetDecomposeButtonEnable(!item.IsLock);
    }

    private void ShowJewel(Item jewel) => WorldScreen.CreatePopup<PotionDetailInfo>(PopupDepth)?.DescribeJewel(jewel);
}
