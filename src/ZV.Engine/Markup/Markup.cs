namespace ZV.Engine;

/// <summary>Builds scenes, templates and layouts from their XML. docs/engine.md is the reference.</summary>
public static class Markup
{
    public const string Extension = ".xml";

    /// <exception cref="MarkupException">The markup is faulty.</exception>
    [AssetLoader(Extension)]
    public static Template Load(AssetFile file) => new(Build(Read(file), file).Root);

    /// <summary>Builds a template from a text that is in no file.</summary>
    public static Template Parse(string xml, string name = "Markup") =>
        Load(new AssetFile(name + Extension, () => System.Text.Encoding.UTF8.GetBytes(xml)));

    /// <summary>
    /// Builds and copies a file without running any hook, and lists its faults and unfilled members. A file that needs
    /// arguments is checked where it is included.
    /// </summary>
    public static IReadOnlyList<string> Check(AssetFile file)
    {
        try
        {
            var root = Read(file);
            if (Expander.NeedsArguments(root))
                return [];

            var context = Build(root, file);
            root.Checked(null, context.Root.CopyDormant);
            return [.. context.UnfilledMembers().Distinct()];
        }
        catch (MarkupException error)
        {
            return [error.Message];
        }
    }

    /// <summary>False for a file that can only be included, having a parameter without a default.</summary>
    /// <exception cref="MarkupException">The file is not XML.</exception>
    public static bool StandsAlone(AssetFile file) => !Expander.NeedsArguments(Read(file));

    private static MarkupNode Read(AssetFile file) => MarkupNode.Parse(file.ReadText(), file.Path);

    private static MarkupContext Build(MarkupNode root, AssetFile file) => new(Expander.Expand(root, file));
}
