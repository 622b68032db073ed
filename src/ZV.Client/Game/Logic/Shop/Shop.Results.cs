/*
 * Finishes a successful purchase. _ResPurchasShopGoods takes the pending grants, updates the
 * stored goods, then either opens boxes at once or shows a receipt, and after that applies the
 * grants and refreshes the windows that depend on them. The box screen can start the same purchase
 * again through ReqPurchasShopGoods, which leads back here with new grants. Goods sent to the
 * mailbox get a receipt that states a reason.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

// A purchase that went through: its popup or box opening, its grants, and the windows that show it.
public static partial class Shop
{
    /// <summary>Why the item went to the mailbox: the storage that it needs was full.</summary>
    public static void CheckBoxOpenDataInShop(Data_Item targetItem, out string msg)
    {
        // For ItemsOrJewels the guard holds when exactly one of the two storages is full. With
        // both full, or neither, the next case gives the general text.
        _ID_TextTable? text = (Items.BoxContents)targetItem.BoxOpenCheck switch
        {
            Items.BoxContents.Items => T_SHOP_PURCHASED_GOODS_TO_MAIL_BAG,
            Items.BoxContents.Jewels => T_SHOP_PURCHASED_GOODS_TO_MAIL_JEWELLERY,
            Items.BoxContents.ItemsOrJewels when Holdings.IsBagFull != Holdings.IsJewelBoxFull =>
                T_SHOP_PURCHASED_GOODS_TO_MAIL_JEWELLERY,
            Items.BoxContents.ItemsOrJewels => T_SHOP_PURCHASED_GOODS_TO_MAIL,
            _ => null,
        };
        // Contents that the switch does not list give an empty message, so msg is never null.
        msg = text is { } id ? id.Text() : "";
    }

    private static void _ResPurchasShopGoods(bool toMail, ShopGoods goods)
    {
        // Taken, so that a store purchase without grants of its own cannot apply these totals again.
        var grants = _grants;
        // The local copy must be taken before this reset, since the rest of the method works from
        // it.
        _grants = new();

        Me.ShopDataContainer.UpdateShopGoods(goods);
        // Boxes that went to the mailbox cannot be opened here, so they get a receipt even when
        // the goods open automatically.
        if (goods.IsAutoOpen && !toMail)
            OpenBoxes(goods, grants);
        else
            ShowReceipt(goods, toMail);
        if (_usingRelayShop)
            RelayWindow?.IsSuccessPurchas = true;

        // Logged before Apply, so that GainOverBag is read while these grants have not yet been
        // applied.
        grants.Items?.ForEach(LogGain);
        // Goods that open automatically turn off the item popup, also when they went to the
        // mailbox.
        grants.Apply(XRL_ACTION_PRODUCT_BUY, goods.Index, goodItemPopup: !goods.IsAutoOpen);
        RefreshBadge();

        WorldScreen.QuickSlotBar?.RefreshIconAndStack();
        WorldScreen.IfOpen<WinChatting>()?.RefreshMegaphone();
        // Either shop window may be closed, so each is told only if it is there.
        ShownShop?.ResPurchasShopGoods();
        ShownPopupShop?.ResPurchasShopGoods();
        (WorldScreen.OnTop<BMPopup>() ?? WorldScreen.Popup<BMPopup>())?.BuyBMPopup(goods);
        FieldBoss.RefreshUI();
    }

    /// <summary>
    /// A null, zero or negative gain does not match the pattern and is not logged.
    /// </summary>
    private static void LogGain(ItemData record)
    {
        if (record.GainOverBag() is > 0 and var gain)
            XRLLog.Item(Design.GetData_Item(record.ZParamID), XRL_ACTION_PRODUCT_BUY, gain);
    }

    private static void OpenBoxes(ShopGoods goods, Grants grants)
    {
        // Copied to locals because the callbacks below run later, when another purchase may have
        // changed _groupIndex. The charge drops its fraction: a price of 990 at a rate of 250
        // gives 990 * 250 / 100 / 100 = 24.75, so 24.
        var (group, charge) = (_groupIndex, DeliveryCharge(goods, _groupIndex));
        Items.OpenRandomUI(
            Items.StartGradeOf(goods.GoodsInfo.Param),
            grants.Shown ?? [],
            grants.Items,
            againButton => againButton.SetActive(!IsExpire(goods) && SaleRules.Covers(goods, charge)),
            (confirm, cancel) =>
            {
                // The question reuses the charge worked out above. Cancel is bound both to the
                // button and to the escape touch, so either way out has the same effect.
                var box = ShopLook.AskToBuy(new(goods), charge, confirm);
                box?.setButtonInfo(MessageBox.ButtonType._2, cancel);
                box?.SetCallbackTouchEscape(cancel);
            },
            () => ReqPurchasShopGoods(goods, group),
            isShop: true
        );
    }

    /// <summary>
    /// Gives the thanks alone for goods received directly, and adds a highlighted reason on a
    /// second line for goods that were mailed. A package box is the exception: its own text
    /// replaces both.
    /// </summary>
    private static string ReceiptText(CostSet bought, bool toMail)
    {
        var thanks = T_MB_MESSAGE_GET_ITEM_IN_MAIL.Text();
        if (!toMail)
            return thanks;

        // The parameter is looked up as an item id whatever the kind is, so the item means
        // something only once the kind has been checked.
        var (kind, item) = ((CostType)bought.Type, Design.GetData_Item(bought.Param));
        if (kind == CostType.CT_Item && item?.Middle == IC_Middle_PackageBox)
            return T_WINDOW_RELIC_GET_ITEM.Text();

        string reason;
        // Anything but these five kinds is told as a full currency. For the five, a parameter
        // without an item row falls back to the general text, and the rest get their reason from
        // CheckBoxOpenDataInShop.
        if (
            kind
            is not (
                CostType.CT_Item
                or CostType.CT_Ride
                or CostType.CT_Wing
                or CostType.CT_Costume
                or CostType.CT_Fairy
            )
        )
            reason = T_SHOP_PURCHASED_GOODS_TO_MAIL_COST.Text();
        else if (item is null)
            reason = T_SHOP_PURCHASED_GOODS_TO_MAIL.Text();
        else
            CheckBoxOpenDataInShop(item, out reason);
        return $"{thanks}\n{Formats.Alert(reason)}";
    }

    private static void ShowReceipt(ShopGoods goods, bool toMail)
    {
        var box = Prompts.Show<MessageBoxShopPurchaseComplete>(
            eMessageBox.ShopPurchaseComplete,
            T_WINDOW_AUCTION_BUY_TITLE,
            "",
            buttonCount: 1
        );
        box?.ShowFX(Constants.FX_UI_Charged_Contents);
        box?.SetupShopGoods(new(goods));
        box?.setDesc(ReceiptText(goods.GoodsInfo, toMail));
        // Closes the box screen that a repeat purchase may have left open. It runs even when no
        // receipt box could be made.
        Items.CloseRandomUI();
        box?.setButtonInfo(
            MessageBox.ButtonType._1,
            () =>
            {
                // The offer check needs an item that the player now holds and did not buy through
                // the store; mailed goods, other kinds and unknown items skip it.
                if (
                    !toMail
                    && !IsInApp(goods)
                    && goods.GoodsInfo.Type == (int)CostType.CT_Item
                    && Design.GetData_Item(goods.GoodsInfo.Param) is { } item
                )
                    BMPopupManager.Instance?.CheckBMPopup(BMActiveType.BM_ItemGet, new List<Data_Item> { item });
                // Runs on every confirmation, whether or not the offer check applied.
                OneShot.Run(ref Events.EventPurchaseGoodsCumulateCallback);
            }
        );
    }
}
