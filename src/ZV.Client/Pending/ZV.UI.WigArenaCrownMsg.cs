/*
 * Shows an arena crown message for a duration the caller supplies.
 */
namespace ZV.UI;

public class WigArenaCrownMsg : Widget
{
    public void ShowMsg(string msg, float duration) => NotBuilt.Call();
}
