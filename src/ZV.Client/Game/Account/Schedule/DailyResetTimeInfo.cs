namespace ZV;

/// <summary>Follows the server's clock from one reading of it.</summary>
public sealed class DailyResetTimeInfo
{
    public DailyResetTimeInfo(int remainTime, TimeContainer.ServerTimeInfo serverTimeInfo)
    {
        var serverTime = new DateTime(
            serverTimeInfo.Year,
            serverTimeInfo.Month,
            serverTimeInfo.Day,
            serverTimeInfo.Hour,
            serverTimeInfo.Min,
            serverTimeInfo.Sec
        );
        DailyResetTime = serverTime.AddSeconds(remainTime);
        MarginServerUtc = serverTime - Time.UtcNow;
    }

    /// <summary>On the server's clock. It does not move on: once it is past, the day has ended.</summary>
    public DateTime DailyResetTime { get; }

    /// <summary>When the present day began. Unlike <see cref="DailyResetTime"/>, it moves on.</summary>
    public DateTime LatestReset => DailyResetTime.AddDays(Math.Floor((ServerTimeNow - DailyResetTime).TotalDays));

    /// <summary>Added to the device's UTC time, gives the server's time.</summary>
    public TimeSpan MarginServerUtc { get; }

    public DateTime ServerTimeNow => DateTime.SpecifyKind(Time.UtcNow + MarginServerUtc, DateTimeKind.Unspecified);
}
