namespace ZV.UI;

/// <summary>Counts down to nothing, and says when a label has to be drawn.</summary>
internal struct SecondsCountdown(double seconds)
{
    private double _left = Math.Max(seconds, 0);
    private int _shown = -1;

    public readonly int Seconds => (int)_left;
    public readonly bool IsOver => _left <= 0;

    /// <returns>The whole seconds have changed, or this is the first tick.</returns>
    public bool Tick(float elapsed)
    {
        _left = Math.Max(_left - elapsed, 0);
        if (Seconds == _shown)
            return false;

        _shown = Seconds;
        return true;
    }
}
