/*
 * Gathers the Define elements of all .parts files into one dictionary from name to the whole
 * Define node, read at the first use of Definitions and read anew after Frame.Resetting, with
 * names unique across the files.
 */
using System.Collections.Immutable;

namespace ZV.Engine;

/// <summary>The definitions in the content's .parts files, which every markup file can use.</summary>
internal static class StockParts
{
    private const string Extension = ".parts";

    /// <summary>
    /// Lazy keeps an exception from Read too, so a file that fails to read throws at each use until
    /// the next reset.
    /// </summary>
    private static Lazy<ImmutableDictionary<string, MarkupNode>> _definitions = new(Read);

    static StockParts() => Frame.Resetting += () => _definitions = new(Read);

    public static ImmutableDictionary<string, MarkupNode> Definitions => _definitions.Value;

    private static ImmutableDictionary<string, MarkupNode> Read()
    {
        Dictionary<string, MarkupNode> parts = [];
        foreach (var file in Resources.Files.Where(file => file.Extension == Extension))
        {
            foreach (var part in MarkupNode.Parse(file.ReadText(), file.Path).Children)
            {
                if (part.Tag != "Define" || part.Children.Count != 1)
                    throw part.Fault("must be a Define that holds exactly one element");
                if (!parts.TryAdd(part.Require("name"), part))
                    throw part.Fault($"is already defined at {parts[part.Require("name")].Place}", "name");
            }
        }
        return parts.ToImmutableDictionary();
    }
}
