namespace ZV.UI;

/// <summary>Counts down to nothing, and says when a label has to be drawn.</summary>
internal struct SecondsCountdown(double seconds)
{
    private int _shown = -1;

    public double Left { get; private set; } = Math.Max(seconds, 0);
    public readonly int Seconds => (int)Left;
    public readonly bool IsOver => Left <= 0;

    /// <returns>
    /// The whole seconds have changed, or this is the first tick. The end itself, up to a second after the change to 0,
    /// only <see cref="IsOver"/> tells.
    /// </returns>
    public bool Tick(float elapsed)
    {
        Left = Math.Max(Left - elapsed, 0);
        if (Seconds == _shown)
            return false;

        _shown = Seconds;
        return true;
    }
}
