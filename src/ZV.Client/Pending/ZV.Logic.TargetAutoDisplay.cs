/*
 * Static target display calls: setup, per-frame update, clearing and target changes.
 */
namespace ZV.Logic;

public static class TargetAutoDisplay
{
    public static void Update(float elapsed_time) => NotBuilt.Call();

    public static void Init() => NotBuilt.Call();

    public static void Clear() => NotBuilt.Call();

    /// <summary>
    /// Null is accepted, meaning no target.
    /// </summary>
    public static void OnTargetChanged(UnitRef? target) => NotBuilt.Call();
}
