/*
 * Static targeting calls around one shared callback slot, which the methods here do not invoke
 * themselves.
 */
namespace ZV.Logic;

public static class Targeting
{
    public static void CheckTargetNullByDistance(Unit owner, UnitRef target) => NotBuilt.Call();

    public static void Update(float elapsed_time) => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();

    /// <summary>
    /// Null until assigned, and a plain assignment drops earlier handlers.
    /// </summary>
    public static Action? TargetedCallback { get; set; }

    public static bool IsTargetNullDelay() => NotBuilt.Value<bool>();

    public static void SetMenualTarget(UnitRef hero, UnitRef target) => NotBuilt.Call();
}
