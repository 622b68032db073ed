namespace ZParam3.Schema;

/// <summary>Line syntax shared by the definition files. The source generator compiles this folder too.</summary>
public static class DefinitionSyntax
{
    private static readonly char[] _blanks = [' ', '\t'];

    /// <summary>The lines that are neither blank nor comments, numbered from 1.</summary>
    public static IEnumerable<(int Number, string Text)> Lines(string source) =>
        source
            .Split('\n')
            .Select((text, index) => (Number: index + 1, Text: text.TrimEnd()))
            .Where(line => line.Text.Length > 0 && !line.Text.TrimStart().StartsWith("#", StringComparison.Ordinal));

    public static string[] Words(string line) => line.Split(_blanks, StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Each unindented line with the words of the indented lines below it.</summary>
    public static List<(string[] Head, List<string> Body)> Blocks(string source)
    {
        List<(string[] Head, List<string> Body)> blocks = [];
        foreach (var (_, text) in Lines(source))
        {
            if (char.IsWhiteSpace(text[0]))
                blocks[blocks.Count - 1].Body.AddRange(Words(text));
            else
                blocks.Add((Words(text), []));
        }
        return blocks;
    }

    public static bool IsName(string word) =>
        word.Length > 0 && !char.IsDigit(word[0]) && word.All(c => c == '_' || (c < 128 && char.IsLetterOrDigit(c)));
}
