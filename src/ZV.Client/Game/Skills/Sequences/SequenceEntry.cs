using System.Globalization;

namespace ZV.Skill;

/// <summary>
/// Reads the members of one object of a skill action file. A missing or mistyped one is a
/// <see cref="FormatException"/>.
/// </summary>
internal static class SequenceEntry
{
    public static int Number(this Dictionary<string, object> map, string key) => Read<int>(map, key);

    public static string Text(this Dictionary<string, object> map, string key) =>
        map.TryGetValue(key, out var value) && value is null ? "" : Read<string>(map, key);

    /// <summary>An integer that may also be written as text.</summary>
    public static int LooseNumber(this Dictionary<string, object> map, string key) =>
        int.TryParse(Read<object>(map, key).ToString(), CultureInfo.InvariantCulture, out var number)
            ? number
            : throw Faulty(key);

    public static List<T> Items<T>(this Dictionary<string, object> map, string key) =>
        [.. Read<Array>(map, key).Cast<object>().Select(item => item is T typed ? typed : throw Faulty(key))];

    public static List<int> Offset(this Dictionary<string, object> map, string key) =>
        map.Items<int>(key) is { Count: >= 2 } pair ? pair : throw Faulty(key);

    /// <summary>Null when the key is absent.</summary>
    public static List<Dictionary<string, object>>? Objects(this Dictionary<string, object> map, string key) =>
        map.ContainsKey(key) ? map.Items<Dictionary<string, object>>(key) : null;

    public static FormatException Faulty(string key) => new($"\"{key}\" is missing or malformed.");

    private static T Read<T>(Dictionary<string, object> map, string key) =>
        map.GetValueOrDefault(key) is T value ? value : throw Faulty(key);
}
