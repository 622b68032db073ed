namespace ZV;

/// <summary>Angles, and an interpolation in double precision.</summary>
public static class MathHelper
{
    public const float Pi = MathF.PI;
    public const float HalfPi = MathF.PI / 2;

    /// <summary>The step is not clamped.</summary>
    public static float Lerp(double from, double to, double step) => (float)((to - from) * step + from);
}
