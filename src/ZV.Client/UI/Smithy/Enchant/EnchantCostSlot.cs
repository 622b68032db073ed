namespace ZV.UI;

/// <summary>One line of an enchant's cost: gold or a stone.</summary>
public sealed class EnchantCostSlot : Component
{
    private Picture _iconTexture = null!;
    private Sprite _slotSprite = null!;
    private Label _nameLabel = null!;
    private Label _amountLabel = null!;

    public void EmptySlot() =>
        (_iconTexture.Enabled, _slotSprite.SpriteName, _nameLabel.Text, _amountLabel.Text) = (false, "slot_bg", "", "");

    public void SetGoldInfo(int haveGold, int needGold) =>
        Show(
            ItemHelper.GetCurrencyOrItemIcon((int)CurrencyType.Gold),
            T_COMMON_GOLD.Text(),
            Formats.Cost(needGold, haveGold >= needGold)
        );

    public void SetStoneInfo(string itemName, string iconName, int haveAmount, int needAmount) =>
        Show(ResourceManager.Instance.GetIcon(iconName), itemName, Formats.Held(haveAmount, needAmount, over: " / "));

    private void Show(Texture? icon, string name, string amount) =>
        (_iconTexture.Texture, _iconTexture.Enabled, _nameLabel.Text, _amountLabel.Text) = (icon, true, name, amount);
}
