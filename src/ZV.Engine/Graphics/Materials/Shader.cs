namespace ZV.Engine;

/// <summary>A named way of drawing, with the properties that its materials have.</summary>
public sealed class Shader : Asset
{
    private static readonly Dictionary<PropertyId, Matrix4x4> _globalMatrices = [];

    internal Shader(string name, ShaderProgram program, ShaderFeatures features, int renderQueue)
    {
        Name = name;
        Program = program;
        Features = features;
        RenderQueue = renderQueue;
    }

    /// <summary>Vertex colours in sun, shade and fog.</summary>
    public static Shader Lit => StockShaders.ByName["Lit"];

    /// <summary>Values for the properties that a material neither sets nor has a default for.</summary>
    public static PropertyBlock Globals { get; } = new();

    public ShaderProgram Program { get; }
    public ShaderFeatures Features { get; }
    public int RenderQueue { get; }

    /// <summary>The shader's properties, with their starting values.</summary>
    public PropertyBlock Defaults { get; } = new();

    /// <summary>The property that the vertex colours are multiplied by.</summary>
    public PropertyId Tint { get; internal init; } = PropertyId.Color;

    /// <summary>Every shader that can be found runs on every device that the game starts on.</summary>
    public bool IsSupported => true;

    public static IEnumerable<Shader> All => StockShaders.ByName.Values;

    public static Shader? Find(string name) => StockShaders.ByName.GetValueOrDefault(name);

    public static void SetGlobalMatrix(PropertyId id, Matrix4x4 value) => _globalMatrices[id] = value;

    public static Matrix4x4 GetGlobalMatrix(PropertyId id) => _globalMatrices.GetValueOrDefault(id);

    public bool Has(ShaderFeatures features) => (Features & features) != 0;
}
