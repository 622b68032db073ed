namespace ZV.UI;

/// <summary>What the item windows and popups ask and tell the player alike.</summary>
internal static class ItemPrompts
{
    /// <summary>What the quick slots use next: the smallest stack of each kind. It leads the potions' tab.</summary>
    public static List<Item> PocketedOn(BagTab tab) =>
        tab == BagTab.Potion
            ?
            [
                .. Holdings
                    .QuickSlots.Distinct()
                    .Select(id => Holdings.Bag.GetAllItemByZParam(id).MinBy(stack => stack.ItemStack))
                    .OfType<Item>(),
            ]
            : [];

    public static void AnnounceSale(int gold)
    {
        var text = T_WINDOW_BAG_MESSAGE_SELL_SUCCESS.Text();
        var box = Prompts.Show<MessageBoxUseCost>(eMessageBox.UseCost, T_COMMON_NOTICE, text, buttonCount: 1);
        box?.init(CurrencyType.Gold, gold, text);
        box?.ShowFX(Constants.FX_UI_Antiquity_Open);
    }

    /// <summary>Tells the player all that is short, gold and materials. True when nothing is.</summary>
    public static bool CheckCosts(bool enoughGold, bool enoughMaterial) =>
        CheckGold(enoughGold) & CheckMaterial(enoughMaterial);

    public static bool CheckGold(bool enough)
    {
        if (!enough)
            Prompts.Tell(T_SYSTEM_MESSAGE_NOT_ENOUGH_GOLD);
        return enough;
    }

    public static bool CheckMaterial(bool enough)
    {
        if (!enough)
            Prompts.Tell(T_SYSTEM_MESSAGE_NOT_ENOUGH_MATERIAL);
        return enough;
    }

    public static MessageBoxUseCost? AskToSell(
        _ID_TextTable title,
        int price,
        string question,
        Action sell,
        string subText = ""
    )
    {
        var box = Prompts.Show<MessageBoxUseCost>(eMessageBox.UseCost, title, question);
        box?.init(CurrencyType.Gold, price, question, false, subText);
        box?.SetButtons(sell);
        return box;
    }

    /// <summary>Opens the amount selector for an item; the caller may give it other texts.</summary>
    public static WinAmountSelector? AskAmount(Item item, int max, Action<int>? chosen = null)
    {
        var title = T_WINDOW_AMOUNT_SELECTOR_LABEL_AMOUNT.Text();
        var selector = WorldScreen.Open<WinAmountSelector>();
        selector?.SetTitle(title, "", "", title);
        selector?.SetMaxValue(max);
        selector?.SetItemInfo(item);
        selector?.SetCallbackTouchOK(chosen);
        return selector;
    }
}
