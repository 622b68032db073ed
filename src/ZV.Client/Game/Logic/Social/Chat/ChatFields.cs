using System.Globalization;

namespace ZV;

/// <summary>Writes and reads the "key:value|key:value" texts in which lines, links and boasts travel.</summary>
internal sealed class ChatFields
{
    public const char Separator = '|';

    private readonly List<string> _fields = [];

    /// <summary>A key gets its colon here unless it brings one.</summary>
    public ChatFields Add(string key, object value) => AddAsIs(key.EndsWith(':') ? key : key + ":", value);

    public ChatFields AddAsIs(string key, object value)
    {
        _fields.Add(string.Create(CultureInfo.InvariantCulture, $"{key}{value}"));
        return this;
    }

    public override string ToString() => string.Join(Separator, _fields);

    /// <summary>With a separator behind the last field too.</summary>
    public string Terminated() => ToString() + Separator;

    public static string Text(string field, string key) => field.Replace(key.EndsWith(':') ? key : key + ":", "");

    public static int Number(string field, string key) => ToInt(Text(field, key));

    public static float Real(string field, string key) =>
        float.TryParse(Text(field, key), CultureInfo.InvariantCulture, out var value) ? value : 0;

    public static int ToInt(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : 0;
}
