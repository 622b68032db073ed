using Shared;
using ZV.UI;

namespace ZV.Logic;

/// <summary>
/// Sends the player's item requests and keeps the bag, the currencies and the hero in step with the answers.
/// </summary>
public static partial class Items
{
    public const int INVENTORY_SLICE_LAST_ARGU = -1;

    private static ItemContainer Bag => Holdings.Bag;
    private static GoodItemRecommander? Recommender => Here?.GetGoodItemRecommander();

    public static void prepare()
    {
        Network.GameReceiver.Send_UpdateItemDataListCallback = ReceiveItemList;
        _InitMagicStoneFXData();
    }

    public static void RequestItemListInInventory(Action res_item_list_ininventory_callback)
    {
        Bag.Clear();
        Server.ReqItemListInInventory(
            Receive_SendItemListInInventory_Slice,
            () => res_item_list_ininventory_callback()
        );
    }

    public static void Receive_SendItemListInInventory_Slice(
        List<ItemData> item_list,
        int sliceIndex,
        int length,
        int total
    )
    {
        foreach (var record in item_list)
        {
            Item item = new(record);
            Bag.AddItem(item);
            item.SetOldItem();
        }
    }

    /// <summary>Items that the server hands over unasked.</summary>
    public static void ReceiveItemList(List<ItemData> receiveItemList)
    {
        // These modes present their items in their own results.
        if (
            Mode<GameMode.Dungeon_Elite>() is { _gameEnd: true }
            || (Mode<GameMode.MultiRaid>() is not null && MultiRaid.IsProcessingReward)
        )
            return;

        TakeItems(receiveItemList);
    }

    private static void TakeItems(List<ItemData> receiveItemList)
    {
        Recommender?.SetNotUseItemLists();
        receiveItemList.ForEach(ReceiveItem);
        Recommend(receiveItemList);
        RefreshMaterialBadges(receiveItemList);

        RefreshBagBadge();
    }

    /// <summary>Applies the changed items of an answer.</summary>
    public static void updateItems(List<ItemData> update_item_list, bool goodItemPopup = true)
    {
        Bag.UpdateItems(update_item_list);
        foreach (var record in update_item_list)
        {
            ValueNotification.Notification(record.ZParamID, record.ItemStack);
            if (Bag.GetItemByIdx(record.ItemIdx) is { } item)
                AutoEquipConsume(item);
        }
        if (goodItemPopup)
            Recommend(update_item_list);
        RefreshMaterialBadges(update_item_list);
        RefreshBagBadge();
    }

    public static void ReceiveTributeItem(List<ItemData> update_item_list)
    {
        Prompts.EndWait();
        ApplySpent(update_item_list);
    }

    public static void RefreshBagBadge()
    {
        if (WorldScreen.Menu is not { } menu)
            return;

        var canPromote = Bag.haveAllItemList.Exists(item => item.EnablePromotion);
        menu.SetBadge(WinID.Bag, BadgeState.Of(Bag.haveAllItemList.Exists(item => item.IsNewItem()), canPromote));
        menu.SetBadge(WinID.ItemWork, BadgeState.Of(awaits: canPromote));
    }

    public static void RequestExtandItemInventory(ItemState item_state, int unit) =>
        ExtendStorage(item_state, unit, XRL_ACTION_INVENTORY_EXPANSION, BagExtendedText);

    public static void RequestLockItemsInInventory(
        bool is_lock,
        long lock_item_idx,
        string objName,
        bool IsJewellery = false
    )
    {
        if (lock_item_idx == Constants.INVALID_ITEM_IDX)
            return;

        Server.ReqLockItemsInInventory(
            is_lock,
            [lock_item_idx],
            Prompts.Awaiting(() =>
            {
                if ((Bag.ToggleLock(lock_item_idx) ?? Holdings.Warehouse.ToggleLock(lock_item_idx)) is not { } item)
                    return;

                if (WorldScreen.Popup<PotionDetailInfo>(objName) is { } popup && popup.IsLockTargetItem(item.Idx))
                    popup.OnRecvItemLock(item);
                else if (!IsJewellery)
                    WorldScreen.Popup<ItemDetailInfo>(objName)?.OnRecvItemLock(item);
            })
        );
    }

