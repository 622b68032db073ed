namespace ZV.Logic;

public static class Targeting
{
    public static void CheckTargetNullByDistance(Unit owner, UnitRef target) => NotBuilt.Call();

    public static void Update(float elapsed_time) => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();
}
