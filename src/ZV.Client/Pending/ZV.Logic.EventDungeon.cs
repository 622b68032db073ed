/*
 * Event dungeon hooks; ReqExit takes no callback, so its caller gets no completion signal.
 */
namespace ZV.Logic;

public static class EventDungeon
{
    public static void RefreshEventDungeonUI() => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();

    public static void ReqExit() => NotBuilt.Call();

    public static bool IsExistsOpenEventDungeon() => NotBuilt.Value<bool>();
}
