namespace ZV.UI;

public class WigTargetInfo : Behaviour
{
    public void SetTarget(UnitRef mainHero, UnitRef? target) => NotBuilt.Call();
}
