/*
 * Exposes one close operation for the tooltip.
 */
namespace ZV.UI;

public class InfoTooltip : Behaviour
{
    public void CloseDisconnected() => NotBuilt.Call();
}
