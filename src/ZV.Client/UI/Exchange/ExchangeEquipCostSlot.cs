namespace ZV.UI;

/// <summary>
/// One cost of an exchange: what is owned over what is needed. The setters tell whether it is covered.
/// </summary>
public sealed class ExchangeEquipCostSlot : CostSlot
{
    public bool SetItemCostSlot(int itemID, int amount) =>
        Design.GetData_Item(itemID) is { } row
            ? Show(row.IconName, Names.Item(itemID), Holdings.CountOf(itemID), amount)
            : amount == 0;

    public bool SetItemCostSlot(CurrencyType type, int amount)
    {
        var row = CurrencyContainer.GetCostTypeInfo(type);
        return Show(row?.Icon, Names.Currency(type), Holdings.Of(type), amount);
    }

    private bool Show(string? icon, string name, int owned, int amount)
    {
        SetCost(icon, name, Formats.Held(owned, amount, over: "\n/"));
        return owned >= amount;
    }
}
