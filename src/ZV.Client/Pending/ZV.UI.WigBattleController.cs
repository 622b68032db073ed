namespace ZV.UI;

public class WigBattleController : Behaviour
{
    public void SetTargetLock(UnitRef mainHero, UnitRef? target) => NotBuilt.Call();
}
