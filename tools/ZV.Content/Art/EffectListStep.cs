/*
 * Writes one markup element whose attribute holds the paths of all effect templates, parted by
 * spaces, for the effect pool to read.
 */
using System.Xml.Linq;

namespace ZV.Content.Art;

/// <summary>Lists every effect template in the template of the effect pool.</summary>
public sealed class EffectListStep : ContentStep
{
    private const string Folder = "FX/Prefabs";
    private const string Container = "FXContainer";

    public override IEnumerable<ContentJob> Jobs(string contentRoot)
    {
        var templates = Files(contentRoot, Folder, "*.xml");
        // Paths are relative to the folder, without extension and with forward slashes, so
        // Fire\Small.xml becomes Fire/Small on every platform.
        var paths = templates.Select(file =>
            Path.ChangeExtension(Path.GetRelativePath(Path.Combine(contentRoot, Folder), file), null).Replace('\\', '/')
        );
        var markup = new XElement(Container, new XAttribute("templatePaths", string.Join(' ', paths)));
        yield return new ContentJob(Folder, templates, output => output.AddMarkup($"{Folder}/{Container}", markup));
    }
}
