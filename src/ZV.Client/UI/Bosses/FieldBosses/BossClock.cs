/*
 * Works out from the time left until the next appearance how long ago the last one was.
 */
namespace ZV.UI;

/// <summary>Where a boss stands in its cycle of appearances.</summary>
internal static class BossClock
{
    private const int FreshSeconds = 300;

    public static bool HasJustSpawned(this BossEventInfo boss, double secondsLeft) =>
        SinceSpawn(boss, secondsLeft) < FreshSeconds;

    public static string SinceSpawnText(this BossEventInfo boss, double secondsLeft) =>
        InMinutes(T_FIELDBOSS_PAST_SPAWN_TIME, SinceSpawn(boss, secondsLeft));

    public static string InMinutes(_ID_TextTable text, double seconds)
    {
        // Hours are dropped from the text, so callers should pass less than one hour.
        var time = TimeSpan.FromSeconds(Math.Max(seconds, 0));
        return text.Text(time.Minutes, time.Seconds);
    }

    /// <summary>
    /// One cycle is both durations together, in minutes. With 10 and 50 minutes and 3500 seconds
    /// left, the boss appeared 3600 - 3500 = 100 seconds ago, which is still fresh.
    /// </summary>
    private static double SinceSpawn(BossEventInfo boss, double secondsLeft) =>
        (boss.ZParamData.OpenDuration + boss.ZParamData.RepeatInterval) * Constants.MINUTE_TO_SECOND - secondsLeft;
}
