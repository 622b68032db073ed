namespace ZV.Auto;

/// <summary>The timers by which brains do a thing now and then rather than in every frame.</summary>
internal static class Countdown
{
    /// <summary>True when the timer has run out, which winds it up again.</summary>
    public static bool Elapses(ref float timer, float elapsed, float interval)
    {
        timer -= elapsed;
        if (timer > 0)
            return false;

        timer = interval;
        return true;
    }
}
