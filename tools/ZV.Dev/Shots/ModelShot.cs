/*
 * Instantiates a template, runs it for a moment and then builds ground, sun, sky and fog scaled to
 * its bounds. Find is also what LineupShot uses to get its models. It compares whole path segments
 * from the end, ignoring case, so "wolf" matches "Monsters/Wolf" but not "Monsters/Werewolf".
 */
using System.Numerics;
using ZV.Desktop;
using ZV.Engine;

namespace ZV.Dev;

/// <summary>A model, or any template, standing in the sun.</summary>
internal sealed class ModelShot : IShotKind
{
    private const float DefaultSeconds = 0.3f;

    public string Name => "model";

    public IEnumerable<string> List() =>
        Resources.Files.Where(file => file.Extension is ".glb" or ".gltf").Select(file => file.Key);

    /// <summary>By its path, or the end of it.</summary>
    public static Template? Find(string name) =>
        Resources
            .List("")
            .Where(path => $"/{path}".EndsWith($"/{name}", StringComparison.OrdinalIgnoreCase))
            .Select(Resources.Load<Template>)
            .FirstOrDefault(found => found is not null);

    public bool Stage(HeadlessHost host, string name, ShotOptions options)
    {
        if (Find(name) is not { } template)
            return false;

        var model = template.Instantiate();
        // A model without an animator yields null here, which fails just like an unknown clip.
        if (options.Text("clip") is { } clip && model.GetComponentInChildren<Animator>()?.Play(clip) != true)
            throw new StartupException($"'{name}' has no clip '{clip}'.");

        host.Run(options.Number("time") ?? DefaultSeconds);

        var box = Studio.BoundsOf(model.GetComponentsInChildren<Renderer>());
        // The floor of 2 keeps the surroundings usable for tiny models: shadows then reach 8, and
        // fog runs from 6 to 32.
        var reach = Math.Max(box.Size.Length(), 2);
        Quality.ShadowDistance = reach * 4;
        Studio.AddSun();
        Studio.AddMesh(
            StockMeshes.Cube,
            "Lit; _Color = #8A9BA0",
            box.Center with
            {
                Y = Math.Min(box.Min.Y, 0) - 0.5f,
            },
            new Vector3(reach * 200, 1, reach * 200)
        );
        Studio.AddMesh(StockMeshes.Sky, "Sky");
        (Atmosphere.Fog, Atmosphere.FogStart, Atmosphere.FogEnd) = (true, reach * 3, reach * 16);
        Studio.Frame(box, options, pitch: 14);
        return true;
    }
}
