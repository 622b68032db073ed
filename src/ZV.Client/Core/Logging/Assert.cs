namespace ZV;

/// <summary>Logs an error when a condition does not hold, whatever the log switches say. It never throws.</summary>
public static class Assert
{
    internal const string NoMessage = "assert !!";

    private const string Marker = "<color=red>[ASSERT]</color>";

    public static void check(bool condition, string format = NoMessage, params object?[] args)
    {
        if (!condition)
            Log.Error(LogLine.FailedCheck(Marker, null, format, args));
    }

    public static void check(bool condition, Color color, string format, params object?[] args)
    {
        if (!condition)
            Log.Error(LogLine.FailedCheck(Marker, color, format, args));
    }
}
