namespace ZV;

/// <summary>Blends a decal's two pictures along curves.</summary>
public sealed class Decal_TextureBlending : DecalAnimation
{
    private static readonly PropertyId _firstColor = "_FirstColor";
    private static readonly PropertyId _secondColor = "_SecondColor";

    public Curve _FirstTextureAlpha = new();

    /// <summary>Without it, the second picture has the alpha that the first lacks.</summary>
    public bool _SeparatelyAlpha;
    public Curve _SecondTextureAlpha = new();

    protected override void Animate(float time, Material material)
    {
        var first = _FirstTextureAlpha.Evaluate(time);
        var second = _SeparatelyAlpha ? _SecondTextureAlpha.Evaluate(time) : 1 - first;
        material.SetColor(_firstColor, material.GetColor(_firstColor).WithAlpha(first));
        material.SetColor(_secondColor, material.GetColor(_secondColor).WithAlpha(second));
    }
}
