/*
 * The colour of a wheel is scaled to a mean of 1 and lowered by 1, which leaves a tint without
 * brightness, so the level comes from alpha alone. The tint enters as a small sum or as a power of
 * two, the level is added, and a clamp bounds the result. Gamma and power are inverted before the
 * clamp, so raising their level lowers the factor.
 */
namespace ZV;

/// <summary>
/// Turns the colours of grading wheels, whose alpha is the wheel's level, into factors for each channel.
/// </summary>
public static class ColorWheels
{
    public static Vector3 GetLiftValue(Color c) => ClampVector(Cast(c) * 0.1f + new Vector3(c.A), -1, 1);

    /// <summary>
    /// The level weighs 5 upwards but 0.8 downwards: on a grey wheel, -1 gives 1 / 0.2 = 5 and 1
    /// gives 1 / 6.
    /// </summary>
    public static Vector3 GetGammaValue(Color c) =>
        ClampVector(Inverse(Stops(c) + new Vector3(c.A * (c.A < 0 ? 0.8f : 5))), 0, 5);

    public static Vector3 GetGainValue(Color c) => ClampVector(Stops(c) + new Vector3(c.A * (c.A > 0 ? 3 : 1)), 0, 4);

    public static Vector3 GetSlopeValue(Color c) => ClampVector(Slope(c), 0, 2);

    public static Vector3 GetPowerValue(Color c) => ClampVector(Inverse(Slope(c)), 0.5f, 2.5f);

    public static Vector3 GetOffsetValue(Color c) =>
        ClampVector(Cast(c) * 0.05f + new Vector3(c.A * 0.5f), -0.8f, 0.8f);

    public static (Vector3 Lift, Vector3 InvGamma, Vector3 Gain) CalculateLiftGammaGain(
        Color lift,
        Color gamma,
        Color gain
    ) => (GetLiftValue(lift), GetGammaValue(gamma), GetGainValue(gain));

    public static (Vector3 Slope, Vector3 Power, Vector3 Offset) CalculateSlopePowerOffset(
        Color slope,
        Color power,
        Color offset
    ) => (GetSlopeValue(slope), GetPowerValue(power), GetOffsetValue(offset));

    /// <summary>Scales the channels to a mean of 1.</summary>
    public static Vector3 NormalizeColor(Color c) =>
        (c.R + c.G + c.B) / 3 is var mean && Maths.Approximately(mean, 0)
            ? Vector3.One
            : new Vector3(c.R, c.G, c.B) / mean;

    public static Vector3 ClampVector(Vector3 v, float min, float max) => Vector3.Clamp(v, new(min), new(max));

    private static Vector3 Cast(Color c) => NormalizeColor(c) - Vector3.One;

    private static Vector3 Stops(Color c) => Vector3.Exp(Cast(c) * 0.5f * MathF.Log(2));

    private static Vector3 Slope(Color c) => Cast(c) * 0.1f + new Vector3(c.A * 0.5f + 1);

    /// <summary>
    /// The floor of 0.01 keeps zero from dividing and negative values from flipping the sign.
    /// </summary>
    private static Vector3 Inverse(Vector3 v) => Vector3.One / Vector3.Max(v, new(0.01f));
}
