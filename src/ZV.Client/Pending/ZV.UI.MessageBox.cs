/*
 * Forms the base of the message boxes, with buttons, back-key use and close or escape callbacks.
 */
namespace ZV.UI;

public class MessageBox : Behaviour
{
    /// <summary>
    /// A public field: plain assignment drops earlier handlers, while += chains them.
    /// </summary>
    public Action? callbackCloseFinshed;

    public void SetCallbackCloseFinished(Action? callback) => NotBuilt.Call();

    public void SetUseBackKey(bool use) => NotBuilt.Call();

    /// <summary>
    /// The underscores keep the names legal, and _1 and _2 do have the values 1 and 2.
    /// </summary>
    public enum ButtonType
    {
        None,
        _1,
        _2,
    }

    public Action? callbackTouchEscape;

    public void setButtonInfo(ButtonType type, Action? callback) => NotBuilt.Call();

    public void setButtonInfo(ButtonType type, _ID_TextTable label, Action? callback) => NotBuilt.Call();

    public void bringOnTop() => NotBuilt.Call();

    public void ShowFX(string path) => NotBuilt.Call();

    public void SetButtonCount(int count) => NotBuilt.Call();
}
