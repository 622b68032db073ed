namespace ZV.Engine;

/// <summary>Finds component classes by name.</summary>
public static class ComponentTypes
{
    private static readonly ILookup<string, Type> _byName = GameAssemblies
        .Types.Where(type =>
            type.IsSubclassOf(typeof(Component)) && !type.IsAbstract && !type.ContainsGenericParameters
        )
        .OrderBy(type => type.FullName!.Length)
        .ToLookup(type => type.Name);

    /// <summary>The class of that name, or null. Namespaces ("UI.Agent") tell apart classes of one name.</summary>
    public static Type? Find(string name) =>
        _byName[name[(name.LastIndexOf('.') + 1)..]]
            .FirstOrDefault(type =>
                $".{type.FullName!.Replace('+', '.')}".EndsWith($".{name}", StringComparison.Ordinal)
            );
}
