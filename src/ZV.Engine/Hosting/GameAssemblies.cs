using System.Reflection;
using System.Runtime.Loader;

namespace ZV.Engine;

/// <summary>
/// The engine and the assemblies around it that use it: where components, loaders and markup words live.
/// </summary>
internal static class GameAssemblies
{
    private const BindingFlags StaticMethods =
        BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static Type[] Types { get; } = [.. Find().SelectMany(assembly => assembly.GetTypes())];

    /// <summary>The methods of static classes that carry an attribute.</summary>
    public static IEnumerable<(T Mark, MethodInfo Method)> Marked<T>()
        where T : Attribute =>
        from type in Types
        where type.IsAbstract && type.IsSealed
        from method in type.GetMethods(StaticMethods)
        where method.IsDefined(typeof(T), inherit: false)
        select (method.GetCustomAttribute<T>()!, method);

    /// <summary>
    /// Follows references, as a program that was published into one file has no assemblies beside it.
    /// </summary>
    private static IEnumerable<Assembly> Find()
    {
        var engine = typeof(GameAssemblies).Assembly;
        var context = AssemblyLoadContext.GetLoadContext(engine)!;
        var found = new SortedDictionary<string, Assembly>(StringComparer.Ordinal);
        var open = new Stack<Assembly>(context.Assemblies.Where(assembly => IsOurs(assembly.GetName())));
        while (open.TryPop(out var assembly))
        {
            if (!found.TryAdd(assembly.GetName().Name!, assembly))
                continue;

            foreach (var reference in assembly.GetReferencedAssemblies().Where(IsOurs))
                open.Push(context.LoadFromAssemblyName(reference));
        }
        return found
            .Values.Where(assembly =>
                assembly.GetReferencedAssemblies().Any(name => name.Name == engine.GetName().Name)
            )
            .Prepend(engine);
    }

    private static bool IsOurs(AssemblyName name) => name.Name!.StartsWith("ZV", StringComparison.Ordinal);
}
