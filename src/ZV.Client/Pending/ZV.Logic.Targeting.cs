namespace ZV.Logic;

public static class Targeting
{
    public static void CheckTargetNullByDistance(Unit owner, UnitRef target) => NotBuilt.Call();
}
