/*
 * Pins the text forms and the calendar arithmetic of the time helpers. Nearly all cases are plain
 * calls with fixed input; only the clock test sets the host's start date first.
 */
namespace ZV.Tests;

public sealed class TimeTests : ClientTest
{
    /// <summary>
    /// 90061 seconds are 1 day, 1 hour, 1 minute and 1 second, of which the two largest units are
    /// shown. In 86700 the next unit is 0 hours, so the plain form stops at 1d and the 5 minutes do
    /// not appear. The brief form never goes below 1m, and 59.4 is cut to 59.
    /// </summary>
    [Theory]
    [InlineData(90061, "1d 1h", "1d", "1d 01h", "1d 1h")]
    [InlineData(86700, "1d", "1d", "1d 00h", "1d")]
    [InlineData(7200, "2h", "2h", "02h 00m", "2h")]
    [InlineData(65, "1m 5s", "1m", "01m 05s", "1m 5s")]
    [InlineData(59.4, "59s", "1m", "00m 59s", "59s")]
    [InlineData(0, "0s", "1m", "00m 00s", "0s")]
    public void ARemainingTimeReadsInItsLargestUnits(
        double seconds,
        string plain,
        string brief,
        string padded,
        string formatted
    ) =>
        Assert.Equal(
            (plain, brief, padded, formatted),
            (
                Utility.GetRemainTime(seconds),
                Utility.GetRemainTime_Short(seconds),
                Utility.GetRemainTime_Correction(seconds),
                Utility.GetRemainTimeToString(TimeSpan.FromSeconds(seconds))
            )
        );

    // The reset is at 05:00: every day, on Mondays, and on the first of the month.
    [Theory]
    [InlineData("2024-01-01 04:59", "0:01", "0:01", "0:01")]
    [InlineData("2024-01-01 05:00", "1.00:00", "7.00:00", "31.00:00")]
    [InlineData("2023-12-31 04:00", "1:00", "1.01:00", "1.01:00")]
    [InlineData("2024-02-28 06:00", "23:00", "4.23:00", "1.23:00")]
    public void TheNextResetIsAlwaysAhead(DateTime now, string daily, string weekly, string monthly) =>
        Assert.Equal(
            new[] { daily, weekly, monthly }.Select(TimeSpan.Parse),
            [
                Utility.GetClosestRemainTime_TimeOfDay(now, 5, 0),
                Utility.GetClosestRemainTime_DayOfWeek(now, DayOfWeek.Monday, 5, 0),
                Utility.GetClosestRemainTime_FristDayOfMonth(now, 5, 0),
            ]
        );

    /// <summary>
    /// A week starts on Monday and the days before the first Monday are week 1. December 2024
    /// begins on a Sunday, so the 2nd opens week 2 and the 30th opens week 6.
    /// </summary>
    [Theory]
    [InlineData("2024-04-07", 1)]
    [InlineData("2024-04-08", 2)]
    [InlineData("2021-01-03", 1)]
    [InlineData("2021-01-04", 2)]
    [InlineData("2024-12-31", 6)]
    public void WeeksAreCountedWithinTheMonth(DateTime date, int week) =>
        Assert.Equal(week, Utility.GetWeekInMonth(date));

    [Fact]
    public void ClocksAndStampsKeepTheirForm()
    {
        // Local midnight is converted to UTC, so the clock reads 00:00 in whatever time zone the
        // test runs.
        Host.StartDate = new DateTime(2026, 1, 7, 0, 0, 0, DateTimeKind.Local).ToUniversalTime();

        Assert.Equal("00:00", VeskarUtilPlugin.GetCurrentTime());
        Assert.Equal("01:01.001", Utility.GetRecordTimeStringFromMs(61_001));
        // This form wraps after a day, so 25 hours read 01:00:00; the next one keeps counting
        // hours and adds its extra minute.
        Assert.Equal("01:00:00", Utility.GetHourMinSecTimeFromSec(25 * 3600));
        Assert.Equal("25h 1m", Utility.GetHourAndMinForSec(25 * 3600, oneMinutePlus: true));
        Assert.Equal(["3d", "2 mo"], new[] { 3, 61 }.Select(days => Utility.TimeToString(TimeSpan.FromDays(days))));
        // 100 seconds after the Unix epoch, moved by 9 hours, is 09:01:40 on 1 January 1970,
        // packed as two digits each from year to second.
        Assert.Equal(700101090140, Utility.GetTimeToLong(Utility.UnixTimeStampToDateTime(100, 9)));
    }
}
