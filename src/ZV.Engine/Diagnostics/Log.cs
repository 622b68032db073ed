namespace ZV.Engine;

/// <summary>The engine's log. Any thread may write to it.</summary>
public static class Log
{
    private static readonly Lock _lock = new();

    /// <summary>Raised on the writing thread, one line at a time.</summary>
    public static event Action<LogEntry>? Written;

    /// <summary>Lines of at least this severity also go to the console; null keeps it quiet.</summary>
    public static LogSeverity? ConsoleLevel { get; set; } = LogSeverity.Info;

    public static void Info(string message) => Write(new(LogSeverity.Info, message));

    public static void Warning(string message) => Write(new(LogSeverity.Warning, message));

    public static void Error(string message) => Write(new(LogSeverity.Error, message));

    public static void Exception(Exception error, EngineObject? source = null) =>
        Write(new(LogSeverity.Error, source is null ? error.Message : $"{source}: {error.Message}", error));

    private static void Write(LogEntry entry)
    {
        lock (_lock)
        {
            if (entry.Severity >= ConsoleLevel)
                (entry.Severity == LogSeverity.Info ? Console.Out : Console.Error).WriteLine(entry.ToString());
            Written?.Invoke(entry);
        }
    }
}
