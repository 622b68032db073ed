namespace ZV;

// The examples are in English; the units are texts.
public static partial class Utility
{
    private const int DaysPerYear = 365;
    private const int DaysPerMonth = 30;

    /// <summary>"2d 3h", "5m" or "40s".</summary>
    public static string GetRemainTime(double seconds) => GetTimeToString(Duration(seconds));

    /// <summary>"2d", "3h" or "5m".</summary>
    public static string GetRemainTime_Short(double seconds) => GetTimeToString_Short(Duration(seconds));

    /// <summary>"2d 03h", "03h 05m" or "00m 40s".</summary>
    public static string GetRemainTime_Correction(double seconds) => GetTimeToString_Correction(Duration(seconds));

    /// <summary>"2d 3h", "5m" or "40s": the largest unit, and the next one unless it is zero.</summary>
    public static string GetTimeToString(TimeSpan time) =>
        time switch
        {
            { Days: >= 1 } => WithUnits(time.Days, T_COMMON_DAY, time.Hours, T_COMMON_HOUR),
            { Hours: >= 1 } => WithUnits(time.Hours, T_COMMON_HOUR, time.Minutes, T_COMMON_MINUTE),
            { Minutes: >= 1 } => WithUnits(time.Minutes, T_COMMON_MINUTE, time.Seconds, T_COMMON_SECOND),
            _ => WithUnit(time.Seconds, T_COMMON_SECOND),
        };

    /// <summary>"2d", "3h" or "5m": the largest unit only, and at least one minute.</summary>
    public static string GetTimeToString_Short(TimeSpan time) =>
        time switch
        {
            { Days: >= 1 } => WithUnit(time.Days, T_COMMON_DAY),
            { Hours: >= 1 } => WithUnit(time.Hours, T_COMMON_HOUR),
            _ => WithUnit(Math.Max(time.Minutes, 1), T_COMMON_MINUTE),
        };

    /// <summary>
    /// "2d 03h", "03h 05m" or "00m 40s": always two units, padded, so that a countdown keeps its width.
    /// </summary>
    public static string GetTimeToString_Correction(TimeSpan time) =>
        time switch
        {
            { Days: >= 1 } => $"{WithUnit(time.Days, T_COMMON_DAY)} {Padded(time.Hours, T_COMMON_HOUR)}",
            { Hours: >= 1 } => $"{Padded(time.Hours, T_COMMON_HOUR)} {Padded(time.Minutes, T_COMMON_MINUTE)}",
            _ => $"{Padded(time.Minutes, T_COMMON_MINUTE)} {Padded(time.Seconds, T_COMMON_SECOND)}",
        };

    /// <summary>
    /// As <see cref="GetTimeToString"/>, for languages that join the two units by a phrase of their own.
    /// </summary>
    public static string GetRemainTimeToString(TimeSpan time) =>
        time switch
        {
            { Days: >= 1, Hours: >= 1 } => T_FORMAT_REMAIN_TIME_WITH_DAY_HOUR.Text(time.Days, time.Hours),
            { Days: >= 1 } => Formatted(T_FORMAT_REMAIN_TIME_WITH_DAY, time.Days),
            { Hours: >= 1, Minutes: >= 1 } => T_FORMAT_REMAIN_TIME_WITH_HOUR_MINUTE.Text(time.Hours, time.Minutes),
            { Hours: >= 1 } => Formatted(T_FORMAT_REMAIN_TIME_WITH_HOUR, time.Hours),
            { Minutes: >= 1, Seconds: >= 1 } => T_FORMAT_REMAIN_TIME_WITH_MINUTE_SECOND.Text(
                time.Minutes,
                time.Seconds
            ),
            { Minutes: >= 1 } => Formatted(T_FORMAT_REMAIN_TIME_WITH_MINUTE, time.Minutes),
            _ => Formatted(T_FORMAT_REMAIN_TIME_WITH_SECOND, time.Seconds),
        };

    /// <summary>"3h" or, below one hour, "5m". Whole days are dropped.</summary>
    public static string GetHourMinTimeForSec(int seconds, bool oneMinutePlus = false)
    {
        var time = Duration(seconds);
        return time.Hours >= 1 ? WithUnit(time.Hours, T_COMMON_HOUR) : MinutePart(time, oneMinutePlus);
    }

    /// <summary>"27h 5m" or, below one hour, " 5m".</summary>
    public static string GetHourAndMinForSec(int seconds, bool oneMinutePlus = false)
    {
        var time = Duration(seconds);
        var hours = time.TotalHours >= 1 ? WithUnit((int)time.TotalHours, T_COMMON_HOUR) : "";
        return $"{hours} {MinutePart(time, oneMinutePlus)}";
    }

    /// <summary>"01:05.250".</summary>
    public static string GetRecordTimeStringFromMs(int milliseconds) =>
        $"{GetRecordMSTimeStringFromMs(milliseconds)}.{milliseconds % TimeSpan.MillisecondsPerSecond:000}";

    /// <summary>"01:05".</summary>
    public static string GetRecordMSTimeStringFromMs(int milliseconds) =>
        GetRecordTimeStringFromSec(FullSeconds(milliseconds));

    /// <summary>"01m 05s", with the given units.</summary>
    public static string GetMinSecTimeStringFromMs(int milliseconds, string min, string sec)
    {
        var (minutes, seconds) = Math.DivRem(FullSeconds(milliseconds), Constants.MINUTE_TO_SECOND);
        return $"{minutes:00}{min} {seconds:00}{sec}";
    }

