namespace ZV;

/// <summary>Makes the class that bears the name of a design id, which is how a skill or buff gets code of its own.</summary>
internal static class NamedClasses
{
    private static readonly Dictionary<string, Type?> Known = [];

    /// <summary>Null when no class of that name is a <typeparamref name="T"/>.</summary>
    public static T? Create<T>(string fullName, params object?[] arguments)
        where T : class
    {
        if (!Known.TryGetValue(fullName, out var type))
            Known[fullName] = type = typeof(NamedClasses).Assembly.GetType(fullName);
        return type is { IsAbstract: false } && type.IsAssignableTo(typeof(T))
            ? (T?)Activator.CreateInstance(type, arguments)
            : null;
    }
}
