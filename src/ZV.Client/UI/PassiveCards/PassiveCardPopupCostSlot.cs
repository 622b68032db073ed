namespace ZV.UI;

/// <summary>One line of a card's price.</summary>
public sealed class PassiveCardPopupCostSlot : CostSlot
{
    /// <summary>
    /// Fills the two lines of a price in an item and in gold, and says whether the player can pay it.
    /// </summary>
    public static bool ShowPrice(List<PassiveCardPopupCostSlot> lines, Price price)
    {
        var (itemID, count) = price.Materials.FirstOrDefault();
        lines[0].SetItemCostSlot(itemID, count, showHasAmount: true);
        lines[1].SetItemCostSlot(price.Currency, price.Money, showHasAmount: false);
        return price.IsAffordable;
    }

    public void SetItemCostSlot(int itemID, int amount, bool showHasAmount)
    {
        Clear();
        if (Design.GetData_Item(itemID) is { } row)
            SetCost(row.IconName, Names.Item(itemID), Amount(Holdings.CountOf(itemID), amount, showHasAmount));
    }

    public void SetItemCostSlot(CurrencyType type, int amount, bool showHasAmount)
    {
        Clear();
        if (Enum.IsDefined(type) && CurrencyContainer.GetCostTypeInfo(type) is { } row)
            SetCost(row.Icon, Names.Currency(type), Amount(Holdings.Of(type), amount, showHasAmount));
    }

    private static string Amount(int held, int amount, bool showHeld) =>
        showHeld ? Formats.Held(held, amount, over: " /") : Formats.Cost(amount, held >= amount);
}
