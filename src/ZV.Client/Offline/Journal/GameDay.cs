namespace ZV.Network;

/// <summary>The day of offline play. It begins when everything daily is renewed, which is not at midnight.</summary>
internal sealed class GameDay
{
    private DateTime _last = Today;

    public static DateTime Today => (Time.LocalNow - Start).Date;

    public static int SecondsLeft => SecondsTo(Today.AddDays(1));

    /// <summary>The Sunday with which the week has begun.</summary>
    public static DateTime Week => Today.AddDays(-(int)Today.DayOfWeek);

    public static DateTime NextWeek => Week.AddDays(Utility.DaysPerWeek);

    public static int SecondsLeftOfWeek => SecondsTo(NextWeek);

    private static TimeSpan Start =>
        new(
            SharedConstants.DAILY_RESET_TIME_HOUR,
            SharedConstants.DAILY_RESET_TIME_MIN,
            SharedConstants.DAILY_RESET_TIME_SEC
        );

    /// <summary>How many days have begun since the last call.</summary>
    public int Passed()
    {
        var days = (Today - _last).Days;
        _last = Today;
        return Math.Max(0, days);
    }

    private static int SecondsTo(DateTime day) => Clock.SecondsUntil(day + Start, Time.LocalNow);
}
