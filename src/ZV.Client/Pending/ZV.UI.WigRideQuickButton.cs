/*
 * Forwards the ride button's effect and availability updates to NotBuilt; neither takes arguments.
 */
namespace ZV.UI;

public class WigRideQuickButton : Widget
{
    public void ChangeEffect() => NotBuilt.Call();

    public void ChangeEnableRide() => NotBuilt.Call();
}
