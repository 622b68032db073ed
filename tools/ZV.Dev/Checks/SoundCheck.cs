using System.Text.RegularExpressions;
using ZV.Content;
using ZV.Engine;

namespace ZV.Dev;

/// <summary>Finds the sounds that code and content name but no recipe makes; the game would just stay silent.</summary>
internal sealed partial class SoundCheck : ICheck
{
    public string Name => "sounds";

    [GeneratedRegex("""(?<=["/])Snd[A-Z]*_\w+""")]
    private static partial Regex InCode { get; }

    [GeneratedRegex(@"\bSnd[A-Z]*_\w+")]
    private static partial Regex InContent { get; }

    public IEnumerable<string> Run()
    {
        var known = Resources.List("Sound/Prefabs").Select(path => Path.GetFileName(path)).ToHashSet();
        var code = ContentStep.Files(Path.GetDirectoryName(SampleContent.Source)!, "src/ZV.Client", "*.cs");
        var content = ContentStep
            .Files(SampleContent.Source, "", "*")
            .Where(file => Path.GetExtension(file) != ".sound");
        return from file in code.Concat(content)
            from line in File.ReadLines(file).Index()
            from use in (Path.GetExtension(file) == ".cs" ? InCode : InContent).Matches(line.Item)
            where !known.Contains(use.Value) && !known.Any(name => IsVariant(name, use.Value))
            select $"{new SourceLine(file, line.Index + 1)}: no recipe in content/art/sounds makes '{use.Value}'";
    }

    /// <summary>A name may be only the stem of numbered sounds, one of which is picked as the game runs.</summary>
    private static bool IsVariant(string name, string stem) =>
        name.StartsWith(stem, StringComparison.Ordinal) && char.IsDigit(name[^1]);
}
