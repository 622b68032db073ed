namespace ZV.UI;

/// <summary>One line of a craft's cost: an icon, a name and an amount.</summary>
public sealed class CraftCostSlot : Component
{
    private Picture _iconTexture = null!;
    private Label _nameLabel = null!;
    private Label _valueLabel = null!;

    public void SetCost(string iconName, string costName, string costValue)
    {
        if (ResourceManager.Instance.GetIcon(iconName) is { } icon)
            (_iconTexture.Texture, _iconTexture.Enabled) = (icon, true);
        (_nameLabel.Text, _valueLabel.Text) = (costName, costValue);
    }

    public void Clear() => (_iconTexture.Enabled, _nameLabel.Text, _valueLabel.Text) = (false, "", "");
}
