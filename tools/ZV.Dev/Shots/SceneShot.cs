/*
 * Loads a scene, lets it run and leaves it to its own cameras if it has some and the options place
 * none. Otherwise those cameras are switched off and the studio frames the scene.
 */
using ZV.Engine;

namespace ZV.Dev;

/// <summary>
/// A scene through its own cameras or, when it has none or the options place one, through the studio's.
/// </summary>
internal sealed class SceneShot : IShotKind
{
    private const float DefaultSeconds = 1;

    public string Name => "scene";

    public IEnumerable<string> List() => Resources.List("Scenes").Select(path => Path.GetFileName(path));

    public bool Stage(HeadlessHost host, string name, ShotOptions options)
    {
        if (!List().Contains(name, StringComparer.OrdinalIgnoreCase))
            return false;

        Scenes.Load(name);
        host.Run(options.Number("time") ?? DefaultSeconds);

        // Either point alone counts as placing the camera.
        var placed = (options.Point("from") ?? options.Point("at")) is not null;
        if (Camera.All.Count > 0 && !placed)
            return true;

        Scenes.FindAll<Camera>().ForEach(camera => camera.Enabled = false);
        var box = Studio.BoundsOf(Scenes.FindAll<Renderer>());
        // A placed camera gets a fixed box of 12, so its default distance does not grow with the
        // scene.
        Studio.Frame(
            placed ? box with { Size = new(12) } : box with { Size = box.Size * 0.7f },
            options,
            pitch: placed ? 25 : 45
        );
        if (!placed)
            (Atmosphere.Fog, Quality.ShadowDistance) = (false, box.Size.Length() * 1.6f);
        return true;
    }
}
