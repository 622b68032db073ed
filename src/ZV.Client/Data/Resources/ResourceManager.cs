using System.Text.Json;

namespace ZV;

/// <summary>
/// Where the client gets its assets: from the built-in store first, then from bundles. A template comes back as a copy
/// in the scene and a material as a copy of its own; every other asset is shared. A miss is null.
/// </summary>
public sealed partial class ResourceManager : SingletonMB<ResourceManager>
{
    private const string FxFolder = "FX/Prefabs";
    private const string SoundFolder = "Sound";

    private readonly bool _useAssetBundle = Config.USE_ASSET_BUNDLE;
    private MemoryObserver? _memObserver;

    /// <summary>Tells the path of an asset that was asked for and is not there.</summary>
    internal static event Action<string>? Missed;

    public static string CombinePathAndAsset(string pathAndBundle, string assetName) => $"{pathAndBundle}/{assetName}";

    /// <summary>Called once patching is done; calling it again repeats nothing.</summary>
    public void Init()
    {
        if (_memObserver is null)
        {
            _memObserver = SceneObject.AddChild<MemoryObserver>();
            _memObserver.Init(Config.MemObserverIntervalCheckTime, Config.MemObserverWarningSizeKB);
        }
        OpenShaderBundle();
    }

    public void Cleanup() => _memObserver?.Cleanup();

    public EngineObject? Load(string bundleFullPath, bool forceUnload = false) =>
        _ObjInstantiate(Find<Asset>(bundleFullPath, forceUnload));

    /// <param name="forceUnload">Give the asset's bundles back right after the load.</param>
    public EngineObject? Load(string assetResourcePath, string assetName, bool forceUnload = false) =>
        _ObjInstantiate(Find<Asset>(assetResourcePath, assetName, forceUnload));

    public T? Load<T>(string bundleFullPath, bool forceUnload = false)
        where T : EngineObject =>
        Load<T>(
            Utility.GetDirectoryName(bundleFullPath),
            Path.GetFileNameWithoutExtension(bundleFullPath),
            forceUnload
        );

    /// <summary>An asset of that kind, a copy of a template, or that component on the root of such a copy.</summary>
    public T? Load<T>(string assetResourcePath, string assetName, bool forceUnload = false)
        where T : EngineObject
    {
        if (typeof(T) == typeof(TextAsset))
            return Find<TextAsset>(assetResourcePath, assetName, forceUnload) as T;

        var asset = Find<Asset>(assetResourcePath, assetName, forceUnload);
        return asset switch
        {
            Template template when typeof(T) == typeof(SceneObject) => template.Instantiate() as T,
            Template template when template.Root.GetComponent<T>() is not null => template
                .Instantiate()
                .GetComponent<T>(),
            Material => _ObjInstantiate(asset) as T,
            _ => asset as T,
        };
    }

    /// <summary>Reads a document as <see cref="Json"/> does. One that is missing or faulty is logged.</summary>
    public T? LoadJson<T>(string path, string? fileName)
        where T : class
    {
        if (string.IsNullOrEmpty(fileName))
        {
            Logger.error("Json 연결명이 비었다 : '{0}'", path);
            return null;
        }

        if (Load<TextAsset>(CombinePathAndAsset(path, fileName)) is not { } document)
        {
            Logger.error("Json 파일을 찾을 수 없다. : {0}", fileName);
            return null;
        }

        try
        {
            return Json.Deserialize<T>(document.Text);
        }
        catch (JsonException e)
        {
            Logger.error("Json 파일로드 실패 !! : 파일이름:{0} / e:{1}", fileName, e.Message);
            return null;
        }
    }

    /// <summary>A template itself, for whoever makes copies of it later.</summary>
    public Template? LoadTemplate(string bundleFullPath) => Find<Template>(bundleFullPath, false);

    /// <summary>The font on a template, which is not copied.</summary>
    public Font? LoadFont(string bundleFullPath, bool no_logging = false) =>
        Find<Template>(bundleFullPath, false)?.Root.GetComponent<Font>();

    public Font? LoadFont(string fontPathName, string fontName, bool no_logging = false) =>
        LoadFont(CombinePathAndAsset(fontPathName, fontName));

    /// <summary>An asynchronous request returns null and calls back.</summary>
    public SceneObject? GetFxObj(string fxName, bool async = false, Action<EngineObject?>? completeCallback = null) =>
        LoadNowOrLater<SceneObject>(FxFolder, fxName, async, completeCallback);

    public AudioClip? GetAudioClip(
        string audioClipName,
        bool async = false,
        Action<EngineObject?>? completeCallback = null
    ) => LoadNowOrLater<AudioClip>(SoundFolder, audioClipName, async, completeCallback);

    public bool IsExist(string resourceFullPath) =>
        Resources.Exists(resourceFullPath)
        || (_useAssetBundle && downloadedBundleManifest?.HashOf(resourceFullPath) is not null);

    private static EngineObject? _ObjInstantiate(Asset? asset) =>
        asset switch
        {
            Template template => template.Instantiate(),
            Material material => new Material(material) { Name = material.Name },
            _ => asset,
        };

    // Some callers name an asset with the extension of the file that it was once made from.
    private static T? FindBuiltIn<T>(string path)
        where T : Asset => Resources.Load<T>(path) ?? Resources.Load<T>(Path.ChangeExtension(path, null));

    private T? Find<T>(string fullPath, bool forceUnload)
        where T : Asset =>
        Find<T>(Utility.GetDirectoryName(fullPath), Path.GetFileNameWithoutExtension(fullPath), forceUnload);

    private T? Find<T>(string folder, string name, bool forceUnload)
        where T : Asset
    {
        var path = CombinePathAndAsset(folder, name);
        var asset = FindBuiltIn<T>(path) ?? (_useAssetBundle ? LoadFromBundle(folder, name, forceUnload) as T : null);
        if (asset is null)
            Missed?.Invoke(path);
        return asset;
    }

    private T? LoadNowOrLater<T>(string folder, string name, bool async, Action<EngineObject?>? completeCallback)
        where T : EngineObject
    {
        if (!async)
            return Load<T>(folder, name);

        LoadAsync(folder, name, completeCallback);
        return null;
    }
}
