namespace ZV.UI;

/// <summary>A heading of the area map's list, which chooses the kind of marker that is shown.</summary>
public sealed class MapNavigator_Filter : Component
{
    public eMapObjectType Kind;

    private Sprite _btnFrame = null!;
    private Label _objectName = null!;

    public void SetSelect(bool select)
    {
        _btnFrame.SpriteName = select ? "tab_active" : "window_07";
        _objectName.Tint = select ? Formats.White : Formats.Unchosen;
    }
}
