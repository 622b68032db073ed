namespace ZV.Engine;

/// <summary>Something a routine can yield. Waits hold no state, so one may serve many routines.</summary>
public sealed class Wait
{
    /// <summary>Resumes once this frame is drawn.</summary>
    public static Wait EndOfFrame { get; } = new();

    /// <summary>Resumes after the next fixed step.</summary>
    public static Wait FixedStep { get; } = new();

    internal float Duration { get; }

    internal bool IsReal { get; }

    internal Func<bool>? Condition { get; }

    public static Wait Seconds(float seconds) => new(seconds);

    public static Wait RealSeconds(float seconds) => new(seconds, isReal: true);

    /// <summary>Goes straight on if the condition holds; otherwise asks again in every frame.</summary>
    public static Wait Until(Func<bool> condition) => new(condition: condition);

    public static Wait While(Func<bool> condition) => Until(() => !condition());

    private Wait(float duration = 0, bool isReal = false, Func<bool>? condition = null) =>
        (Duration, IsReal, Condition) = (duration, isReal, condition);
}
