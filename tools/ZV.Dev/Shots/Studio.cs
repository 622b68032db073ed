/*
 * Creates the sun, meshes and cameras that the shot kinds put around their subject. BoundsOf
 * measures the subject and Frame turns that box and the options into a camera through AddCamera.
 */
using System.Numerics;
using ZV.Engine;

namespace ZV.Dev;

/// <summary>Light, backdrop and camera for things that bring none.</summary>
internal static class Studio
{
    public static void AddSun()
    {
        var sun = new SceneObject("Sun").AddComponent<Light>();
        (sun.Kind, sun.Color) = (LightKind.Directional, new Color(1, 0.94f, 0.8f));
        sun.Transform.EulerAngles = new Vector3(48, 215, 0);
    }

    public static MeshRenderer AddMesh(Mesh mesh, string material, Vector3 position = default, Vector3? scale = null)
    {
        var renderer = new SceneObject(mesh.Name).AddComponent<MeshRenderer>();
        (renderer.Mesh, renderer.Material) = (mesh, Material.Parse(material));
        (renderer.Transform.Position, renderer.Transform.LocalScale) = (position, scale ?? Vector3.One);
        return renderer;
    }

    /// <summary>
    /// The camera is returned so that callers can replace the fog-coloured background or the 45
    /// degree view, as the layout and lineup shots do.
    /// </summary>
    public static Camera AddCamera(Vector3 from, Vector3 at)
    {
        var camera = new SceneObject("Camera") { Tag = Camera.MainTag }.AddComponent<Camera>();
        (camera.Background, camera.FieldOfView) = (Atmosphere.FogColor, 45);
        camera.Transform.Position = from;
        camera.Transform.LookAt(at);
        return camera;
    }

    /// <summary>Adds a camera where the options put it, or else with all of the box in view.</summary>
    public static Camera Frame(Bounds box, ShotOptions options, float pitch)
    {
        const float DistanceInRadii = 2.6f;
        var at = options.Point("at") ?? box.Center;
        // Without options the yaw is 180 - 25 = 155 degrees.
        var turn = Quaternion.Euler(options.Number("pitch") ?? pitch, 180 + (options.Number("yaw") ?? -25), 0);
        // Extents of length 2 give a distance of 5.2. The floor of 0.3 keeps the camera 0.78 away
        // from even an empty box.
        var distance = options.Number("distance") ?? Math.Max(box.Extents.Length(), 0.3f) * DistanceInRadii;
        // A given "from" overrides yaw, pitch and distance, but the camera still looks at the same
        // point.
        return AddCamera(options.Point("from") ?? at - turn * Vector3.Forward * distance, at);
    }

    /// <summary>
    /// The sky is left out because it would swamp the subject's size. With nothing to measure, a
    /// default box keeps Aggregate from throwing on an empty sequence.
    /// </summary>
    public static Bounds BoundsOf(IEnumerable<Renderer> renderers) =>
        renderers
            .Where(renderer => renderer.Material?.Shader.Program != ShaderProgram.Sky)
            .Select(renderer => renderer.Bounds)
            .DefaultIfEmpty(new Bounds(Vector3.Zero, Vector3.One))
            .Aggregate((all, next) => all.Including(next));
}
