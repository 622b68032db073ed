/*
 * Turns a tween's even progress into a curved one, each curve leading from 0 to 1.
 */
namespace ZV.Toolkit;

/// <summary>How a tween speeds up and slows down.</summary>
public enum Easing
{
    /// <summary>
    /// Being the first member, this is what a tween has when no easing is set.
    /// </summary>
    Linear,
    EaseIn,
    EaseOut,
    EaseInOut,
    CubicIn,
    CubicOut,
    QuarticIn,
    QuarticOut,
    QuinticIn,
    QuinticOut,

    /// <summary>Shoots a little past the end, and settles.</summary>
    Overshoot,
}

public static class Easings
{
    /// <summary>
    /// Sets the size of the overshoot: at 1.7 the curve peaks near 1.10, at about t = 0.58. Using
    /// Swing + 1 for the cubic term makes it start at 1 - 2.7 + 1.7 = 0.
    /// </summary>
    private const float Swing = 1.7f;

    public static float Apply(this Easing easing, float t) =>
        easing switch
        {
            Easing.EaseIn => 1 - MathF.Cos(t * MathF.PI / 2),
            Easing.EaseOut => MathF.Sin(t * MathF.PI / 2),
            Easing.EaseInOut => t * t * (3 - 2 * t),
            Easing.CubicIn => MathF.Pow(t, 3),
            Easing.CubicOut => 1 - MathF.Pow(1 - t, 3),
            Easing.QuarticIn => MathF.Pow(t, 4),
            Easing.QuarticOut => 1 - MathF.Pow(1 - t, 4),
            Easing.QuinticIn => MathF.Pow(t, 5),
            Easing.QuinticOut => 1 - MathF.Pow(1 - t, 5),
            Easing.Overshoot => 1 + (Swing + 1) * MathF.Pow(t - 1, 3) + Swing * MathF.Pow(t - 1, 2),
            _ => t,
        };
}
