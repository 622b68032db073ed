/*
 * Process-wide, writable network settings that start empty rather than null.
 */
namespace ZV.Network;

public static class Setting
{
    public static string PublicIP = "";
    public static string[] WhiteIPList = [];
}