    /// <summary>"01:05"; an hour is "60:00".</summary>
    public static string GetRecordTimeStringFromSec(int seconds) =>
        $"{seconds / Constants.MINUTE_TO_SECOND:00}:{seconds % Constants.MINUTE_TO_SECOND:00}";

    /// <summary>"5" for 1:05: the seconds without the minutes.</summary>
    public static string GetRecordTimeStringFromOnlySec(int seconds) => $"{seconds % Constants.MINUTE_TO_SECOND}";

    /// <summary>"03:05:40". Whole days are dropped.</summary>
    public static string GetHourMinSecTimeFromSec(int seconds)
    {
        var time = Duration(seconds);
        return $"{time.Hours:00}:{time.Minutes:00}:{time.Seconds:00}";
    }

    /// <summary>"03:05". Whole days are dropped.</summary>
    public static string GetStringHourMinuteTime(int minutes)
    {
        var time = TimeSpan.FromMinutes(minutes);
        return $"{time.Hours:00}:{time.Minutes:00}";
    }

    /// <summary>"14:05:40".</summary>
    public static string GetTimeStringFromDateTime(DateTime time) =>
        $"{time.Hour:00}:{time.Minute:00}:{time.Second:00}";

    /// <summary>"26.03.09 (14:05)", in local time.</summary>
    public static string FromUnixTimeToDateString(int unixTime)
    {
        var time = DateTime.UnixEpoch.AddSeconds(unixTime).ToLocalTime();
        return $"{time.Year % 100:D2}.{time.Month:D2}.{time.Day:D2} ({time.Hour:D2}:{time.Minute:D2})";
    }

    /// <summary>"14:05" when the day number is today's, otherwise "Day 9, 14:00".</summary>
    public static string GetDateTimeStep2(DateTime time) =>
        time.Day == Time.LocalNow.Day ? GetDateTimeToString(time) : T_FORMAT_HOUR_OF_DAY.Text(time.Day, time.Hour);

    /// <summary>"14:05".</summary>
    public static string GetDateTimeToString(DateTime time) => T_FORMAT_TIME_OF_DAY.Text(time.Hour, time.Minute);

    /// <summary>
    /// "1 yr", "2 mo", "3d", "4h", "5m" or "40s": the largest unit only; empty for a time in the past.
    /// </summary>
    public static string TimeToString(TimeSpan time) =>
        time switch
        {
            { Days: >= DaysPerYear } => Formatted(T_COMMON_YEAR, time.Days / DaysPerYear),
            { Days: > DaysPerMonth } => Formatted(T_COMMON_MONTH, time.Days / DaysPerMonth),
            { Days: >= 1 } => Formatted(T_COMMON_DAY, time.Days),
            { Hours: >= 1 } => Formatted(T_COMMON_HOUR, time.Hours),
            { Minutes: >= 1 } => Formatted(T_COMMON_MINUTE, time.Minutes),
            { Seconds: >= 0 } => Formatted(T_COMMON_SECOND, time.Seconds),
            _ => "",
        };

    /// <summary>As <see cref="TimeToString"/>; "0s" for a time in the past.</summary>
    public static string FromSecondsToString(double seconds) =>
        TimeToString(seconds < 1 ? TimeSpan.Zero : Duration(seconds));

    /// <summary>"2d 3h 5m ", without the units that are zero.</summary>
    public static string GetFormattedTimeSpan(TimeSpan time)
    {
        static string Piece(int count, _ID_TextTable unit) => count > 0 ? $"{Formatted(unit, count)} " : "";
        return Piece(time.Days, T_COMMON_DAY) + Piece(time.Hours, T_COMMON_HOUR) + Piece(time.Minutes, T_COMMON_MINUTE);
    }

    /// <summary>The days, hours and minutes left in Korean, or "-d -h -m" once the time has come.</summary>
    public static string GetRemainTimeFromNow(DateTime dest, DateTime curr)
    {
        if (dest <= curr)
            return $"{Formatted(T_COMMON_DAY, "-")} {Formatted(T_COMMON_HOUR, "-")} {Formatted(T_COMMON_MINUTE, "-")}";

        static string Piece(int count, string unit) => count > 0 ? $"{count}{unit}" : "";
        var time = dest - curr;
        return Piece(time.Days, "일 ") + Piece(time.Hours, "시간 ") + Piece(time.Minutes, "분 ");
    }

    private static TimeSpan Duration(double seconds) =>
        TimeSpan.FromMilliseconds(Math.Round(seconds * TimeSpan.MillisecondsPerSecond, MidpointRounding.AwayFromZero));

    // A text without a place for the number is a unit word that follows it.
    private static string Formatted(_ID_TextTable format, object value) =>
        format.Text() is var text && text.Contains("{0") ? string.Format(text, value) : $"{value}{text}";

    private static string WithUnit(int count, _ID_TextTable unit) => $"{count}{unit.Text()}";

    private static string Padded(int count, _ID_TextTable unit) => $"{count:00}{unit.Text()}";

    private static string WithUnits(int count, _ID_TextTable unit, int rest, _ID_TextTable restUnit) =>
        rest >= 1 ? $"{WithUnit(count, unit)} {WithUnit(rest, restUnit)}" : WithUnit(count, unit);

    private static string MinutePart(TimeSpan time, bool oneMinutePlus) =>
        WithUnit(time.Minutes + (oneMinutePlus ? 1 : 0), T_COMMON_MINUTE);
}
