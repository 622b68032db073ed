/*
 * Guild war hooks; Init and prepare are separate calls, and neither invokes the other here.
 */
namespace ZV.Logic;

public static class GuildWar
{
    public static void Init() => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();

    public static void OpenGuildActiveWindow(UI.WindowBase window) => NotBuilt.Call();

    public static void RefreshUI() => NotBuilt.Call();
}
