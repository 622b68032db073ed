namespace ZV.UI;

/// <summary>A popup that explains something. Its steps go by older names.</summary>
public abstract class InfoPopup(UpdateType type = UpdateType.None) : Popup(type)
{
    public bool IsPopupOpen() => IsOpen();

    public void HidePopup() => Close();

    public override bool OnTouchBackButton()
    {
        Close();
        return false;
    }
}
