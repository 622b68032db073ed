namespace ZV;

/// <summary>Makes the class that bears the name of a design id, which is how a skill or buff gets code of its own.</summary>
internal static class NamedClasses
{
    /// <summary>Null when no class of that name is a <typeparamref name="T"/>.</summary>
    public static T? Create<T>(string fullName, params object?[] arguments)
        where T : class =>
        typeof(NamedClasses).Assembly.GetType(fullName) is { IsAbstract: false } type && type.IsAssignableTo(typeof(T))
            ? (T?)Activator.CreateInstance(type, arguments)
            : null;
}
