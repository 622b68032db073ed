/*
 * Sets text, delay, buttons and auto-close together.
 */
namespace ZV.UI;

public sealed class MessageBoxGameModeTimer : MessageBox
{
    public void SetInfo(string title, string desc, float dealy, bool showButtons, bool autoClose, Action? callback) =>
        NotBuilt.Call();
}
