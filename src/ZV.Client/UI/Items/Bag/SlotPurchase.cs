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

    /// <summary>More cells on a page of the talisman board or of the jewellery box.</summary>
    /// <param name="open">
    /// The cells bought from the start of the page on; negative while an earlier page is unfinished.
    /// </param>
    public static void OfferForBoard(MessageBoxChargeSlotType board, int page, int open, int pageCells, Action<int> buy)
    {
        if (open < 0)
            RefusePage();
        else if (open >= pageCells)
            Prompts.Notice(
                T_WINDOW_TITLE_TALISMAN_EQUIP_INVENTORY_EXTEND_02,
                T_WINDOW_DESC_TALISMAN_EQUIP_INVENTORY_EXTEND_03.Text(page)
            );
        else
            Offer(
                _ID_ContentsCostInfo.CostOpenTalismanEquipSlot,
                T_WINDOW_TITLE_TALISMAN_EQUIP_INVENTORY_EXTEND_01.Text(),
                T_WINDOW_DESC_TALISMAN_EQUIP_INVENTORY_EXTEND_01.Text(),
                open,
                pageCells,
                buy,
                board,
                page
            );
    }

    /// <summary>Tells that the cells of earlier pages must be bought first.</summary>
    public static void RefusePage() =>
        Prompts.Notice(
            T_WINDOW_TITLE_TALISMAN_EQUIP_PAGE_USE_IMPOSSIBLE,
            T_WINDOW_DESC_TALISMAN_EQUIP_PAGE_USE_IMPOSSIBLE
        );

    public static bool IsAtMaximum(CurrencyType size) => Holdings.Of(size) >= MaxOf(size);

    /// <summary>More room in the bag or a warehouse.</summary>
    public static void Offer(
        CurrencyType size,
        _ID_ContentsCostInfo service,
        string title,
        string question,
        Action<int> buy
    ) => Offer(service, title, question, Holdings.Of(size), MaxOf(size), buy);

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

    private static int MaxOf(CurrencyType size) => CurrencyContainer.GetCostTypeInfo(size)?.Max ?? 0;
}
