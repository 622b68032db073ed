using ZV.Engine;

namespace ZV.Content.Art;

/// <summary>A line of a recipe, "command word word option=value", with the lines indented under it.</summary>
public sealed class RecipeLine
{
    private readonly List<string> _words = [];
    private readonly OrderedDictionary<string, string> _options = [];
    private readonly HashSet<string> _asked = [];

    private readonly string _calledBy;

    /// <param name="calledBy">Says which line called the definition that this one is in.</param>
    public RecipeLine(SourceLine place, IReadOnlyList<string> tokens, string calledBy = "")
    {
        (Place, Command, _calledBy) = (place, tokens[0], calledBy);
        foreach (var token in tokens.Skip(1))
        {
            if (token.Split('=', 2) is [var name, var value])
                _options[name] = value;
            else
                _words.Add(token);
        }
    }

    public SourceLine Place { get; }
    public string Command { get; }
    public IReadOnlyList<string> Words => _words;
    public List<RecipeLine> Children { get; } = [];

    public RecipeException Fault(string message) => new(Place, message + _calledBy);

    public RecipeException Unknown() => Fault($"'{Command}' is not known here");

    public string Word(int index, string meaning) =>
        index < _words.Count ? _words[index] : throw Fault($"'{Command}' needs {meaning}");

    /// <summary>Whether the bare word is there. It no longer counts among <see cref="Words"/>.</summary>
    public bool Flag(string name)
    {
        if (_words.Remove(name))
            _options[name] = "1";
        return Number(name, 0) != 0;
    }

    public string? Text(string name)
    {
        _asked.Add(name);
        return _options.GetValueOrDefault(name);
    }

    public float? Number(string name) => Text(name) is { } text ? ToNumber(text) : null;

    public float Number(string name, float absent) => Number(name) ?? absent;

    public int Whole(string name, int absent, int least = 0) =>
        (int)Number(name, absent) is var value && value >= least
            ? value
            : throw Fault($"'{name}' must be {least} or more");

    public Vector3? Vector(string name) => Text(name) is { } text ? ToVector(text) : null;

    public Color? Color(string name) => Text(name) is { } text ? ToColor(text) : null;

    /// <summary>The options that nobody has asked for by name, in their order.</summary>
    public List<KeyValuePair<string, string>> TakeRest() => [.. _options.Where(option => _asked.Add(option.Key))];

    public float ToNumber(string text)
    {
        try
        {
            return (float)Formula.Evaluate(text, _ => throw new FormatException());
        }
        catch (FormatException)
        {
            throw Fault($"'{text}' is not a number");
        }
    }

    public float[] ToNumbers(string text, int least, int most) =>
        text.Split(',') is var entries && entries.Length >= least && entries.Length <= most
            ? Array.ConvertAll(entries, ToNumber)
            : throw Fault($"'{text}' should be {(least == most ? least : $"{least} to {most}")} numbers");

    /// <summary>One number stands for all three.</summary>
    public Vector3 ToVector(string text) => text.Contains(',') ? new(ToNumbers(text, 3, 3)) : new(ToNumber(text));

    /// <summary>"#rrggbb" or "#rrggbbaa", and after it "*0.8" for a darker shade or "*1.2" for a lighter one.</summary>
    public Color ToColor(string text)
    {
        var entries = text.Split('*', 2);
        if (!Engine.Color.TryParse(entries[0], out var color))
            throw Fault($"'{text}' is not a colour");

        return entries is [_, var shade] ? (color * ToNumber(shade)).WithAlpha(color.A) : color;
    }

    /// <summary>Reports a misspelt option, here or below. Call it once the line has been compiled.</summary>
    public void CheckAllUsed()
    {
        if (_options.Keys.FirstOrDefault(name => !_asked.Contains(name)) is { } unused)
            throw Fault($"'{Command}' has no option '{unused}'");

        Children.ForEach(child => child.CheckAllUsed());
    }
}
