namespace ZV.UI;

/// <summary>The questions that lead to buying more room in the bag or a warehouse.</summary>
internal static class SlotPurchase
{
    public static void OfferForBag(Action closePopups, Action<int> buy)
    {
        if (IsAtMaximum(CurrencyType.InventorySize))
        {
            Prompts.Notice(T_SYSTEM_POPUP_INVENTORY_SLOT_MAX_TITLE, T_SYSTEM_POPUP_INVENTORY_SLOT_MAX_DESC);
            return;
        }

        closePopups();
        Offer(
            CurrencyType.InventorySize,
            _ID_ContentsCostInfo.CostOpenInvenSlot,
            T_WINDOW_BAG_SLOT_CHARGE.Text(),
            T_WINDOW_BAG_SLOT_CHARGE_QUESTION.Text(),
            buy
        );
    }

    public static bool IsAtMaximum(CurrencyType size) => Holdings.Of(size) >= MaximumOf(size);

    public static void Offer(
        CurrencyType size,
        _ID_ContentsCostInfo price,
        string title,
        string question,
        Action<int> buy
    )
    {
        if (
            Design.GetData_ContentsCostInfo(price) is not { } row
            || ServicePrices.Of(price) is not { } stepPrice
            || Prompts.Show<MessageBoxChargeSlot>(eMessageBox.ChargeSlot, title, question) is not { } box
        )
            return;

        var max = MaximumOf(size);
        box.Init(
            question,
            T_WINDOW_BAG_SLOT_CHARGE_INFO.Text(max),
            Holdings.Of(size),
            row.GoodsAmount,
            T_WINDOW_BAG_SLOT_CHARGE_CHANGE_TEXT.Text(),
            max,
            stepPrice.Currency,
            stepPrice.Money,
            MessageBoxChargeSlotType.Normal
        );
        box.setButtonInfo(MessageBox.ButtonType._2, T_COMMON_CANCEL);
        box.setButtonInfo(
            MessageBox.ButtonType._1,
            T_COMMON_CONFIRM,
            () =>
            {
                if (stepPrice.Times(box.GetCount()).IsAffordable)
                    buy(box.GetCount());
                else
                    Logic.Shop.OfferDiamonds();
            }
        );
    }

    private static int MaximumOf(CurrencyType size) => CurrencyContainer.GetCostTypeInfo(size)?.Max ?? 0;
}
