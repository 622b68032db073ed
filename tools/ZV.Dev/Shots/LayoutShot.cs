/*
 * Stages one layout template for a picture. The texts are loaded first, then the template is
 * copied with its sample texts on and shown before a plain camera. The show and hide lists are
 * applied to that copy before the host runs for the asked time.
 */
using ZV.Engine;
using ZV.Toolkit;

namespace ZV.Dev;

/// <summary>
/// A layout as it is written, with its sample texts and without the game's classes. "--show a,b" and "--hide a,b"
/// switch nodes by name.
/// </summary>
internal sealed class LayoutShot : IShotKind
{
    private const float DefaultSeconds = 1;

    public string Name => "layout";

    public IEnumerable<string> List() => Layouts.Paths();

    public bool Stage(HeadlessHost host, string name, ShotOptions options)
    {
        Layouts.LoadTexts();
        // Shared static state, so it is set just around the load and copy and cleared before the
        // early return.
        LayoutPass.ShowsSamples = true;
        // A bare file name takes the first listed path that ends in it; other input is tried as a
        // path itself.
        var path = List().FirstOrDefault(each => Path.GetFileName(each) == name) ?? name;
        var layout = Resources.Load<Template>(path)?.Root.CopyDormant();
        LayoutPass.ShowsSamples = false;
        if (layout is null)
            return false;

        Studio.AddCamera(default, System.Numerics.Vector3.UnitZ).Background = Theme.Current.GetColor("steel-35");
        Layouts.Show(layout);
        Switch(layout, options.Text("show"), true);
        // Hiding comes second, so a node named in both lists ends up inactive.
        Switch(layout, options.Text("hide"), false);
        host.Run(options.Number("time") ?? DefaultSeconds);
        return true;
    }

    private static void Switch(SceneObject layout, string? names, bool active)
    {
        foreach (var node in layout.GetComponentsInChildren<Transform>(includeInactive: true))
        {
            if (names?.Split(',').Contains(node.Name) == true)
                node.SceneObject.SetActive(active);
        }
    }
}
