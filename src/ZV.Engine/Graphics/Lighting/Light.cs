namespace ZV.Engine;

/// <summary>A light. Of the directional lights that reach a layer, the brightest is its sun.</summary>
public sealed class Light : Component
{
    internal static readonly LiveList<Light> Running = [];

    public LightKind Kind;
    public Color Color = Color.White;
    public float Intensity = 1;

    /// <summary>Only kept: light does not bounce.</summary>
    public float BounceIntensity = 1;

    /// <summary>How far a point light reaches.</summary>
    public float Range = 10;
    public int CullingMask = Layers.Everything;

    /// <summary>Only a sun casts shadows.</summary>
    public bool CastsShadows = true;
    public float ShadowStrength = 0.9f;

    protected override void OnEnable() => Running.Add(this);

    protected override void OnDisable() => Running.Remove(this);
}
