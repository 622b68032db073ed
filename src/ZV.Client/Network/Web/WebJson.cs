using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace ZV.Network;

/// <summary>
/// Records in the JSON that each <see cref="JsonService"/> speaks: public fields in order, enumerations by name, ASCII
/// only.
/// </summary>
public static class WebJson
{
    private static readonly JsonSerializerOptions _plain = new()
    {
        IncludeFields = true,
        NumberHandling = JsonNumberHandling.AllowReadingFromString,
        Converters = { new JsonStringEnumConverter(), new PlainValueConverter() },
    };

    private static readonly JsonSerializerOptions _reading = new(_plain);

    static WebJson() => _reading.Converters.Insert(0, new NullAsZero());

    /// <exception cref="JsonException">The text is no JSON, or does not fit the record.</exception>
    public static T? Read<T>(string text) => JsonSerializer.Deserialize<T>(text.TrimStart('\uFEFF'), _reading);

    public static string Write(object? value) =>
        value switch
        {
            null => "null",
            bool flag => flag ? "true" : "false",
            string or Enum => Quote($"{value}"),
            long number when (Int128)(double)number != number => Quote(number.ToString(CultureInfo.InvariantCulture)),
            IFormattable number => number.ToString(null, CultureInfo.InvariantCulture),
            IEnumerable list => $"[{string.Join(',', list.Cast<object?>().Select(Write))}]",
            _ => $"{{{string.Join(',', Members(value))}}}",
        };

    private static IEnumerable<string> Members(object record) =>
        record
            .GetType()
            .GetFields(BindingFlags.Public | BindingFlags.Instance)
            .OrderBy(field => field.MetadataToken)
            .Select(field => $"{Quote(field.Name)}:{Write(field.GetValue(record))}");

    private static string Quote(string text) => $"\"{string.Concat(text.Select(Escape))}\"";

    private static string Escape(char character) =>
        character switch
        {
            '"' or '\\' => $@"\{character}",
            '\b' => @"\b",
            '\t' => @"\t",
            '\n' => @"\n",
            '\f' => @"\f",
            '\r' => @"\r",
            '<' or < ' ' or > '~' => $@"\u{(int)character:X4}",
            _ => character.ToString(),
        };

    /// <summary>Reads null as zero or false.</summary>
    private sealed class NullAsZero : JsonConverterFactory
    {
        public override bool CanConvert(Type type) => type.IsPrimitive || type.IsEnum;

        public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
            (JsonConverter)Activator.CreateInstance(typeof(Converter<>).MakeGenericType(type))!;

        private sealed class Converter<T> : JsonConverter<T>
            where T : struct
        {
            public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
                reader.TokenType == JsonTokenType.Null ? default : JsonSerializer.Deserialize<T>(ref reader, _plain);

            public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
                JsonSerializer.Serialize(writer, value, _plain);
        }
    }
}
