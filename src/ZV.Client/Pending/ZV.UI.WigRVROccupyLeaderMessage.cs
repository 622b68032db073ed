/*
 * Forwards one leader message string to NotBuilt for display.
 */
namespace ZV.UI;

public class WigRVROccupyLeaderMessage : Widget
{
    public void ShowMsg(string msg) => NotBuilt.Call();
}
