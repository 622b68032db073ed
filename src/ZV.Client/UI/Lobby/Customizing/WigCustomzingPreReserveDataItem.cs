namespace ZV.UI;

/// <summary>A row of the reserved look's summary.</summary>
public sealed class WigCustomzingPreReserveDataItem : Widget
{
    private Label _lblTitle = null!;
    private Label _lblValue = null!;

    public void SetData(string title, string value) => (_lblTitle.Text, _lblValue.Text) = (title, value);
}
