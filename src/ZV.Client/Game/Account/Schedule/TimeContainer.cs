namespace ZV;

/// <summary>The server's clock and its next daily reset, once the server has told them.</summary>
public sealed class TimeContainer
{
    public DailyResetTimeInfo? DailyResetTimeInfo { get; private set; }

    /// <summary>The server's time, or UTC until the server has told it.</summary>
    public DateTime ServerNow => DailyResetTimeInfo?.ServerTimeNow ?? Time.UtcNow;

    /// <summary><see cref="ServerNow"/>, for a countdown that UTC would make wrong.</summary>
    /// <param name="unknown">Logged as long as the server has not told its time.</param>
    public DateTime ServerNowOr(string unknown)
    {
        if (DailyResetTimeInfo is null)
            Logger.error(unknown);
        return ServerNow;
    }

    public void SetDailyResetTimeInfo(ServerTimeInfo serverTimeInfo) =>
        DailyResetTimeInfo = new(serverTimeInfo.RemainTimeDailyToReset, serverTimeInfo);

    public void Clear() => DailyResetTimeInfo = null;

    public void Reset() => Clear();

    /// <summary>The server's local time, and the seconds from then to its daily reset.</summary>
    public sealed class ServerTimeInfo
    {
        public int RemainTimeDailyToReset;
        public int Year;
        public int Month;
        public int Day;
        public int Hour;
        public int Min;
        public int Sec;
    }
}
