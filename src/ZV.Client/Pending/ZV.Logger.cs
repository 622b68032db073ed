/*
 * Accepts a format string with its arguments and routes the call to NotBuilt.Call, passing neither
 * along.
 */
namespace ZV;

public static class Logger
{
    public static void error(string format, params object?[] args) => NotBuilt.Call();
}
