namespace ZV;

/// <summary>The values behind the developer option boxes.</summary>
public static class MessageBoxDevOption_Data
{
    private static readonly Dictionary<string, int> _data = [];

    /// <summary>Stores the value only when the key is new.</summary>
    public static void init(string key, int value) => _data.TryAdd(key, value);

    public static int getValue(string key) => _data.GetValueOrDefault(key);

    public static void setValue(string key, int value) => _data[key] = value;
}
