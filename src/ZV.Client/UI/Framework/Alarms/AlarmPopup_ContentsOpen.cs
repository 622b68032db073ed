namespace ZV.UI;

/// <summary>Announces a content or skill that has just become available.</summary>
public sealed class AlarmPopup_ContentsOpen : AlarmPopupBase
{
    private const float OpenDuration = 3;

    private Picture _icon = null!;
    private Sprite _iconSprite = null!;
    private Label _title = null!;
    private Label _message = null!;

    /// <param name="icon">An icon's path, or a sprite's bare name.</param>
    public void Show(string icon, string menuName, string contentsName, string openMessage)
    {
        var isPath = icon.Contains('/');
        (_icon.Enabled, _iconSprite.Enabled) = (isPath, !isPath);
        if (isPath)
            _icon.ShowIcon(icon);
        else
            _iconSprite.SpriteName = icon;
        (_title.Text, _message.Text) = ($"{menuName} - {contentsName}", openMessage);
        Hold(OpenDuration);
        PlayEffect("FX_UI_Contents_Open");
    }
}
