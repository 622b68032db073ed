using System.Reflection;
using System.Runtime.Loader;

namespace ZV.Engine;

/// <summary>The engine and the assemblies beside it that use it: where components, loaders and markup words live.</summary>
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

    private static IEnumerable<Assembly> Find()
    {
        var engine = typeof(GameAssemblies).Assembly;
        var context = AssemblyLoadContext.GetLoadContext(engine)!;
        return Directory
            .GetFiles(AppContext.BaseDirectory, "ZV*.dll")
            .Order(StringComparer.Ordinal)
            .Select(path => context.LoadFromAssemblyName(AssemblyName.GetAssemblyName(path)))
            .Where(assembly => assembly.GetReferencedAssemblies().Any(name => name.Name == engine.GetName().Name))
            .Prepend(engine);
    }
}
