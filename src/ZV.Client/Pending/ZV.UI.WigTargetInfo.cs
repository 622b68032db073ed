/*
 * Forwards target changes and buff refreshes to NotBuilt; a null target is accepted.
 */
namespace ZV.UI;

public class WigTargetInfo : Widget
{
    public void SetTarget(UnitRef mainHero, UnitRef? target) => NotBuilt.Call();

    public void RefreshBuff() => NotBuilt.Call();
}
