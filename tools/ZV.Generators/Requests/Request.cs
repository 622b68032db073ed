using System.Text.RegularExpressions;

namespace ZV.Generators.Requests;

/// <summary>One request of the game sender: its signature, and the options on the indented lines below it.</summary>
internal sealed class Request(string name, string signature)
{
    private static readonly Regex _parameter = new(@"\s*((?:[^<,]|<.*?>(?=[ ?]))+) (\w+)(?:,|$)");
    private static readonly string[] _knownOptions =
    [
        "custom",
        "connected",
        "untested",
        "timed",
        "secure",
        "kept",
        "tested",
        "sends",
        "awaits",
        "slot",
        "handler",
        "with",
    ];

    private readonly Dictionary<string, string> _options = [];

    public string Name => name;

    public string Signature => $"void {name}({signature})";

    public string Message => Option("sends") ?? Regex.Replace(name, "^(Req|Send|Sync)_?", "$1_");

    /// <summary>The message whose lock the request takes, if any.</summary>
    public string? Answer =>
        Has("custom") || Has("connected") || Has("untested") ? null : Option("awaits") ?? AsAnswer(Message);

    /// <summary>The type of the callback that is parked. A custom request parks its own.</summary>
    public string? CallbackType => Has("custom") ? null : Parameters.FirstOrDefault(p => p.Name == "callback").Type;

    public string Slot => Option("slot") ?? $"{AsAnswer(name)}Callback";

    /// <summary>Null unless the answer's arguments can go to the callback as they are.</summary>
    public string? PlainHandler =>
        Answer is null || CallbackType is null || Option("handler") == "none"
            ? null
            : Option("handler") ?? AsAnswer(name);

    public IEnumerable<string> Arguments =>
        [
            .. Has("timed") ? ["TimeKey.Value", "TimeKey.Delta"] : Array.Empty<string>(),
            .. Option("with") is { } given ? [given] : Parameters.Select(p => p.Name).Where(p => p != "callback"),
        ];

    private IEnumerable<(string Type, string Name)> Parameters =>
        _parameter.Matches(signature).Cast<Match>().Select(match => (match.Groups[1].Value, match.Groups[2].Value));

    public bool Has(string option) => _options.ContainsKey(option);

    /// <returns>Whether the line held only known options.</returns>
    public bool AddOptions(string line)
    {
        var options = line.StartsWith("with ", StringComparison.Ordinal)
            ? [line.Split([' '], 2)]
            : line.Split(' ').Select(option => option.Split('=')).ToList();
        foreach (var option in options)
            _options[option[0]] = option.Last();
        return options.All(option => _knownOptions.Contains(option[0]));
    }

    private static string AsAnswer(string request) => Regex.Replace(request, "^Req", "Res");

    private string? Option(string option) => _options.TryGetValue(option, out var value) ? value : null;
}
