namespace ZV.Engine;

/// <summary>The scene's fog and the light that falls in the shade.</summary>
public static class Atmosphere
{
    public static readonly Color DefaultFogColor = new(0.76f, 0.87f, 0.96f);

    static Atmosphere()
    {
        Apply(null);
        Frame.Resetting += () => Apply(null);
    }

    public static bool Fog { get; set; }
    public static Color FogColor { get; set; }

    /// <summary>The fog thickens evenly from this depth to <see cref="FogEnd"/>.</summary>
    public static float FogStart { get; set; }
    public static float FogEnd { get; set; }

    /// <summary>The light on faces that look up.</summary>
    public static Color AmbientSky { get; set; }

    /// <summary>The light on faces that look down.</summary>
    public static Color AmbientGround { get; set; }

    internal static void Apply(SceneAtmosphere? settings)
    {
        settings ??= new SceneAtmosphere { Fog = false };
        (Fog, FogColor, FogStart, FogEnd) = (settings.Fog, settings.FogColor, settings.FogStart, settings.FogEnd);
        (AmbientSky, AmbientGround) = (settings.AmbientSky, settings.AmbientGround);
    }
}
