using System.Runtime.CompilerServices;

namespace ZV;

/// <summary>Makes the class that bears the name of a design id, which is how a skill or buff gets code of its own.</summary>
internal static class NamedClasses<T>
    where T : class
{
    private static readonly Dictionary<(string Prefix, int Name), Type?> _known = [];

    /// <summary>Null when no class of that name is a <typeparamref name="T"/>.</summary>
    public static T? Create<TName>(string prefix, TName name, params ReadOnlySpan<object?> arguments)
        where TName : struct, Enum
    {
        var key = (prefix, Unsafe.BitCast<TName, int>(name));
        if (!_known.TryGetValue(key, out var type))
            _known[key] = type = typeof(T).Assembly.GetType(prefix + name);
        return type is { IsAbstract: false } && type.IsAssignableTo(typeof(T))
            ? (T?)Activator.CreateInstance(type, arguments.ToArray())
            : null;
    }
}
