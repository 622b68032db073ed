namespace ZV;

/// <summary>A component of which one exists, on an object that survives scene changes.</summary>
public abstract class SingletonMB<T> : Behaviour
    where T : Behaviour
{
    private static T? _instance;

    /// <summary>
    /// Null until created and once destroyed: code that may run then asks <see cref="Exists"/> first.
    /// </summary>
    public static T Instance => _instance.OrNull()!;

    public static bool Exists => _instance != null;

    /// <summary>Adopts the component that the scene holds, or makes one on a new object.</summary>
    public static void _createSingleton()
    {
        if (Exists)
            return;

        _instance = Scenes.Find<T>() ?? new SceneObject(typeof(T).FullName!).AddComponent<T>();
        _instance.Name += "[Singleton]";
        _instance.SceneObject.SurvivesSceneChange = true;
    }

    public static void _createSingleton(string path, string templateName) =>
        CreateFromTemplate(path, templateName, forceUnload: true);

    public static void _destroySingleton()
    {
        if (Exists)
        {
            // Switched off at once, or a creation later in this frame would adopt the dying object.
            Instance.SceneObject.SetActive(false);
            Instance.SceneObject.Destroy();
        }
        _instance = null;
    }

    private protected static void CreateFromTemplate(string path, string templateName, bool forceUnload)
    {
        if (Exists)
            return;

        ResourceManager.Instance.Load(path, templateName, forceUnload);
        _createSingleton();
    }
}
