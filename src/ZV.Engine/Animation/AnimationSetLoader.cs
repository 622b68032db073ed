namespace ZV.Engine;

/// <summary>
/// Reads a set made of the clips of models, one path a line. A later clip replaces an earlier one of its name.
/// </summary>
internal static class AnimationSetLoader
{
    [AssetLoader(".animations")]
    public static AnimationSet Load(AssetFile file)
    {
        var paths = file.ReadText().Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        var sets = Array.ConvertAll(paths, SetOf);
        return new AnimationSet
        {
            Clips = [.. sets.SelectMany(set => set.Clips).GroupBy(clip => clip.Name, (_, versions) => versions.Last())],
            Bones = [.. sets.SelectMany(set => set.Bones).Distinct()],
        };
    }

    private static AnimationSet SetOf(string path) =>
        (Resources.Resolve(path, typeof(Template)) as Template)?.Root.GetComponentInChildren<Animator>()?.Controller
        ?? throw new InvalidDataException($"There is no animated model '{path}'.");
}
