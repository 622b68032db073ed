namespace ZV.Engine;

/// <summary>
/// Finds the members of a large enumeration by name. The runtime makes its own table anew after each collection.
/// </summary>
public static class EnumNames<T>
    where T : struct, Enum
{
    private static readonly Dictionary<string, T> _members = Enum.GetNames<T>().Zip(Enum.GetValues<T>()).ToDictionary();

    public static T? Find(string name) => _members.TryGetValue(name, out var member) ? member : null;
}
