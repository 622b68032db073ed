namespace ZV.UI;

/// <summary>Announces a new costume, mount, pair of wings or fairy.</summary>
public sealed class AlarmPopup_Contents : AlarmPopupBase
{
    private Label _title = null!;
    private Picture _icon = null!;
    private Label _message = null!;

    public void Show(string name, string iconName, string helpMsg)
    {
        (_title.Text, _message.Text) = (name, helpMsg);
        _icon.ShowIcon(iconName);
        Hold();
        PlayEffect(ResultFx);
    }
}
