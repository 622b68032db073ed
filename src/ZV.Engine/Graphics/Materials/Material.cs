/*
 * Pairs a shader with the values that differ from its defaults. Setters write only to the
 * material's own block, while getters search that block, then the shader's defaults, then the
 * globals, so an unset property follows whatever those hold at the time. Colour, texture, scale
 * and offset are views on those stored properties.
 */
namespace ZV.Engine;

/// <summary>A shader with values for its properties.</summary>
public sealed partial class Material : Asset
{
    /// <summary>With this keyword a material does without rim light, received shadows and point lights.</summary>
    public const string SimpleShadingKeyword = "QLV_2";

    /// <summary>
    /// Tiling and offset share this vector: scale in X and Y, offset in Z and W.
    /// </summary>
    private static readonly PropertyId _mainTiling = "_MainTex_ST";

    private readonly PropertyBlock _values = new();
    private readonly List<string> _keywords = [];
    private int? _renderQueue;

    /// <summary>Without a shader the material is plainly lit.</summary>
    public Material(Shader? shader)
    {
        Shader = shader ?? Shader.Lit;
        Name = Shader.Name;
    }

    /// <summary>
    /// Copies values and keywords into collections of its own, but shares the textures. The owner
    /// is not taken over, so the copy starts without one.
    /// </summary>
    public Material(Material original)
        : this(original.Shader)
    {
        Name = original.Name;
        _values.CopyFrom(original._values);
        _keywords.AddRange(original._keywords);
        _renderQueue = original._renderQueue;
    }

    public Shader Shader { get; set; }

    /// <summary>The renderer that may change this material without copying it first.</summary>
    internal Renderer? Owner { get; set; }

    /// <summary>The shader's queue, until another is set.</summary>
    public int RenderQueue
    {
        get => _renderQueue ?? Shader.RenderQueue;
        // A negative number drops the override, and the shader's queue counts again.
        set => _renderQueue = value < 0 ? null : value;
    }

    public Color Color
    {
        // Goes through the shader's tint, which need not be "_Color": on "Face/Lip" this is
        // "_Lip_Color".
        get => GetColor(Shader.Tint);
        set => SetColor(Shader.Tint, value);
    }

    public Texture? MainTexture
    {
        get => GetTexture(PropertyId.MainTexture);
        set => SetTexture(PropertyId.MainTexture, value);
    }

    public Vector2 MainTextureScale
    {
        get => GetVector(_mainTiling).AsVector2();
        // Reads the whole vector first, so that the offset survives a change of scale. The
        // offset's setter keeps the scale in the same way.
        set => SetVector(_mainTiling, GetVector(_mainTiling) with { X = value.X, Y = value.Y });
    }

    public Vector2 MainTextureOffset
    {
        get => new(GetVector(_mainTiling).Z, GetVector(_mainTiling).W);
        set => SetVector(_mainTiling, GetVector(_mainTiling) with { Z = value.X, W = value.Y });
    }

    public bool HasProperty(PropertyId id) => Shader.Defaults.Has(id);

    public void SetFloat(PropertyId id, float value) => _values.SetFloat(id, value);

    public void SetVector(PropertyId id, Vector4 value) => _values.SetVector(id, value);

    public void SetColor(PropertyId id, Color value) => _values.SetColor(id, value);

    public void SetTexture(PropertyId id, Texture? value) => _values.SetTexture(id, value);

    public float GetFloat(PropertyId id) => GetVector(id).X;

    /// <summary>
    /// The first block that holds the id wins, even if its value is zero. Globals are reached only
    /// when neither the material nor the shader has a number for it; after that the result is zero.
    /// </summary>
    public Vector4 GetVector(PropertyId id) =>
        _values.TryGetVector(id, out var value)
        || Shader.Defaults.TryGetVector(id, out value)
        || Shader.Globals.TryGetVector(id, out value)
            ? value
            : default;

    public Color GetColor(PropertyId id) => Color.FromVector(GetVector(id));

    /// <summary>
    /// Unlike numbers, a texture set to null does not end the search: it falls through to the
    /// default and then to the global.
    /// </summary>
    public Texture? GetTexture(PropertyId id) =>
        _values.GetTexture(id) ?? Shader.Defaults.GetTexture(id) ?? Shader.Globals.GetTexture(id);

    public bool IsKeywordEnabled(string keyword) => _keywords.Contains(keyword);

    public void EnableKeyword(string keyword)
    {
        // Keeps each keyword in the list once, because DisableKeyword removes only one entry.
        if (!IsKeywordEnabled(keyword))
            _keywords.Add(keyword);
    }

    public void DisableKeyword(string keyword) => _keywords.Remove(keyword);
}
