/*
 * Preparation and exit hooks for elite dungeons, with no state or callback.
 */
namespace ZV.Logic;

public static class EliteDungeon
{
    public static void prepare() => NotBuilt.Call();

    public static void ReqExit() => NotBuilt.Call();
}
