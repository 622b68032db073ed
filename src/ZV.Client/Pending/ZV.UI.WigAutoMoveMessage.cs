/*
 * Shows a text while auto-moving and hides it on request.
 */
namespace ZV.UI;

public class WigAutoMoveMessage : Widget
{
    public void Show(string text) => NotBuilt.Call();

    public void Hide() => NotBuilt.Call();
}
