using System.Text.Json;
using System.Text.Json.Serialization;

namespace ZV;

/// <summary>
/// Turns JSON into plain values: an object into a <c>Dictionary&lt;string, object&gt;</c> in document order, a number
/// into <c>int</c>, <c>long</c> or <c>double</c>, an array into <c>string[]</c> or <c>int[]</c> when its elements are
/// all of that kind and into <c>object[]</c> otherwise (also when empty). Every array is an <c>IList</c>.
/// </summary>
internal sealed class PlainValueConverter : JsonConverter<object>
{
    public override object? Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        ToValue(JsonElement.ParseValue(ref reader));

    public override void Write(Utf8JsonWriter writer, object value, JsonSerializerOptions options) =>
        JsonSerializer.Serialize(writer, value, value.GetType(), options);

    private static object? ToValue(JsonElement element) =>
        element.ValueKind switch
        {
            JsonValueKind.Object => ToMap(element),
            JsonValueKind.Array => ToArray(element),
            JsonValueKind.String => element.GetString(),
            JsonValueKind.Number when element.TryGetInt32(out var number) => number,
            JsonValueKind.Number when element.TryGetInt64(out var number) => number,
            JsonValueKind.Number => element.GetDouble(),
            JsonValueKind.True => true,
            JsonValueKind.False => false,
            _ => null,
        };

    private static Dictionary<string, object> ToMap(JsonElement element)
    {
        Dictionary<string, object> map = [];
        foreach (var member in element.EnumerateObject())
            map[member.Name] = ToValue(member.Value)!;
        return map;
    }

    private static Array ToArray(JsonElement element)
    {
        object?[] values = [.. element.EnumerateArray().Select(ToValue)];
        if (values.Length == 0)
            return values;
        if (values.All(value => value is string))
            return values.Cast<string>().ToArray();

        return values.All(value => value is int) ? values.Cast<int>().ToArray() : values;
    }
}
