/*
 * Keeps three process-wide strings, empty until other code assigns them.
 */
namespace ZV.Wq;

public static class WqPluginManager
{
    public static string PlatformId = "";

    public static string TimeStamp = "";

    public static string Sign = "";
}
