namespace ZV.Network;

/// <summary>What takes its time in offline play is kept as the time, in UTC, when it ends.</summary>
internal static class Clock
{
    /// <summary>Whole seconds, and 0 only once the time has come.</summary>
    /// <param name="now">For the game's day and for what the client keeps in local time: the local time.</param>
    public static int SecondsUntil(DateTime end, DateTime? now = null) =>
        (int)Math.Clamp(Math.Ceiling((end - (now ?? Time.UtcNow)).TotalSeconds), 0, int.MaxValue);
}
