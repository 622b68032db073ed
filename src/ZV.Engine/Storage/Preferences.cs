/*
 * Keeps the values as JSON elements in memory and mirrors them to one file. Getters go through
 * Find, which yields nothing when the key is missing or its value is of another JSON kind, so the
 * fallback applies. Setters go through Set, which rewrites the whole file when a value has
 * changed. Load replaces everything in memory, so it has to come before the first change.
 */
using System.Text.Json;

namespace ZV.Engine;

/// <summary>Small values by key that last from one run to the next. Every change is written at once.</summary>
public static class Preferences
{
    private const string FileName = "preferences.json";

    private static readonly JsonSerializerOptions _indented = new() { WriteIndented = true };
    private static Dictionary<string, JsonElement> _values = [];

    public static bool Has(string key) => _values.ContainsKey(key);

    /// <summary>
    /// A stored 2.5, or a number beyond the int range, gives the fallback as well.
    /// </summary>
    public static int GetInt(string key, int fallback = 0) =>
        Find(key, JsonValueKind.Number) is { } value && value.TryGetInt32(out var number) ? number : fallback;

    public static float GetFloat(string key, float fallback = 0) =>
        Find(key, JsonValueKind.Number)?.GetSingle() ?? fallback;

    public static string GetString(string key, string fallback = "") =>
        Find(key, JsonValueKind.String)?.GetString() ?? fallback;

    public static void SetInt(string key, int value) => Set(key, value);

    /// <summary>
    /// JSON has no NaN or infinity and the serializer would throw on them, so they are stored as 0.
    /// </summary>
    public static void SetFloat(string key, float value) => Set(key, float.IsFinite(value) ? value : 0);

    public static void SetString(string key, string value) => Set(key, value);

    public static void Delete(string key)
    {
        if (_values.Remove(key))
            Save();
    }

    internal static void Load()
    {
        _values =
            LocalFiles.Read(
                FileName,
                bytes => JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(TextAsset.Decode(bytes))
            ) ?? [];
        // Other accounts may have been able to read the file that was there.
        if (_values.Count > 0)
            Save();
    }

    private static JsonElement? Find(string key, JsonValueKind kind) =>
        _values.TryGetValue(key, out var value) && value.ValueKind == kind ? value : null;

    private static void Set<T>(string key, T value)
    {
        var element = JsonSerializer.SerializeToElement(value);
        // Setting an equal value again costs no disk write.
        if (_values.TryGetValue(key, out var old) && JsonElement.DeepEquals(old, element))
            return;

        _values[key] = element;
        Save();
    }

    private static void Save()
    {
        // Without a running host, changes stay in memory only. A failed write is logged, and the
        // new value still holds for this run.
        if (Host.Running is not null)
            LocalFiles.TryWrite(FileName, JsonSerializer.Serialize(_values, _indented));
    }
}
