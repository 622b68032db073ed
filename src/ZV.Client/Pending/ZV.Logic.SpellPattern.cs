/*
 * Provides static spell pattern calls; the data request reports back through a nullable callback.
 */
namespace ZV.Logic;

public static class SpellPattern
{
    public static void ReqGetSpellPatternData(Action? callback) => NotBuilt.Call();

    public static void IncreaseStat() => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();
}
