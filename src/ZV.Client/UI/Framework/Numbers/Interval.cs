namespace ZV.UI;

/// <summary>For what is looked at now and then rather than in every frame.</summary>
internal static class Interval
{
    /// <summary>Adds the frame's time, and says whether the interval is full; its whole seconds are then taken off.</summary>
    public static bool Ticks(ref float timer, float elapsed, float interval)
    {
        timer += elapsed;
        if (timer < interval)
            return false;

        timer %= 1;
        return true;
    }
}
