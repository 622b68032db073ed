/*
 * Result button shown with the callback it needs, which must be non-null.
 */
namespace ZV.UI;

public class WigFieldRaidResultButton : Widget
{
    public void Show(Action callback) => NotBuilt.Call();

    public void Hide() => NotBuilt.Call();
}
