namespace ZV.Engine;

/// <summary>The clock as of this frame, in seconds.</summary>
public static class Time
{
    public const float FixedDelta = 0.02f;

    /// <summary>
    /// A longer frame counts as this long in game time, so a hitch doesn't throw things across the map.
    /// </summary>
    public const float MaxDelta = 1f / 3;

    private const float Smoothing = 0.2f;

    // Frame lengths are floats: sixty sixtieths must still reach one second.
    private const double Tolerance = 1e-5;

    private static double _fixedTime;
    private static float _frameDelta;
    private static float _smoothUnscaled;

    /// <summary>How fast game time runs from the next frame on; 0 stops it.</summary>
    public static float Scale
    {
        get;
        set => field = Math.Max(value, 0);
    } = 1;

    public static int FrameCount { get; private set; }

    /// <summary>The scaled length of this frame; inside a fixed step, the step's.</summary>
    public static float Delta { get; private set; }

    public static float UnscaledDelta { get; private set; }

    /// <summary>The scaled frame length, averaged over the last few frames.</summary>
    public static float SmoothDelta { get; private set; }

    /// <summary>Scaled time since start-up.</summary>
    public static float Now => (float)Exact;

    /// <summary>Unscaled time since start-up.</summary>
    public static float Real => (float)ExactReal;

    public static double Exact { get; private set; }

    public static double ExactReal { get; private set; }

    /// <summary>
    /// The date by the host's clock. Use it instead of <see cref="DateTime.UtcNow"/>, so that tests can step it.
    /// </summary>
    public static DateTime UtcNow => Host.Running?.UtcNow ?? DateTime.UtcNow;

    public static DateTime LocalNow => UtcNow.ToLocalTime();

    internal static bool HasReached(double time) => Exact + Tolerance >= time;

    internal static bool HasReachedReal(double time) => ExactReal + Tolerance >= time;

    internal static void Advance(float realDelta)
    {
        var limited = Math.Min(realDelta, MaxDelta);
        _smoothUnscaled = FrameCount == 0 ? limited : _smoothUnscaled + (limited - _smoothUnscaled) * Smoothing;
        FrameCount++;
        UnscaledDelta = realDelta;
        Delta = _frameDelta = limited * Scale;
        SmoothDelta = _smoothUnscaled * Scale;
        Exact += Delta;
        ExactReal += realDelta;
    }

    internal static bool BeginFixedStep()
    {
        var due = HasReached(_fixedTime + FixedDelta);
        if (due)
            _fixedTime += FixedDelta;
        Delta = due ? FixedDelta : _frameDelta;
        return due;
    }

    internal static void Reset()
    {
        Exact = ExactReal = _fixedTime = 0;
        Delta = UnscaledDelta = SmoothDelta = 0;
        FrameCount = 0;
        Scale = 1;
    }
}
