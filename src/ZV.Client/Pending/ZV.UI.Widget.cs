/*
 * Base for UI widgets that can look up their parent window, which may be null.
 */
namespace ZV.UI;

public class Widget : Behaviour
{
    public WindowBase? GetParentWindow() => NotBuilt.Value<WindowBase?>();
}
