/*
 * Forwards popup text and its position to NotBuilt.
 */
namespace ZV.UI;

public class WigWingInfoPopup : Widget
{
    public void ShowPopup(string text, Vector3 pos) => NotBuilt.Call();
}
