/*
 * Converts between Unix seconds and DateTime, and works out how long it is until a daily, weekly
 * or monthly reset. The three reset methods share one pattern: TimeOn places the reset in the
 * current day, week or month, and if that moment has come, the next period's is used. They take
 * the current time from the caller, while the methods about today and midnight read the local
 * clock.
 */
using System.Globalization;

namespace ZV;

public static partial class Utility
{
    internal const int DaysPerWeek = 7;

    /// <summary>Seconds since 1970, in UTC.</summary>
    public static int UnixNow => (int)(Time.UtcNow - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>The servers and the design tables count many times in milliseconds, and the game in seconds.</summary>
    internal static float Seconds(float milliseconds) => milliseconds / TimeSpan.MillisecondsPerSecond;

    /// <summary>
    /// Integer division drops the remainder: 1999 gives 1.
    /// </summary>
    internal static int FullSeconds(int milliseconds) => milliseconds / (int)TimeSpan.MillisecondsPerSecond;

    public static TimeSpan TimeSince(long unixTime) => Time.UtcNow - DateTime.UnixEpoch.AddSeconds(unixTime);

    public static TimeSpan GetClosestRemainTime_TimeOfDay(DateTime now, int reset_hour, int reset_min)
    {
        // At the exact moment of the reset the answer is a full day, not zero. At 10:00 with a
        // reset at 09:00 it is 23 hours.
        var reset = TimeOn(now, reset_hour, reset_min);
        return (now < reset ? reset : reset.AddDays(1)) - now;
    }

    public static TimeSpan GetClosestRemainTime_DayOfWeek(
        DateTime now,
        DayOfWeek reset_dayOfWeek,
        int reset_hour,
        int reset_min
    )
    {
        // The difference runs from -6 to 6, with Sunday as 0. On Wednesday at 10:00, a Monday
        // 05:00 reset lands two days back, so a week is added: 4 days and 19 hours remain.
        var reset = TimeOn(now, reset_hour, reset_min).AddDays(reset_dayOfWeek - now.DayOfWeek);
        return (now < reset ? reset : reset.AddDays(DaysPerWeek)) - now;
    }

    public static TimeSpan GetClosestRemainTime_FristDayOfMonth(DateTime now, int reset_hour, int reset_min)
    {
        // Day 1 exists in each month, so AddMonths never has to shorten the date.
        var reset = TimeOn(now, reset_hour, reset_min).AddDays(1 - now.Day);
        return (now < reset ? reset : reset.AddMonths(1)) - now;
    }

    public static DateTime UnixTimeStampToDateTime(double unixTime, int hourTimeDifference = 0) =>
        DateTime.UnixEpoch.AddHours(hourTimeDifference).AddSeconds(unixTime);

    /// <summary>Takes the fields as they stand, without any conversion between time zones.</summary>
    public static double DateTimeToUnixTimeStamp(DateTime dateTime, int hourTimeDifference = 0) =>
        (dateTime - DateTime.UnixEpoch.AddHours(hourTimeDifference)).TotalSeconds;

    public static DateTime GetNextStartDate(DateTime dateTime) => dateTime.Date.AddDays(1);

    public static double GetRemainSecMidnight()
    {
        var now = Time.LocalNow;
        return (GetNextStartDate(now) - now).TotalSeconds;
    }

    public static bool IsBetweenTime(DateTime start, DateTime end, DateTime dest) => start <= dest && dest <= end;

    /// <summary>Today at "hour:minute".</summary>
    public static DateTime GetTodayDateTimeFromString(string text)
    {
        // Parts after the minute are ignored; a text without a colon throws.
        var parts = text.Split(':');
        return TimeOn(Time.LocalNow, IntParse(parts[0]), IntParse(parts[1]));
    }

    /// <summary>Weeks begin on Monday; the one that holds the month's first day is week 1.</summary>
    public static int GetWeekInMonth(DateTime date)
    {
        // Adding 7 before the remainder keeps Sunday (0 - 1) from going negative: it gives 6. In a
        // month that begins on Sunday, day 1 is in week 1 and day 2 in week 2.
        var daysSinceMonday = (date.AddDays(1 - date.Day).DayOfWeek - DayOfWeek.Monday + DaysPerWeek) % DaysPerWeek;
        return (date.Day - 1 + daysSinceMonday) / DaysPerWeek + 1;
    }

    /// <summary>
    /// Two digits per field from year down to second, so within one century a later time gives a
    /// larger number.
    /// </summary>
    public static long GetTimeToLong(DateTime dateTime) =>
        long.Parse(dateTime.ToString("yyMMddHHmmss", CultureInfo.InvariantCulture), CultureInfo.InvariantCulture);

    private static DateTime TimeOn(DateTime day, int hour, int minute) => day.Date + new TimeSpan(hour, minute, 0);
}
