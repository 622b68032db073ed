/*
 * Opens message boxes and tracks which one is on top. Show returns null as a possible result, so
 * callers must check before attaching callbacks.
 */
namespace ZV.UI;

public class MessageBoxManager : SingletonMB<MessageBoxManager>
{
    public MessageBox? GetTop() => NotBuilt.Value<MessageBox?>();

    public bool OnTouchBackButton() => NotBuilt.Value<bool>();

    public void Destroy() => NotBuilt.Call();

    public MessageBox? Show(
        string title,
        string desc,
        eMessageBox type,
        string soundName,
        int buttonCount,
        bool useBackKey,
        int depth
    ) => NotBuilt.Value<MessageBox?>();

    /// <summary>
    /// With title and desc alone, this uses OK, "SndUI_Popup_01", 6, true and 980. Defaults are
    /// compiled into the caller, so changing them requires rebuilding callers.
    /// </summary>
    public MessageBox? Show(
        _ID_TextTable title,
        _ID_TextTable desc,
        eMessageBox type = eMessageBox.OK,
        string soundName = "SndUI_Popup_01",
        int buttonCount = 6,
        bool useBackKey = true,
        int depth = 980
    ) => NotBuilt.Value<MessageBox?>();

    public T? Show<T>(
        eMessageBox type,
        string soundName = "SndUI_Popup_01",
        int buttonCount = 6,
        bool useBackKey = true,
        int depth = 980
    )
        where T : MessageBox => NotBuilt.Value<T?>();

    /// <summary>
    /// Has no defaults, so text given as plain strings needs all seven arguments.
    /// </summary>
    public T? Show<T>(
        string title,
        string desc,
        eMessageBox type,
        string soundName,
        int buttonCount,
        bool useBackKey,
        int depth
    )
        where T : MessageBox => NotBuilt.Value<T?>();

    public void Clear() => NotBuilt.Call();

    public void CloseAndNextBoxOpen() => NotBuilt.Call();
}
