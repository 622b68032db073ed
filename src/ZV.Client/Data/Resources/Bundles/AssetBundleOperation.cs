/*
 * Takes one bundle file through opening, loading assets and closing, with a count of its users.
 * The file's place is settled once, in the constructor; the open comes later, either at once or as
 * a coroutine that first waits for the handles it depends on. The synchronous open counts its own
 * reference, while the asynchronous one leaves that to the caller, and either kind is given back
 * through Release. A closed handle stays usable: Bundle is null again, so the next open starts
 * afresh.
 */
using System.Collections;

namespace ZV;

/// <summary>
/// Stands for one bundle: finds its file, opens it, and closes it when the last reference is given back.
/// </summary>
public sealed class AssetBundleOperation
{
    private readonly string _bundlePath;
    private readonly PathLocation _destLocation;
    /// <summary>
    /// Handles that must finish before this one opens asynchronously. A handle is taken out again
    /// when its own asynchronous open ends.
    /// </summary>
    private readonly HashSet<AssetBundleOperation> _dependencyOpers = [];
    private AssetBundleOperation? _mainOper;
    private bool _asyncProcessing;

    /// <param name="mainOper">A handle whose asynchronous open waits for this one's.</param>
    public AssetBundleOperation(string assetBundlePath, AssetBundleOperation? mainOper = null)
    {
        _bundlePath = assetBundlePath;
        _mainOper = mainOper;
        mainOper?.AddDependencyOperation(this);
        _destLocation = WhereBundleLocation(true, assetBundlePath, "");
    }

    public enum PathLocation
    {
        None,
        DownCache,
        Stream,
    }

    public int RefCount { get; set; }

    public Bundle? Bundle { get; private set; }

    /// <summary>
    /// Stays true after Release, so Bundle, not this, tells whether the bundle is open now.
    /// </summary>
    public bool LoadCompleted { get; private set; }

    private string? FilePath =>
        _destLocation switch
        {
            PathLocation.DownCache => AssetBundleDownloader.ConvertStoragePath(_bundlePath),
            PathLocation.Stream => PackagePath(_bundlePath),
            _ => null,
        };

    public static string GetStreamPath() => Application.PackageFolder;

    /// <summary>Where a file, or else a directory, lies. A download older than the installed build is stale.</summary>
    public static PathLocation WhereBundleLocation(bool fileCheck, string assetBundlePath, string assetDirectory)
    {
        var name = fileCheck ? assetBundlePath : assetDirectory;
        // A cached copy wins unless a packaged one exists too and the cached file is older than
        // the installation. Cached at 10:00 and installed at 12:00, the packaged copy is used if
        // there is one; otherwise the cached copy still serves.
        var packaged = Find(AssetBundleDownloader.BundleStreamingFolder);
        if (
            Find(AssetBundleDownloader.BundleDataPath) is { } cached
            && !(packaged is not null && File.GetLastWriteTime(cached) < InstallTime.Time)
        )
            return PathLocation.DownCache;
        if (packaged is not null)
            return PathLocation.Stream;

        if (!assetBundlePath.Contains("shader"))
            Logger.error("찾고자 하는 번들이 어디에도 없다!!!, {0}, {1}", assetBundlePath, assetDirectory);
        return PathLocation.None;

        string? Find(string folder) =>
            !fileCheck ? Utility.FindFolder(folder, name)
            : File.Exists($"{folder}/{name}") ? $"{folder}/{name}"
            : null;
    }

    public bool IsAsyncLoadProcessing() => _asyncProcessing;

    public void AddDependencyOperation(AssetBundleOperation dependencyOper)
    {
        // A handle that waited for itself would never get past the wait in
        // AssetBundleLoadFromFileAsync.
        if (dependencyOper != this)
            _dependencyOpers.Add(dependencyOper);
    }

    public void DoneDependencyLoadFromFileAsync(AssetBundleOperation dependencyOper) =>
        _dependencyOpers.Remove(dependencyOper);

    /// <summary>Adds a reference, whether or not the bundle opens.</summary>
    public Bundle? AssetBundleLoadFromFile()
    {
        RefCount++;
        if (Bundle is null && FilePath is { } path)
            (Bundle, LoadCompleted) = (Bundle.Open(path), true);
        if (Bundle is not null)
            return Bundle;

        // Reached when no location was found or the open gave nothing; the same name is then tried
        // in the package folder.
        var fallback = $"{GetStreamPath()}/{_bundlePath}";
        Logger.error("_AssetLoadFromFile fail : use internal shader bundle {0} {1}", _destLocation, fallback);
        Bundle = Bundle.Open(fallback);
        if (Bundle is null)
            Logger.error("_AssetLoadFromFile fail : {0} {1}", _destLocation, _bundlePath);
        return Bundle;
    }

    public Asset? GetAsset(string assetName)
    {
        if (Bundle is null)
            Logger.error("_AssetLoadFromFile fail : {0}", assetName);
        return Bundle?.Load(assetName);
    }

    /// <summary>Ends with or without a bundle; after a failure it may be tried again.</summary>
    public IEnumerator AssetBundleLoadFromFileAsync()
    {
        if (Bundle is null)
        {
            // While this is set, ResourceManager starts no second open of this handle, and its
            // bundle loads wait.
            _asyncProcessing = true;
            yield return Wait.While(() => _dependencyOpers.Count > 0);
            if (FilePath is { } path)
            {
                var request = Bundle.OpenAsync(path);
                yield return request;
                Adopt(request.Result);
            }

            _asyncProcessing = false;
            LoadCompleted |= Bundle is not null;
            if (Bundle is null)
                Logger.error("AssetLoadFromFileAsync fail : {0} {1}", _destLocation, _bundlePath);
        }

        // Reported after a failure too, or the main handle would wait for ever.
        _mainOper?.DoneDependencyLoadFromFileAsync(this);
        _mainOper = null;
    }

    public IEnumerator GetAssetAsync(
        string assetName,
        Action<Asset?> loadDoneCallback,
        int loadingIndex,
        LoadingProgress? loadingCallback
    )
    {
        // Passes straight through when the bundle is already open. If it cannot be opened, request
        // is null and the callback still comes, with null.
        yield return AssetBundleLoadFromFileAsync();
        var request = Bundle?.LoadAsync(assetName);
        if (request is not null)
            yield return ResourceManager.Follow(request, loadingIndex, loadingCallback);
        loadDoneCallback(request?.Result);
    }

    public void Release(bool unloadAllLoadedObjects)
    {
        // Stops at 0, so a surplus release cannot spoil the count for the next open. From 2 it
        // goes to 1 and the bundle stays; from 1 it goes to 0 and the bundle closes.
        RefCount = Math.Max(RefCount - 1, 0);
        if (RefCount > 0)
            return;

        Bundle?.Close(unloadAllLoadedObjects);
        Bundle = null;
    }

    private static string PackagePath(string name) => $"{AssetBundleDownloader.BundleStreamingFolder}/{name}";

    // A synchronous open may have got there first.
    private void Adopt(Bundle? opened)
    {
        if (Bundle is null)
            Bundle = opened;
        else
            opened?.Close();
    }
}
