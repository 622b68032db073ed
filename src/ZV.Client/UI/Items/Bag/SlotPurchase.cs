namespace ZV.UI;

/// <summary>The questions that lead to buying more room in the bag, a warehouse or on a board.</summary>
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

    /// <summary>More room in the bag or a warehouse.</summary>
    public static void Offer(
        CurrencyType size,
        _ID_ContentsCostInfo service,
        string title,
        string question,
        Action<int> buy
    ) => Offer(service, title, question, Holdings.Of(size), MaximumOf(size), buy);

    /// <summary>More room, priced by the step, or on a board's page by the place of each slot.</summary>
    /// <param name="buy">Takes the chosen number of steps, which are single slots on a board.</param>
    public static void Offer(
        _ID_ContentsCostInfo service,
        string title,
        string question,
        int current,
        int max,
        Action<int> buy,
        MessageBoxChargeSlotType kind = MessageBoxChargeSlotType.Normal,
        int page = 1
    )
    {
        if (
            Design.GetData_ContentsCostInfo(service) is not { } row
            || ServicePrices.Of(service) is not { } step
            || Prompts.Show<MessageBoxChargeSlot>(eMessageBox.ChargeSlot, title, question) is not { } box
        )
            return;

        var byStep = kind == MessageBoxChargeSlotType.Normal;
        box.Init(
            question,
            T_WINDOW_BAG_SLOT_CHARGE_INFO.Text(max),
            current,
            row.GoodsAmount,
            T_WINDOW_BAG_SLOT_CHARGE_CHANGE_TEXT.Text(),
            max,
            step.Currency,
            byStep ? step.Money : 0,
            page,
            kind
        );
        box.SetButtons(() =>
            Logic.Shop.Pay(
                byStep ? step.Times(box.GetCount()) : new(step.Currency, box.GetTotalCost()),
                () => buy(box.GetCount())
            )
        );
    }

    private static int MaximumOf(CurrencyType size) => CurrencyContainer.GetCostTypeInfo(size)?.Max ?? 0;
}
