namespace ZV.UI;

/// <summary>Counts down to nothing, and says when a label has to be redrawn.</summary>
internal struct SecondsCountdown(double seconds)
{
    private double _left = Math.Max(seconds, 0);

    public readonly int Seconds => (int)_left;

    /// <returns>The whole seconds have changed.</returns>
    public bool Tick(float elapsed)
    {
        var before = Seconds;
        _left = Math.Max(_left - elapsed, 0);
        return Seconds != before;
    }
}
