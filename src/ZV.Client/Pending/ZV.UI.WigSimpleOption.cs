/*
 * Forwards opening and closing of the simple option panel to NotBuilt.
 */
namespace ZV.UI;

public class WigSimpleOption : Widget
{
    public void Open() => NotBuilt.Call();

    public void Close() => NotBuilt.Call();
}
