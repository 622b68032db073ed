/*
 * Show writes the news and then has the popup held for OpenDuration.
 */
namespace ZV.UI;

/// <summary>News of a guild war.</summary>
public sealed class AlertPopup_GuildWar : AlertPopup
{
    public const float OpenDuration = 8;

    private Label _alertInfo = null!;

    public void Show(string text)
    {
        _alertInfo.Text = text;
        Hold(OpenDuration);
    }
}
