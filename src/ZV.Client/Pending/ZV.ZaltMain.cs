/*
 * Exposes startup, player information that may be null, and the application id.
 */
namespace ZV;

public static class ZaltMain
{
    public static void startup() => NotBuilt.Call();

    public static ZaltPlayerInfo? PlayerInfo => NotBuilt.Value<ZaltPlayerInfo?>();

    public static string AppID => NotBuilt.Value<string>();
}
