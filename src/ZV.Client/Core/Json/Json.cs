using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace ZV;

/// <summary>
/// Reads and writes JSON. Records are matched by their public fields and properties; wherever the type is
/// <c>object</c>, values arrive as <see cref="PlainValueConverter"/> describes. Faulty text throws
/// <see cref="JsonException"/>.
/// </summary>
public static class Json
{
    private static readonly JsonSerializerOptions _options = new()
    {
        IncludeFields = true,
        AllowTrailingCommas = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        NumberHandling = JsonNumberHandling.AllowReadingFromString,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new PlainValueConverter() },
    };

    public static T? Deserialize<T>(string text) => JsonSerializer.Deserialize<T>(text.TrimStart('\uFEFF'), _options);

    public static string Serialize<T>(T value) => JsonSerializer.Serialize(value, _options);

    /// <summary>The record in one of the player's files; null when it is missing, empty or damaged.</summary>
    public static T? Load<T>(string path)
        where T : class =>
        LocalFiles.Read(path, bytes => bytes.Length == 0 ? null : Deserialize<T>(Encoding.UTF8.GetString(bytes)));

    /// <summary>The document as a map, or null when the text is anything but a JSON object.</summary>
    public static Dictionary<string, object>? ParseObject(string text)
    {
        try
        {
            return Deserialize<object>(text) as Dictionary<string, object>;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
