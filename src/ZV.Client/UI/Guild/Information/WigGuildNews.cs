namespace ZV.UI;

/// <summary>What has happened in the guild lately.</summary>
public sealed class WigGuildNews : Widget
{
    private ScrollView _scrollView = null!;
    private Label _lblNews = null!;

    public void Refresh()
    {
        _lblNews.Text = string.Concat(Me.GuildContainer.GetGuildNewsList());
        _scrollView.ResetPosition();
    }
}
