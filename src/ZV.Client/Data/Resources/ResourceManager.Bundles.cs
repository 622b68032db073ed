namespace ZV;

public sealed partial class ResourceManager
{
    private const string ShaderBundle = "shader/shader";

    private readonly Dictionary<string, AssetBundleOperation> _assetBundleOperDict = [];
    private readonly Dictionary<string, List<string>> _assetBundleDependancyDict = [];
    private Bundle? _all_shader_bundle;

    /// <summary>Set at start-up, before <see cref="InitDependancyDictionary"/>.</summary>
    public static BundleManifest? downloadedBundleManifest { get; set; }

    /// <summary>
    /// Notes for each bundle what must be open to load from it: itself first, and never the shaders, which always are.
    /// </summary>
    public void InitDependancyDictionary()
    {
        if (downloadedBundleManifest is not { } manifest)
        {
            Logger.error("InitDependancyDictionary 를 구축하려는데 Manifest 가 널이다!!!");
            return;
        }

        if (_assetBundleDependancyDict.Count > 0)
            return;

        foreach (var name in manifest.BundleNames)
            _assetBundleDependancyDict[name] =
            [
                name,
                .. manifest.DependenciesOf(name).Where(other => !other.Contains(ShaderBundle)),
            ];
    }

    /// <summary>Gives back one reference to every bundle.</summary>
    public void ResetAsset() => _AssetUnload(_assetBundleOperDict.Keys);

    public List<string> GetAllFontNameOnAssetPathList(string outAssetPath) =>
        [.. Open(outAssetPath)?.Bundle?.AssetNames ?? []];

    internal AssetBundleOperation? HandleOf(string bundleName) => _assetBundleOperDict.GetValueOrDefault(bundleName);

    /// <summary>An integration folder is one bundle, named after itself; elsewhere each asset is its own.</summary>
    internal static (string Bundle, string Asset) _GetValidPathAndAssetName(string fullPath)
    {
        var folder = Utility.GetDirectoryName(fullPath);
        return AssetBundleConfig.IsIntegrationFolder(folder)
            ? ($"{folder}/{Path.GetFileName(folder)}".ToLowerInvariant(), Path.GetFileNameWithoutExtension(fullPath))
            : (fullPath.ToLowerInvariant(), Path.GetFileName(fullPath).ToLowerInvariant());
    }

    private static bool ReleasesAtOnce(string path) =>
        AssetBundleConfig.IsImmediatlyUnload(path.LastIndexOf('/') is > 0 and var slash ? path[..slash] : path);

    private void OpenShaderBundle()
    {
        // The stock shaders are part of the engine, so a set of bundles need not have any.
        if (_useAssetBundle && downloadedBundleManifest?.HashOf(ShaderBundle) is not null)
            _all_shader_bundle ??= new AssetBundleOperation(ShaderBundle).AssetBundleLoadFromFile();
    }

    private List<string> _GetAllLoadAssetPathList(string bundleName) =>
        _assetBundleDependancyDict.GetValueOrDefault(bundleName) ?? [];

    private Asset? LoadFromBundle(string folder, string name, bool forceUnload)
    {
        var (bundleName, assetName) = _GetValidPathAndAssetName(CombinePathAndAsset(folder, name));
        var asset = Open(bundleName)?.GetAsset(assetName);
        if (asset is not null && (forceUnload || ReleasesAtOnce(folder)))
            _AssetUnload(_GetAllLoadAssetPathList(bundleName));
        return asset;
    }

    private AssetBundleOperation? Open(string bundleName)
    {
        foreach (var name in _GetAllLoadAssetPathList(bundleName))
            GetOrAddHandle(name, null).AssetBundleLoadFromFile();
        return HandleOf(bundleName);
    }

    /// <summary>
    /// Takes a reference to each bundle and starts to open it; the first, if new, waits for the others.
    /// </summary>
    private List<AssetBundleOperation> OpenAsync(List<string> names)
    {
        var main = names is [var first, ..] && HandleOf(first) is null ? GetOrAddHandle(first, null) : null;
        var handles = names.ConvertAll(name => GetOrAddHandle(name, main));
        foreach (var handle in handles)
        {
            handle.RefCount++;
            if (!handle.IsAsyncLoadProcessing())
                StartRoutine(handle.AssetBundleLoadFromFileAsync());
        }
        return handles;
    }

    private AssetBundleOperation GetOrAddHandle(string name, AssetBundleOperation? main) =>
        HandleOf(name) ?? (_assetBundleOperDict[name] = new AssetBundleOperation(name, main));

    private void _AssetUnload(IEnumerable<string> bundleNames)
    {
        foreach (var name in bundleNames)
            HandleOf(name)?.Release(false);
    }
}
