namespace ZV;

/// <summary>Blends a decal's two pictures along curves.</summary>
public sealed class Decal_TextureBlending : DecalAnimation
{
    private static readonly PropertyId FirstColor = "_FirstColor";
    private static readonly PropertyId SecondColor = "_SecondColor";

    public Curve _FirstTextureAlpha = new();

    /// <summary>Without it, the second picture has the alpha that the first lacks.</summary>
    public bool _SeparatelyAlpha;
    public Curve _SecondTextureAlpha = new();

    protected override void Animate(float time, Material material)
    {
        var first = _FirstTextureAlpha.Evaluate(time);
        var second = _SeparatelyAlpha ? _SecondTextureAlpha.Evaluate(time) : 1 - first;
        material.SetColor(FirstColor, material.GetColor(FirstColor).WithAlpha(first));
        material.SetColor(SecondColor, material.GetColor(SecondColor).WithAlpha(second));
    }
}
