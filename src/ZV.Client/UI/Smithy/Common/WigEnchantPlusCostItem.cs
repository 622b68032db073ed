namespace ZV.UI;

/// <summary>One cost: its icon, its name, and what is held over what is needed.</summary>
public sealed class WigEnchantPlusCostItem : Widget
{
    private ItemSlot _itemSlot = null!;
    private Label _lblName = null!;
    private Label _lblValue = null!;

    public void SetEmpty() => SceneObject.SetActive(false);

    public void SetInfo(int id, string name, string value)
    {
        SceneObject.SetActive(true);
        _itemSlot.SetInfo(id, 0);
        (_lblName.Text, _lblValue.Text) = (name, value);
    }

    /// <summary>Shows gold or a material.</summary>
    public void ShowCost(int id, int need, string shortColor = "f77373", string bullet = "")
    {
        var isGold = id == (int)CurrencyType.Gold;
        var have = isGold ? Holdings.Gold : Holdings.CountOf(id);
        var held = have < need ? $"[{shortColor}]{Formats.Grouped(have)}[-]" : Formats.Grouped(have);
        if (id == 0)
            SetEmpty();
        else
            SetInfo(id, bullet + (isGold ? T_COMMON_GOLD.Text() : Names.Item(id)), $"{held}\n/{Formats.Grouped(need)}");
    }
}