    /// <summary>Asks which wing and mount the hero shows in place of the equipped ones.</summary>
    public static void Req_DisplayItemInfo(Action? callback) =>
        Server.Req_DisplayItemInfo(
            Prompts.Awaiting<List<ByteLongPair>>(looks =>
            {
                foreach (var look in looks)
                {
                    if ((ItemType)look.First == ItemType.Wing)
                        Me.WingContainer.SetDisplayWingByItemIdx(look.Second);
                    else if ((ItemType)look.First == ItemType.Ride)
                        Me.RideContainer.DisplayRideIdx = look.Second;
                }
                callback?.Invoke();
            })
        );

    public static void _OnPeriodItemTimeEnd(Item endItem) => RequestUnEquipItem(endItem);

    internal static string BagExtendedText() =>
        T_WINDOW_BAG_SLOT_CHARGE_SUCCESS.Text(Holdings.Of(CurrencyType.InventorySize));

    internal static void ExtendStorage(
        ItemState storage,
        int unit,
        _ID_XRL_Action_ID action,
        Func<string> successText,
        Action? done = null
    ) =>
        Server.ReqExtandItemStorage(
            storage,
            unit,
            Prompts.Awaiting<List<CostData>>(costs =>
            {
                foreach (var cost in costs)
                    SetCurrency(CurrencyContainer.ConvertToCurrencyType(cost.CostSet), cost.CostSet.Amount, action);
                Prompts.Notice(successText())?.ShowFX(Constants.FX_UI_Charged_Contents);
                done?.Invoke();
            })
        );

    /// <summary>Applies an answer that only spends held items.</summary>
    internal static void ApplySpent(List<ItemData> records)
    {
        foreach (var record in records)
        {
            if (record.ItemStack < 1)
                Bag.RemoveItem(record.ItemIdx);
            else
                Bag.ModifyItemCount(record.ItemIdx, record.ItemStack);
        }
        if (records.Exists(record => record.ItemStack < 1))
            RefreshBagBadge();
    }

    private static void _InitMagicStoneFXData() =>
        Bag.DictMagicStoneFxData = Design
            .GetAllData_MagicStoneFxInfo()
            .Values.GroupBy(row => row.HeroID)
            .ToDictionary(
                hero => hero.Key,
                hero => hero.ToDictionary(row => row.MagicStoneZParamID, row => row.FxName)
            );

    private static void ReceiveItem(ItemData record)
    {
        var gained = record.GainOverBag();
        var item = Bag.GetItemByIdx(record.ItemIdx);
        if (item is not null)
            ChangeStack(item, record);
        else if (record.ItemStack > 0)
        {
            item = new(record);
            Bag.AddItem(item);
        }

        if (item is { Data.Main: IC_Main_UseItem } && item.IsEquipped())
        {
            WorldScreen.QuickSlotBar?.RefreshIconAndStack();
            AutoEquipConsume(item);
        }
        if (gained > 0)
            Here?.SystemMsgDeliverer?.PushNoticeMessageGetItem(record.ZParamID, record.EnchantLevel, gained);
        ValueNotification.Notification(record.ZParamID, record.ItemStack);
    }

    private static void ChangeStack(Item item, ItemData record)
    {
        var isMagicStone = item.MiddleCategory == IC_Middle_PowerStone;
        if (isMagicStone)
        {
            Bag.ReplaceItem(record);
            WorldScreen.IfOpen<WinBag>()?.OnUseItemFromLobby(record);
        }
        Bag.ModifyItemCount(item.Idx, record.ItemStack);
        if (record.ItemStack > 0)
            return;

        Bag.RemoveItem(item);
        if (!isMagicStone)
            return;
        if (Bag.IsHaveItem(record.ZParamID))
            WorldScreen.Window<WinBag>()?.EquipPotion(Bag.GetItemByZParam(record.ZParamID)!);
        else
            ReqUseItem_MagicStone(0);
    }

    private static void Recommend(List<ItemData> records)
    {
        Recommender?.CheckItemList(records);
        Recommender?.NextItem();
    }

    private static void RefreshMaterialBadges(List<ItemData> changed)
    {
        var kinds = changed.ConvertAll(record => Design.GetData_Item(record.ZParamID)?.Main);
        if (kinds.Contains(IC_Main_Material))
            RefreshCompanionBadges();
        if (kinds.Contains(IC_Main_Material) || kinds.Contains(IC_Main_UseItem))
            Events.CheckBadge_Shop();
    }

    private static void RefreshCompanionBadges()
    {
        Ride.RefreshBadge();
        Fairy.CheckBadge();
        Costume.CheckBadge(refreshCostumeData: true);
    }
}
