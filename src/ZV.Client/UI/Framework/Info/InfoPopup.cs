namespace ZV.UI;

/// <summary>A popup that explains something, until its button or the back key closes it.</summary>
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
