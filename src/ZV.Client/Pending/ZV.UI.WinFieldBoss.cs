/*
 * Forwards refreshes to NotBuilt and holds a static tab callback that takes no arguments.
 */
namespace ZV.UI;

public class WinFieldBoss : WindowBase
{
    public static Action? ChangedTabCallback;

    public void Refresh() => NotBuilt.Call();
}
