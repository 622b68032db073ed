/*
 * Puts a picture and a line of text on the alarm popup, then calls Hold on it.
 */
namespace ZV.UI;

/// <summary>News of a top-ranked hero.</summary>
public sealed class AlarmPopup_RankerMessage : AlarmPopupBase
{
    private Picture _banner = null!;
    private Label _alertInfo = null!;

    public void Show(string textureName, string message)
    {
        _banner.ShowArt(textureName);
        _alertInfo.Text = message;
        Hold();
    }
}
