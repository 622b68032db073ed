/*
 * Duel hooks alongside one public static flag.
 */
namespace ZV.Logic;

public static class DuelPVP
{
    /// <summary>
    /// Starts false and is writable from anywhere; IsDuel() gets its answer from NotBuilt.Value.
    /// </summary>
    public static bool _isDuel;

    public static void Update(float elapsed_time) => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();

    public static bool IsDuel() => NotBuilt.Value<bool>();

    public static void ReqHeroDuelInvite(long heroIdx) => NotBuilt.Call();
}
