using System.Text.Json;

namespace ZParam3;

/// <summary>
/// A language's translations: one JSON object from "Table\Column\row\kind" to text, in a meaningful order.
/// </summary>
public static class LanguageFile
{
    /// <summary>The kind of key whose row is a design name; with any other kind it is a decimal number.</summary>
    public const string NamedRow = "ID";

    public static string Key(string table, string column, int row) => $@"{table}\{column}\{row}\INT";

    /// <exception cref="JsonException">The bytes are not an object of texts.</exception>
    public static List<KeyValuePair<string, string>> Read(byte[] bytes)
    {
        using var document = JsonDocument.Parse(new MemoryStream(bytes));
        var root = document.RootElement;
        if (
            root.ValueKind != JsonValueKind.Object
            || root.EnumerateObject().Any(entry => entry.Value.ValueKind != JsonValueKind.String)
        )
            throw new JsonException("A language file is one object whose values are texts.");

        return [.. root.EnumerateObject().Select(entry => KeyValuePair.Create(entry.Name, entry.Value.GetString()!))];
    }

    public static byte[] Write(IEnumerable<KeyValuePair<string, string>> entries)
    {
        using var bytes = new MemoryStream();
        using (var json = new Utf8JsonWriter(bytes, new JsonWriterOptions { Indented = true }))
        {
            json.WriteStartObject();
            foreach (var (key, text) in entries)
                json.WriteString(key, text);
            json.WriteEndObject();
        }
        return bytes.ToArray();
    }
}
