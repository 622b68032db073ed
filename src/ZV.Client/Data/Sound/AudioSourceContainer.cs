namespace ZV;

/// <summary>
/// Makes a fresh audio source for a sound's name: from the preloaded package, else from the sound's own template.
/// </summary>
public sealed class AudioSourceContainer : Behaviour
{
    public const string PrototypePackageName = "AudioPrototypePackage";

    internal const string Folder = "Sound/Prefabs";
    private const float ShortCycleSeconds = 0.05f;

    private static AudioSourceContainer? _instance;

    /// <summary>Templates of effects, below "Sound/Prefabs". The last segment of a path is the sound's name.</summary>
    public List<string> sourcePathList = [];

    /// <summary>Templates of music and ambience.</summary>
    public List<string> bgmPathList = [];

    private readonly Dictionary<string, AudioSource> _protoptypes = [];
    private readonly Dictionary<string, float> _lastUseTimes = [];
    private readonly Dictionary<string, string> _source_path_dic = [];
    private readonly Dictionary<string, string> _bgm_path_dic = [];
    private int _ticket_counter;

    /// <summary>The package's load has been queued in this run.</summary>
    public static bool Loaded { get; set; }

    private static AudioSourceContainer? Instance => _instance.OrNull();

    public static void setup()
    {
        if (Instance is null)
            ResourceManager.Instance.Load(Folder, nameof(AudioSourceContainer));
    }

    public static void destroy()
    {
        Instance?.SceneObject.Destroy();
        _instance = null;
    }

    /// <param name="useLoading">
    /// Called from inside a resources item of the loading screen, which then loads the package.
    /// </param>
    public static void PreparePrototypes(bool useLoading)
    {
        CleanupPrototype();
        if (useLoading)
            Loading.Instance.ResourceLoad(Folder, PrototypePackageName, TakePackage);
        else
            ResourceManager.Instance.LoadAsync(Folder, PrototypePackageName, TakePackage);
    }

    public static void CleanupPrototype()
    {
        Instance?.Transform.Find(PrototypePackageName)?.SceneObject.Destroy();
        Instance?._protoptypes.Clear();
    }

    /// <summary>
    /// Null for an unknown name, and for a repeat within a twentieth of a second unless that is allowed.
    /// </summary>
    public static AudioSourceData? getSource(string name, bool allow_short_cycle_play)
    {
        if (Instance is not { } container)
            return null;

        var isRepeat =
            container._lastUseTimes.TryGetValue(name, out var lastUse) && Time.Real - lastUse <= ShortCycleSeconds;
        if (isRepeat && !allow_short_cycle_play)
            return null;

        var source = container.Create(name, container._source_path_dic);
        if (source is not null)
            container._lastUseTimes[name] = Time.Real;
        return source;
    }

    public static AudioSourceData? getBGM(string name) => Instance?.Create(name, Instance._bgm_path_dic);

    /// <summary>Sources are never used twice.</summary>
    public static void retrive(AudioSourceData source) => source.Source.SceneObject.Destroy();

    protected override void OnCreate()
    {
        _instance = this;
        SceneObject.SurvivesSceneChange = true;
        Index(sourcePathList, _source_path_dic);
        Index(bgmPathList, _bgm_path_dic);
    }

    private static void Index(List<string> paths, Dictionary<string, string> byName)
    {
        foreach (var path in paths)
            byName.TryAdd(Path.GetFileName(path), path);
        paths.Clear();
    }

    private static void TakePackage(EngineObject? asset)
    {
        if (asset is not SceneObject package)
            return;

        if (Instance is not { } container)
        {
            package.Destroy();
            return;
        }

        package.SetActive(false);
        package.Transform.Parent = container.Transform;
        foreach (var child in package.Transform.Children)
        {
            child.SceneObject.SetActive(true);
            if (child.GetComponent<AudioSource>() is not { } source)
                continue;

            source.Enabled = false;
            container._protoptypes[child.Name] = source;
        }
    }

    private AudioSourceData? Create(string name, Dictionary<string, string> paths)
    {
        var source = _protoptypes.GetValueOrDefault(name)?.Instantiate();
        if (source is null && paths.TryGetValue(name, out var path))
            source = ResourceManager.Instance.Load<AudioSource>(Folder, path);
        if (source is null)
            return null;

        source.Enabled = true;
        return new AudioSourceData(source, _ticket_counter++);
    }
}
