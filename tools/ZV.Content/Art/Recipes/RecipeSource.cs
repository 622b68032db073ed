/*
 * Splits recipe text into tokens and nests its lines by indentation, with a stack of the lines
 * that can still take children.
 */
using System.Text.RegularExpressions;

namespace ZV.Content.Art;

/// <summary>A line as it was written, before variables and definitions are filled in.</summary>
internal sealed partial record RecipeSource(SourceLine Place, string[] Tokens, List<RecipeSource> Children)
{
    // A colour has no blank after its '#'.
    [GeneratedRegex(@"(^|\s)#(\s.*)?$")]
    private static partial Regex Comment { get; }

    /// <summary>
    /// Quotes hold blanks together, so name="a b" is one token.
    /// </summary>
    [GeneratedRegex("(?:[^\\s\"]|\"[^\"]*\")+")]
    private static partial Regex Token { get; }

    public static List<RecipeSource> Parse(string file, string text)
    {
        List<RecipeSource> top = [];
        Stack<(int Indent, List<RecipeSource> Lines)> open = new([(-1, top)]);
        var lines = text.ReplaceLineEndings("\n").Split('\n').Select(line => Comment.Replace(line, "")).ToArray();
        for (var i = 0; i < lines.Length; i++)
        {
            var (place, line) = (new SourceLine(file, i + 1), lines[i].TrimEnd());
            // Comments are gone by now, so one may follow the backslash. The place stays that of
            // the first line.
            while (line.EndsWith('\\') && i + 1 < lines.Length)
                line = line[..^1] + lines[++i].TrimEnd();
            if (line == "")
                continue;

            var indent = line.Length - line.TrimStart().Length;
            // With indents of 0, 4 and 2, the third line closes the second and belongs to the
            // first. The entry at -1 is never closed, as an indent is at least 0.
            while (open.Peek().Indent >= indent)
                open.Pop();
            var source = new RecipeSource(place, [.. Token.Matches(line).Select(t => t.Value.Replace("\"", ""))], []);
            open.Peek().Lines.Add(source);
            open.Push((indent, source.Children));
        }
        return top;
    }
}
