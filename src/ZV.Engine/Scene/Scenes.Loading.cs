namespace ZV.Engine;

public static partial class Scenes
{
    public const string BootScene = "Main";

    private const string Folder = "Scenes/";

    private static readonly Dictionary<string, int> _indices = new(StringComparer.OrdinalIgnoreCase)
    {
        [BootScene] = 0,
    };

    /// <summary>Raised after a scene's creation and enable hooks, before its start hooks.</summary>
    public static event Action<Scene>? Loaded;

    /// <summary>Raised with the name of a scene that is missing or faulty.</summary>
    public static event Action<string>? Failed;

    public static Scene Current { get; private set; } = new("", 0);

    /// <summary>Replaces the scene inside the call. A missing or faulty one is logged and changes nothing.</summary>
    public static void Load(string name) => Enter(name, Read(name));

    /// <summary>Reads the scene in the next frame and replaces the present one in the frame after.</summary>
    public static Operation LoadAsync(string name)
    {
        var operation = new Operation();
        MainThread.Post(() =>
        {
            var template = Read(name);
            operation.Progress = 0.9f;
            MainThread.Post(() => Enter(name, template));
            MainThread.Post(operation.Complete);
        });
        return operation;
    }

    /// <summary>A scene is a template of that name anywhere under "Scenes", or in an open bundle.</summary>
    private static Template? Read(string name)
    {
        var path = Resources
            .List(Folder)
            .FirstOrDefault(each => each.EndsWith($"/{name}", StringComparison.OrdinalIgnoreCase));
        return path is null ? Bundle.LoadFromAny(name, typeof(Template)) as Template : Resources.Load<Template>(path);
    }

    private static void Enter(string name, Template? template)
    {
        if (template is null)
        {
            Log.Error($"The scene '{name}' cannot be loaded.");
            Guard.Run(Failed, name);
            return;
        }

        foreach (var root in RootList)
        {
            if (!root.SurvivesSceneChange)
                root.DestroyNow();
        }
        _indices.TryAdd(name, _indices.Count);
        Current = new Scene(name, _indices[name]);
        template.Root.CopyDormant().WakeChildren();
        Resources.Unload(template);
        Guard.Run(Loaded, Current);
    }
}
