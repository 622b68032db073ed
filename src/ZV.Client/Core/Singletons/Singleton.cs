namespace ZV;

/// <summary>A plain service of which one exists, from an explicit creation to an explicit drop.</summary>
public abstract class Singleton<T>
    where T : class
{
    private static T? _instance;

    /// <summary>Null until created: code that may run earlier asks <see cref="Exists"/> first.</summary>
    public static T Instance => _instance!;

    public static bool Exists => _instance is not null;

    public static void _createSingleton(params object[] constructor_args) =>
        _instance ??= (T)(
            constructor_args.Length == 0
                ? Activator.CreateInstance(typeof(T), nonPublic: true)!
                : Activator.CreateInstance(typeof(T), constructor_args)!
        );

    public static void _destroySingleton() => _instance = null;
}
