/*
 * Hall of Hero ranking request and level bonus hooks, without state.
 */
namespace ZV.Logic;

public static class HallOfHero
{
    public static void ReqHollOfHeros(Action<Shared.HollOfHerosData>? callback) => NotBuilt.Call();

    /// <summary>
    /// The old level comes before the new one: going from 3 to 5 passes 3, then 5.
    /// </summary>
    public static void ApplyHallOfHeroBonusStat(UnitRef owner, int prevLevel, int level, bool born) => NotBuilt.Call();

    public static bool IsHallOfHeroBonusApplied(int level) => NotBuilt.Value<bool>();

    public static void prepare() => NotBuilt.Call();
}
