namespace ZV.UI;

/// <summary>Small rules and ways that the item windows and popups share.</summary>
internal static class ItemScreens
{
    public static WinBag? BagWindow => WorldScreen.Window<WinBag>();

    /// <summary>Whether the current map's rules forbid the item.</summary>
    public static bool IsBarredHere(this Item item) =>
        ModeType == GameMode.Type.OutLawField
            ? Design.GetData_ItemMapFactionInfo(item.Data.ItemMapFaction) is { MT_OutLawField: 0 }
            : item.Data.ItemMapFaction == (int)ZParamData_Ziv.ItemMapFactionType.IMFT_OutLaw;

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

    public static bool SuitsHero(this Item item) => ItemHelper.IsEnableEquip(item.ZParamID, Me.CurrentHeroID);

    public static bool IsBox(this Item item) => item.MiddleCategory is IC_Middle_PackageBox or IC_Middle_RandomizeBox;

    /// <summary>How much battle power the item has over what is worn of its kind.</summary>
    public static int GainOverWorn(this Item item) =>
        ItemHelper.GetBattlePowerByItem(item)
        - ItemHelper.GetBattlePowerByItem(
            Holdings.Bag.refEquipItemList.Find(worn =>
                worn.MiddleCategory == item.MiddleCategory && worn.SubCategory == item.SubCategory
            )
        );

    /// <summary>Tells the player what is short. True when nothing is.</summary>
    public static bool CheckCosts(bool enoughGold, bool enoughMaterial)
    {
        if (!enoughGold)
            Prompts.Tell(T_SYSTEM_MESSAGE_NOT_ENOUGH_GOLD);
        if (!enoughMaterial)
            Prompts.Tell(T_SYSTEM_MESSAGE_NOT_ENOUGH_MATERIAL);
        return enoughGold && enoughMaterial;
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
