namespace ZV.UI;

/// <summary>One line of a cost: an icon, a name and an amount.</summary>
public abstract class CostSlot : Component
{
    private Picture _iconTexture = null!;
    private Label _nameLabel = null!;
    private Label _valueLabel = null!;

    public void SetCost(string? iconName, string costName, string costValue)
    {
        _iconTexture.ShowIcon(iconName);
        (_iconTexture.Enabled, _nameLabel.Text, _valueLabel.Text) = (iconName is not null, costName, costValue);
    }

    public void Clear() => SetCost(null, "", "");
}
