/*
 * Sends messages to the engine's log. The public methods choose a switch, a sink and a colour and
 * pass them to Write, which adds the time and the call stack. Errors depend on _error_log_enable,
 * while warnings, info and debug need both of Main's log switches. The methods profilerLog and
 * ToScreen go straight to Log.Info, past the switches.
 */
namespace ZV;

/// <summary>
/// Writes to the engine's log with the time and the call stack. As a component, it measures the frame rate.
/// </summary>
public sealed partial class Logger : Behaviour
{
    private static readonly Dictionary<Line, ScreenLog> _dic_screen_log = [];
    /// <summary>
    /// Volatile, so that a change made on one thread is seen by others that log.
    /// </summary>
    private static volatile bool _error_log_enable = true;

    /// <summary>The slots of the screen log.</summary>
    public enum Line
    {
        _1,
        _2,
        _3,
        _4,
        _5,
        _6,
        _7,
        _8,
        _9,
        Max,
    }

    public static string ServerIP { get; private set; } = "";

    /// <summary>
    /// Both switches start as false, so warnings and info are dropped until Main.OnCreate or other
    /// code sets them.
    /// </summary>
    private static bool IsVerbose => Main.EnableLog && Main.EnableDeviceLog;

    public static void error(string format, params object?[] args) =>
        Write(_error_log_enable, Log.Error, null, format, args);

    public static void error(Color color, string format, params object?[] args) =>
        Write(_error_log_enable, Log.Error, color, format, args);

    public static void warn(string format, params object?[] args) => Write(IsVerbose, Log.Warning, null, format, args);

    public static void warn(Color color, string format, params object?[] args) =>
        Write(IsVerbose, Log.Warning, color, format, args);

    public static void info(string format, params object?[] args) => Write(IsVerbose, Log.Info, null, format, args);

    public static void info(Color color, string format, params object?[] args) =>
        Write(IsVerbose, Log.Info, color, format, args);

    public static void debug(string format, params object?[] args) => info(format, args);

    public static void debug(Color color, string format, params object?[] args) => info(color, format, args);

    /// <summary>The bare message, whatever the switches say.</summary>
    public static void profilerLog(string format, params object?[] args) => Log.Info(LogLine.Format(format, args));

    public static void ToScreen(Line line, string log, EngineObject? obj = null)
    {
        // A slot's first write gives a Count of 1 and the next 2, while the text is replaced.
        _dic_screen_log[line] = new ScreenLog((_dic_screen_log.GetValueOrDefault(line)?.Count ?? 0) + 1, log);
        Log.Info(obj == null ? $"[Screen] {line} : {log}" : $"[Screen] {line} : {log} - obj_name = {obj.Name}");
    }

    public static void SetErrorLogEnable(bool is_enable) => _error_log_enable = is_enable;

    public static void setServerIP(string ip) => ServerIP = ip;

    private static void Write(bool enabled, Action<string> sink, Color? color, string format, object?[] args)
    {
        // With the switch off nothing is formatted and no stack is walked, so a dropped line costs
        // little more than its arguments.
        if (enabled)
            sink(
                LogLine.WithStack(
                    $"{LogLine.Stamp("HH:mm:ss.ff")} {LogLine.Colored(color, LogLine.Format(format, args))}"
                )
            );
    }

    /// <summary>A slot's latest text, and how often it was written.</summary>
    public sealed record ScreenLog(int Count, string Log);
}
