namespace ZV.UI;

/// <summary>A stat row that its screen draws from a list's records.</summary>
public sealed class StatInfoSlot : StatInfo
{
    public void SetLabelColor(Color color) => _nameLabel.Color = _valueLabel.Color = color;

    public void EmptySlot() => _nameLabel.Text = _valueLabel.Text = "";
}
