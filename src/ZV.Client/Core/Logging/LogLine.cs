/*
 * Builds the text that Logger, Assert and Warning hand to the engine's log.
 */
using System.Diagnostics;
using System.Globalization;

namespace ZV;

/// <summary>The pieces of a log line. Nothing here throws or shares state, so any thread may log.</summary>
internal static class LogLine
{
    public static string Format(string format, object?[]? args)
    {
        try
        {
            return string.Format(format, args ?? [null]);
        }
        catch (FormatException)
        {
            // Text that does not fit its arguments is still logged: "{0} of {1}" with only 5 gives
            // "{0} of {1} [5]".
            return args is null or [] ? format : $"{format} [{string.Join(", ", args)}]";
        }
    }

    public static string Colored(Color? color, string message) =>
        color is { } value ? $"<color=#{Utility.colorToHex(value)}>{message}</color>" : message;

    public static string Stamp(string pattern) => $"[{DateTime.Now.ToString(pattern, CultureInfo.InvariantCulture)}]";

    /// <summary>
    /// Skips this method and its direct caller, Write or FailedCheck, so that the trace begins
    /// nearer to the code that logged.
    /// </summary>
    public static string WithStack(string text) =>
        string.Join(Environment.NewLine, text, "Callstack:", new StackTrace(skipFrames: 2, fNeedFileInfo: true));

    public static string FailedCheck(string marker, Color? color, string format, object?[] args) =>
        WithStack($"{Stamp("HH:mm:ss")} {marker} <color=blue>></color> {Colored(color, Format(format, args))}");
}
