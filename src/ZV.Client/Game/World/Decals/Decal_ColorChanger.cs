/*
 * Samples its curves at the time since creation and writes the result to the material's colour.
 */
namespace ZV;

/// <summary>Colours a decal along curves.</summary>
public sealed class Decal_ColorChanger : DecalAnimation
{
    public bool _UseAlpha = true;
    public Curve _AlphaCurve = new();
    public bool _UseColor = true;
    public Curve _RedCurve = new();
    public Curve _GreenCurve = new();
    public Curve _BlueCurve = new();

    protected override void Animate(float time, Material material)
    {
        var color = _UseColor
            ? new(_RedCurve.Evaluate(time), _GreenCurve.Evaluate(time), _BlueCurve.Evaluate(time))
            : material.Color;
        // The old alpha is read before the assignment, so with _UseAlpha off it survives a change
        // of colour.
        material.Color = color.WithAlpha(_UseAlpha ? _AlphaCurve.Evaluate(time) : material.Color.A);
    }
}
