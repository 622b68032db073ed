/*
 * Treats light, sky, fog, terrain and props as rows of All, so that EnvironmentManager can loop
 * over them without knowing them. The Capture methods read the scene into the default look and
 * answer whether the part exists. The Change methods start tweens from the scene's present values
 * to those of the given look, on an object of the map. A new part needs a flag in EnvironmentEvent
 * and a row here.
 */
namespace ZV;

/// <summary>
/// One part of a map's look: how a set says that it defines it, how it is read and how it is changed.
/// </summary>
/// <param name="Capture">Reads the scene into a set; false when the scene lacks the part.</param>
internal sealed record EnvironmentPart(
    EnvironmentPart.Flag Defined,
    Func<MapRoot, EnvironmentEvent, bool> Capture,
    Action<MapRoot, EnvironmentEvent, float> Change,
    string MissingError
)
{
    private const string Tint = "_Color";
    private const string SunColor = "g_vSunColor";
    private const string SunIntensity = "SunColorIntensity";

    public static readonly EnvironmentPart[] All =
    [
        new(set => ref set.IsLight, CaptureLight, ChangeLight, "환경이벤트(라이트), 조명을 찾을 수 없다."),
        new(set => ref set.IsSky, CaptureSky, ChangeSky, "환경이벤트(스카이), 스카이 매터리얼을 찾을 수 없다."),
        new(set => ref set.IsFog, CaptureFog, ChangeFog, "환경이벤트(포그), 포그 활성이 꺼져있다."),
        new(
            set => ref set.IsTerrin,
            CaptureTerrain,
            ChangeTerrain,
            "환경이벤트(터레인), 커스텀 매터리얼을 찾을 수 없다."
        ),
        new(set => ref set.IsProp, CaptureProps, ChangeProps, "환경이벤트(Porb), 세팅된 프랍 개수가 0이다."),
    ];

    /// <summary>
    /// Gives a reference to the flag, not its value, so the same row serves to test a set and to
    /// mark or unmark it.
    /// </summary>
    public delegate ref bool Flag(EnvironmentEvent set);

    /// <summary>The props' materials are shared assets, which outlive the map.</summary>
    public static void RestoreProps(MapRoot map)
    {
        foreach (var material in map.mapPropMaterials)
            material?.SetColor(Tint, map.mapPropOriginalColor);
    }

    private static Material? SkyOf(MapRoot map) => map.skyDome?.GetComponent<Renderer>()?.OwnMaterial;

    private static bool CaptureLight(MapRoot map, EnvironmentEvent look)
    {
        if (map.mainLight is { } light)
            (look.LightColor, look.LightIntensity) = (light.Color, light.Intensity);
        return map.mainLight is not null;
    }

    private static bool CaptureSky(MapRoot map, EnvironmentEvent look)
    {
        if (SkyOf(map) is not { } sky)
            return false;

        (look.SkySunColor, look.SkySunColorIntensity) = (sky.GetColor(SunColor), sky.GetFloat(SunIntensity));
        return true;
    }

    private static bool CaptureFog(MapRoot map, EnvironmentEvent look)
    {
        (look.FogColor, look.FogStart, look.FogEnd) = (Atmosphere.FogColor, Atmosphere.FogStart, Atmosphere.FogEnd);
        // The values are read even with the fog off, but false then removes the part from use.
        return Atmosphere.Fog;
    }

    private static bool CaptureTerrain(MapRoot map, EnvironmentEvent look)
    {
        if (map.terrain is { } terrain)
            (look.TerrainColor, look.TerrainGrassTintColor) = (terrain.MaterialTemplate.Color, terrain.GrassTint);
        return map.terrain is not null;
    }

    private static bool CaptureProps(MapRoot map, EnvironmentEvent look)
    {
        if (map.mapPropMaterials.Contains(null))
            Logger.error("환경이벤트(Prop), 매터리얼중에 빈값이 있다.");
        look.PropColor = map.mapPropOriginalColor;
        // The default colour comes from the map's own field, not from the materials, which as
        // shared assets may still hold another tint; they are set to match it.
        RestoreProps(map);
        return map.mapPropMaterials.Count > 0;
    }

    /// <summary>
    /// With no main light, null goes to Begin, which logs it and starts nothing.
    /// </summary>
    private static void ChangeLight(MapRoot map, EnvironmentEvent look, float seconds) =>
        EnvironmentTweenLight.Begin(
            map.mainLight?.SceneObject,
            seconds,
            look.LightColor,
            look.LightIntensity,
            look.Curve
        );

    private static void ChangeSky(MapRoot map, EnvironmentEvent look, float seconds)
    {
        if (SkyOf(map) is { } sky)
            EnvironmentTweenMaterial.Begin(
                map.skyDome,
                seconds,
                sky,
                SunColor,
                look.SkySunColor,
                SunIntensity,
                look.SkySunColorIntensity,
                null
            );
    }

    private static void ChangeFog(MapRoot map, EnvironmentEvent look, float seconds) =>
        EnvironmentTweenFog.Begin(map.SceneObject, seconds, look.FogColor, look.FogStart, look.FogEnd, null);

    private static void ChangeTerrain(MapRoot map, EnvironmentEvent look, float seconds)
    {
        if (map.terrain is not { } terrain)
            return;

        // Each change makes a new material from the current one and tweens that. It has to be in
        // place before Begin, which reads the starting colour from it and, by reusing the object's
        // tween, replaces the slot that wrote to the former one.
        terrain.MaterialTemplate = new(terrain.MaterialTemplate);
        EnvironmentTweenMaterial.Begin(
            terrain.SceneObject,
            seconds,
            terrain.MaterialTemplate,
            Tint,
            look.TerrainColor,
            null
        );
        EnvironmentTweenTerrain.Begin(terrain.SceneObject, seconds, terrain, look);
    }

    // An object holds one material tween, so each material has an object of its own, which a later change finds again.
    private static void ChangeProps(MapRoot map, EnvironmentEvent look, float seconds)
    {
        // Empty entries are dropped before the numbering, so for a list of A, null, B the holders
        // are PropTween0 and PropTween1. The names match at the next change as long as the list
        // stays the same.
        foreach (var (index, material) in map.mapPropMaterials.OfType<Material>().Index())
        {
            var name = $"PropTween{index}";
            var holder = map.Transform.Find(name)?.SceneObject ?? new SceneObject(name, map.Transform);
            EnvironmentTweenMaterial.Begin(holder, seconds, material, Tint, look.PropColor, null);
        }
    }
}
