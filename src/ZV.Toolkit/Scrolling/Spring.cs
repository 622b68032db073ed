namespace ZV.Toolkit;

/// <summary>
/// Easing that comes out the same at any frame rate. A strength is the share lost per second, roughly.
/// </summary>
public static class Spring
{
    // Velocities are distances per sixtieth of a second.
    private const float StepsPerSecond = 60;

    /// <summary>The share of the way to a target that is covered in some time.</summary>
    public static float Share(float strength, float elapsed) => 1 - MathF.Exp(-strength * elapsed);

    public static float Lerp(float from, float to, float strength, float elapsed) =>
        from + (to - from) * Share(strength, elapsed);

    /// <summary>Slows a velocity down, and returns the distance covered meanwhile.</summary>
    public static Vector3 Dampen(ref Vector3 velocity, float strength, float elapsed)
    {
        var lost = velocity * Share(strength, elapsed);
        velocity -= lost;
        return lost * StepsPerSecond / strength;
    }
}
