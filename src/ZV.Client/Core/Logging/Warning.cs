/*
 * Passes failed conditions to Log.Warning with a yellow marker while Main.EnableDeviceLog is on;
 * it does not look at EnableLog, which Logger's warnings also need.
 */
namespace ZV;

/// <summary>Logs a warning when a condition does not hold.</summary>
public static class Warning
{
    private const string Marker = "<color=yellow>[WARN]</color>";

    public static void check(bool condition, string format = Assert.NoMessage, params object?[] args)
    {
        if (Main.EnableDeviceLog && !condition)
            Log.Warning(LogLine.FailedCheck(Marker, null, format, args));
    }

    public static void check(bool condition, Color color, string format, params object?[] args)
    {
        if (Main.EnableDeviceLog && !condition)
            Log.Warning(LogLine.FailedCheck(Marker, color, format, args));
    }
}
