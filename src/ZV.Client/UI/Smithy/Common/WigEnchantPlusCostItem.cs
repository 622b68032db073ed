namespace ZV.UI;

/// <summary>One cost: its icon, its name, and what is held over what is needed.</summary>
public sealed class WigEnchantPlusCostItem : Widget
{
    private ItemSlot _itemSlot = null!;
    private Label _lblName = null!;
    private Label _lblValue = null!;

    public void SetEmpty() => this.SetShown(false);

    public void SetInfo(int id, string name, long have, long need)
    {
        this.SetShown(true);
        _itemSlot.SetInfo(id, 0);
        (_lblName.Text, _lblValue.Text) = (name, Formats.Held(have, need, over: "\n/"));
    }

    /// <summary>Shows gold or a material.</summary>
    public void ShowCost(int id, int need, string bullet = "")
    {
        if (id == 0)
            SetEmpty();
        else if (id == (int)CurrencyType.Gold)
            SetInfo(id, bullet + T_COMMON_GOLD.Text(), Holdings.Gold, need);
        else
            SetInfo(id, bullet + Names.Item(id), Holdings.CountOf(id), need);
    }
}
