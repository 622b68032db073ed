namespace ZV.UI;

/// <summary>A question with a price in gold.</summary>
public sealed class MessageBoxAskRideUpgrade : MessageBox
{
    private Label labelRequireGold = null!;

    public void SetRequireGold(int gold) => labelRequireGold.Text = Formats.Grouped(gold);
}
