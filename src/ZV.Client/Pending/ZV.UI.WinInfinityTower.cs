/*
 * Forwards a floor button refresh to NotBuilt.
 */
namespace ZV.UI;

public class WinInfinityTower : WindowBase
{
    public void RefreshFloorButton() => NotBuilt.Call();
}
