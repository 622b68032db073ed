/*
 * Forwards show and hide to NotBuilt; the click callback is static and nullable.
 */
namespace ZV.UI;

public class WigRVROccupyRoleSelectButton : Widget
{
    public static Action? ButtonCallback;

    public void Show() => NotBuilt.Call();

    public void Hide() => NotBuilt.Call();
}
