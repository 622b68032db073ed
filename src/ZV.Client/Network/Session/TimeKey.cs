namespace ZV.Network;

/// <summary>
/// The stamps of every synchronisation message: the server's key, counted on in milliseconds, and the date.
/// </summary>
public static class TimeKey
{
    private static uint _value;
    private static TimeSpan? _resetAt;

    /// <summary>Wraps round.</summary>
    public static uint Value => _value + (uint)(long)((Host.Current.Uptime - _resetAt)?.TotalMilliseconds ?? 0);

    /// <summary>Milliseconds since 1970, in UTC.</summary>
    public static ulong Delta => (ulong)((Time.UtcNow - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond);

    public static ulong KeepDelta => Delta;

    /// <summary>The date of the last <see cref="keep"/>.</summary>
    public static ulong Kept { get; private set; }

    /// <summary>Holds the key at its base until the next <see cref="reset"/>.</summary>
    public static void start() => _resetAt = null;

    /// <param name="utime">The date at which the server's key had this value.</param>
    public static void reset(uint value, ulong utime, uint packet_time)
    {
        _value = value + (uint)(utime - Delta);
        _resetAt = Host.Current.Uptime;
    }

    public static void keep() => Kept = Delta;
}
