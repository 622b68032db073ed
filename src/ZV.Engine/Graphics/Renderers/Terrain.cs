namespace ZV.Engine;

/// <summary>The ground of a map: the mesh renderers at and under its object, with the plants that grow on it.</summary>
public sealed class Terrain : Component
{
    /// <summary>The child that holds grass and other small plants.</summary>
    public SceneObject? Foliage;

    // Only kept: the ground is light enough to be drawn in full at any distance.
    public float DetailDensity = 1;
    public float HeightmapPixelError = 5;
    public float BasemapDistance = 1000;

    /// <summary>The material of the whole ground.</summary>
    [Authored]
    public Material MaterialTemplate
    {
        get;
        set => Change(ref field, value);
    } = new(Shader.Lit);

    [Authored]
    public bool DrawsFoliage
    {
        get;
        set => Change(ref field, value);
    } = true;

    /// <summary>How far off the foliage is still drawn.</summary>
    [Authored]
    public float DetailDistance
    {
        get;
        set => Change(ref field, value);
    } = 45;

    /// <summary>Multiplies the colours of the foliage.</summary>
    [Authored]
    public Color GrassTint
    {
        get;
        set => Change(ref field, value);
    } = Color.White;

    protected override void OnEnable() => UpdateRenderers();

    protected override void OnDisable() => UpdateRenderers();

    private void Change<T>(ref T setting, T value)
    {
        setting = value;
        if (IsActiveAndEnabled)
            UpdateRenderers();
    }

    private void UpdateRenderers()
    {
        var tint = new PropertyBlock();
        tint.SetColor(PropertyId.Color, GrassTint);
        foreach (var renderer in GetComponentsInChildren<MeshRenderer>(includeInactive: true))
        {
            var isFoliage = Foliage != null && renderer.Transform.IsChildOf(Foliage.Transform);
            renderer.Enabled = IsActiveAndEnabled && (DrawsFoliage || !isFoliage);
            if (isFoliage)
            {
                renderer.SetPropertyBlock(tint);
                renderer.DrawDistance = DetailDistance;
            }
            else
            {
                renderer.Material = MaterialTemplate;
            }
        }
    }
}
