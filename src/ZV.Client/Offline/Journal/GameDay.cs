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

    /// <summary>Moves on to today, and returns whether that is a new day.</summary>
    public bool Advance()
    {
        var isNew = Today > _last;
        _last = Today;
        return isNew;
    }

    private static int SecondsTo(DateTime day) => Clock.SecondsUntil(day + Start, Time.LocalNow);
}
