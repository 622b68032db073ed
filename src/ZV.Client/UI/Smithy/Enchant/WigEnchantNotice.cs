namespace ZV.UI;

/// <summary>Says why an item cannot be enchanted further.</summary>
public sealed class WigEnchantNotice : Widget
{
    private Label _lblNotice = null!;

    public void Show(bool show) => this.SetShown(show);

    public void SetData(string notice) => _lblNotice.Text = notice;
}
