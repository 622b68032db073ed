namespace ZV;

/// <summary>A named look of a map, such as its night. The parts that it leaves out keep the default look.</summary>
public sealed class EnvironmentEvent : Component
{
    public const string DEFAULT_EVENT_NAME = "Default";

    public string EventName = "";
    public float Duration;

    /// <summary>Shapes the change of the light; all else changes evenly.</summary>
    public Curve Curve = Curve.Linear(0, 0, 1, 1);

    public bool IsLight;
    public Color LightColor = Color.White;
    public float LightIntensity;

    public bool IsSky;
    public Color SkySunColor = Color.White;
    public float SkySunColorIntensity;

    public bool IsFog;
    public Color FogColor = Color.White;
    public float FogStart;
    public float FogEnd;

    public bool IsTerrin;
    public Color TerrainColor = Color.White;
    public Color TerrainGrassTintColor = Color.White;

    public bool IsProp;
    public Color PropColor = Color.White;
}
