/*
 * Shows a disconnect count and wait time, and hides them again.
 */
namespace ZV.UI;

public class WigDeathmatchDisconnect : Widget
{
    public void Show(int disconnectCount, int waitTime) => NotBuilt.Call();

    public void Hide() => NotBuilt.Call();
}
