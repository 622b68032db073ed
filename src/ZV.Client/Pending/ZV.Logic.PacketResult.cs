/*
 * Accepts a result of any type; the callback defaults to null.
 */
namespace ZV.Logic;

public static class PacketResult
{
    public static void ShowErrorResult(object result, Action? callback = null) => NotBuilt.Call();
}
