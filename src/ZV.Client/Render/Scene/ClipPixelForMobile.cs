/*
 * Wears clipMaterial, or the loaded clippixel material when none is set, and drives _ClipAmount
 * along curveTime over clipTime seconds.
 */
namespace ZV;

/// <summary>Dissolves its object.</summary>
public sealed class ClipPixelForMobile : MaterialCurvePlayer
{
    public Material? clipMaterial;
    public Curve? curveTime;

    protected override void OnStart() =>
        Wear(clipMaterial ?? ResourceManager.Instance.Load<Material>("Materials/clippixel"));

    protected override void Apply(float share) => Write("_ClipAmount", curveTime, share);
}
