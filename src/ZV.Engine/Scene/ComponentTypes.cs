using System.Reflection;
using System.Runtime.Loader;

namespace ZV.Engine;

/// <summary>Finds component classes by name in the loaded assemblies that use the engine.</summary>
public static class ComponentTypes
{
    private static readonly Assembly s_engine = typeof(Component).Assembly;
    private static readonly HashSet<Assembly> s_seen = [];
    private static readonly Dictionary<string, List<Type>> s_byName = [];

    /// <summary>Makes sure that an assembly is searched, even if nothing has touched it yet.</summary>
    public static void Include(Assembly assembly)
    {
        if (!s_seen.Add(assembly))
            return;
        var references = assembly.GetReferencedAssemblies();
        if (assembly != s_engine && !references.Any(name => name.Name == s_engine.GetName().Name))
            return;

        foreach (var type in assembly.GetTypes())
        {
            if (!type.IsSubclassOf(typeof(Component)) || type.IsAbstract || type.ContainsGenericParameters)
                continue;
            if (!s_byName.TryGetValue(type.Name, out var types))
                s_byName[type.Name] = types = [];
            types.Add(type);
        }
    }

    /// <summary>The class of that name, or null. Namespaces ("UI.Agent") tell apart classes of one name.</summary>
    public static Type? Find(string name)
    {
        if (Known(name) is { } type)
            return type;
        foreach (var assembly in AssemblyLoadContext.GetLoadContext(s_engine)!.Assemblies.ToArray())
        {
            if (!assembly.IsDynamic)
                Include(assembly);
        }
        return Known(name);
    }

    private static Type? Known(string name)
    {
        if (!s_byName.TryGetValue(name[(name.LastIndexOf('.') + 1)..], out var types))
            return null;
        return types
            .Where(type => ("." + type.FullName!.Replace('+', '.')).EndsWith("." + name, StringComparison.Ordinal))
            .MinBy(type => type.FullName!.Length);
    }
}
