/*
 * Gives the window classes a shared base with Open and a widget search that may return null.
 */
namespace ZV.UI;

public class WindowBase : Behaviour
{
    public void Open(WinID returnWinID, bool recvEscape, int escapeGroupIndex, bool useEmptyEscape) => NotBuilt.Call();

    public T? FindWidgetInChildren<T>()
        where T : Widget => NotBuilt.Value<T?>();
}
