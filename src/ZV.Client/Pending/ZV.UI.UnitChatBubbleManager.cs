/*
 * Switches unit chat bubbles as a group, by paired calls or by a flag.
 */
namespace ZV.UI;

public class UnitChatBubbleManager : Behaviour
{
    public void ShowAll() => NotBuilt.Call();

    public void HideAll() => NotBuilt.Call();

    public void SetVisibleAllBubble(bool visible) => NotBuilt.Call();
}
