namespace ZV.Engine;

/// <summary>How serious a log line is.</summary>
public enum LogSeverity
{
    Info,
    Warning,
    Error,
}

/// <summary>One line of the log, with the exception behind it if there is one.</summary>
public readonly record struct LogEntry(LogSeverity Severity, string Message, Exception? Exception = null)
{
    public override string ToString() => Exception is null ? Message : $"{Message}\n{Exception}";
}
