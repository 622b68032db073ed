using ZV.Logic;

namespace ZV.UI;

/// <summary>One line of a card's price.</summary>
public sealed class PassiveCardPopupCostSlot : Component
{
    private Picture _iconTexture = null!;
    private Label _nameLabel = null!;
    private Label _valueLabel = null!;

    /// <summary>Fills the two lines of a price in an item and in gold, and says whether the player can pay it.</summary>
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
            _SetCost(row.IconName, Names.Item(itemID), Amount(Holdings.CountOf(itemID), amount, showHasAmount));
    }

    public void SetItemCostSlot(CurrencyType type, int amount, bool showHasAmount)
    {
        Clear();
        if (Enum.IsDefined(type) && CurrencyContainer.GetCostTypeInfo(type) is { } row)
            _SetCost(row.Icon, Names.Currency(type), Amount(Holdings.Of(type), amount, showHasAmount));
    }

    public void Clear() => (_iconTexture.Enabled, _nameLabel.Text, _valueLabel.Text) = (false, "", "");

    private static string Amount(int held, int amount, bool showHeld) =>
        showHeld ? Formats.Held(held, amount, over: " /") : Formats.Cost(amount, held >= amount);

    private void _SetCost(string iconName, string costName, string costValue)
    {
        _iconTexture.Texture = ResourceManager.Instance.GetIcon(iconName);
        (_iconTexture.Enabled, _nameLabel.Text, _valueLabel.Text) = (_iconTexture.Texture != null, costName, costValue);
    }
}
