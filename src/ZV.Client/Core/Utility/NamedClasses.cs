using System.Runtime.CompilerServices;

namespace ZV;

/// <summary>
/// Makes the class that bears a name from the design data or a script, which is how a skill, a quest or a condition
/// gets code of its own.
/// </summary>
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
            _known[key] = type = Find(prefix + name);
        return Make(type, arguments);
    }

    /// <summary>Takes any text, such as one from a script.</summary>
    public static T? Create(string className, params ReadOnlySpan<object?> arguments) =>
        Make(Find(className), arguments);

    private static Type? Find(string className)
    {
        // The lookup would read commas and brackets as type syntax.
        var type = className.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '.' or '_')
            ? typeof(T).Assembly.GetType(className)
            : null;
        return type is { IsAbstract: false } && type.IsAssignableTo(typeof(T)) ? type : null;
    }

    private static T? Make(Type? type, ReadOnlySpan<object?> arguments) =>
        type is null ? null : (T?)Activator.CreateInstance(type, arguments.ToArray());
}
