/*
 * Holds the authored look of a flash and works out its size, colour and intensity for t, the share
 * of its time that has passed rather than seconds.
 */
namespace ZV;

/// <summary>An authored flash of light. Its curves run from 0 to 1 over its time.</summary>
public sealed class LightEffectData : Component
{
    public float time = 0.1f;
    public float size = 1;
    public Curve sizeCurve = Curve.EaseInOut(0, 1, 1, 0);
    public Color startColor = Color.White;
    public Color endColor = Color.White;
    public bool lerpColor;
    public float intensity = 1;
    public Curve intensityCurve = Curve.EaseInOut(0, 1, 1, 0);

    public float Time => time;

    public float getSize(float t) => size * sizeCurve.Evaluate(t);

    /// <summary>
    /// Without lerpColor the end colour and t play no part.
    /// </summary>
    public Color getColor(float t = 0) => lerpColor ? Color.Lerp(startColor, endColor, t) : startColor;

    public float getIntensity(float t) => intensity * intensityCurve.Evaluate(t);
}
