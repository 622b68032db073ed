using System.Globalization;

namespace ZParam3.Schema;

/// <summary>A row's name and id, written "Name", "Name id" or, for a text that needs no name, "id".</summary>
public readonly struct NamedId(string? name, int id)
{
    /// <summary>Ids that the servers fix all lie below this.</summary>
    public const int FirstAllotted = 1_000_000;

    /// <summary>Allotted ids all lie below this.</summary>
    public const int AllottedEnd = 1_000_000_000;

    public string? Name { get; } = name;
    public int Id { get; } = id;

    /// <summary>
    /// The id of a name without a fixed number. Saved data holds these, so the hash (FNV-1a) must never change.
    /// </summary>
    public static int Allot(string name)
    {
        var hash = 2166136261;
        foreach (var character in name)
            hash = unchecked((hash ^ character) * 16777619);
        return FirstAllotted + (int)(hash % (AllottedEnd - FirstAllotted));
    }

    public static NamedId? Parse(string text)
    {
        var words = DefinitionSyntax.Words(text);
        return words.Length switch
        {
            1 when DefinitionSyntax.IsName(words[0]) => new NamedId(words[0], Allot(words[0])),
            1 when Number(words[0]) is { } id => new NamedId(null, id),
            2 when DefinitionSyntax.IsName(words[0]) && Number(words[1]) is { } id => new NamedId(words[0], id),
            _ => null,
        };
    }

    /// <summary>Splits a line of content/texts, "T_NAME [id] = English".</summary>
    public static (NamedId Id, string Text)? ParseTextLine(string line)
    {
        var equals = line.IndexOf('=');
        if (equals < 0 || Parse(line.Substring(0, equals)) is not { } id)
            return null;

        return (id, line.Substring(equals + 1).Trim());
    }

    private static int? Number(string word) =>
        int.TryParse(word, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value) ? value : null;
}
