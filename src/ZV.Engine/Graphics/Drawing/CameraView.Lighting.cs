/*
 * Chooses the lights, fog and shadows of a view. CollectLights runs once per camera, before
 * culling, because Cull needs the shadow frustum that it aims; Illuminate then gives each item in
 * view its share of the sorted list.
 */
namespace ZV.Engine;

public sealed partial class CameraView
{
    private readonly List<ViewLight> _lights = [];

    public ShadowView Shadows { get; } = new();
    public Vector3 AmbientSky => Atmosphere.AmbientSky.ToVector().AsVector3();
    public Vector3 AmbientGround => Atmosphere.AmbientGround.ToVector().AsVector3();

    /// <summary>Dotted with a point, gives 0 where the fog starts and 1 where it hides everything.</summary>
    public Vector4 FogPlane { get; private set; }

    /// <summary>Its alpha is 0 when there is no fog.</summary>
    public Vector4 FogColor { get; private set; }

    private void CollectLights(Camera camera)
    {
        // Orthographic cameras draw the interface, which stands in no weather.
        var fog = Atmosphere.Fog && !camera.Orthographic;
        var thickness = Math.Max(Atmosphere.FogEnd - Atmosphere.FogStart, 0.001f);
        // The distance ahead of the camera, less the start, over the thickness: with fog from 10
        // to 30, a point 20 ahead gives (20 - 10) / 20 = 0.5.
        FogPlane = fog
            ? new Vector4(Forward, -Vector3.Dot(Forward, Position) - Atmosphere.FogStart) / thickness
            : default;
        FogColor = Atmosphere.FogColor.WithAlpha(fog ? 1 : 0).ToVector();

        _lights.Clear();
        foreach (var light in Light.Running)
        {
            if (light is { Intensity: > 0, Range: > 0 } && (light.CullingMask & camera.CullingMask) != 0)
                _lights.Add(ViewLight.Of(light));
        }
        // Brightest first, so that Illuminate, which takes lights in this order until the room is
        // used up, leaves out the weakest.
        _lights.Sort(static (a, b) => b.Color.LengthSquared().CompareTo(a.Color.LengthSquared()));

        var sun = _lights.Find(static light => light.Source is { Kind: LightKind.Directional, CastsShadows: true });
        if (sun.Source is not null && Quality.Shadows && Quality.ShadowDistance > 0 && !camera.Orthographic)
            Shadows.Aim(sun.Source, camera);
    }

    private void Illuminate(DrawItem item, Renderer renderer, Shader shader)
    {
        var lit = shader.Has(ShaderFeatures.Lit);
        if (!lit && shader.Program != ShaderProgram.Sky)
            return;

        var room = lit ? Math.Min(Quality.PixelLightCount, DrawItem.MaxLights) : 0;
        foreach (var light in _lights)
        {
            if (!Layers.Includes(light.Source!.CullingMask, renderer.SceneObject.Layer))
                continue;
            // The brightest directional light that includes the layer becomes the sun. A further
            // one competes for the other places, and Reaches lets it through since its Place.W is
            // 0.
            if (item.Sun.Source is null && light.Source.Kind == LightKind.Directional)
                item.Sun = light;
            else if (item.Lights.Count < room && light.Reaches(_bounds))
                item.Lights.Add(light);
        }
        // The map belongs to one light only, so an item whose sun is another light gets no shadow.
        item.Shadowed =
            lit
            && renderer.ReceivesShadows
            && Shadows.Light is not null
            && Shadows.Light == item.Sun.Source
            && Shadows.Frustum.Touches(_bounds);
    }
}
