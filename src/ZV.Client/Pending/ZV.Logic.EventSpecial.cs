/*
 * Hooks for special events; the request is typed to finish through an optional callback, while the
 * index query answers at once.
 */
namespace ZV.Logic;

public static class EventSpecial
{
    public static void Req_GetEventSpecial(Action? callback) => NotBuilt.Call();

    public static int GetTodayFirstOpenIndex() => NotBuilt.Value<int>();

    public static void OpenSpecialEventWindow() => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();
}
