/*
 * Loads assets and scenes over several frames, as coroutines handed to StartRoutine. An asset load
 * picks the built-in store or the bundles, and both paths end in the local Finish, which makes the
 * copy, calls back and reports the end. The bundle path opens the bundle with its dependencies,
 * waits for them, loads, and may then give the references back. Progress goes to the one static
 * LoadingProgressCallback, where the index tells loads apart; a load without an index reports
 * nothing.
 */
using System.Collections;

namespace ZV;

/// <summary>Hears how far the load that was given this index has come, from 0 to 1.</summary>
public delegate void LoadingProgress(int index, float progress, bool loadComplete);

public sealed partial class ResourceManager
{
    private const int NoProgress = Constants.INVALID_LOADING_IDX;

    public static LoadingProgress? LoadingProgressCallback { get; set; }

    public void LoadAsync(
        string path,
        string assetName,
        Action<EngineObject?>? completeCallback,
        bool forceUnload = false,
        int loadingIndex = NoProgress
    ) => LoadAsync(CombinePathAndAsset(path, assetName), completeCallback, forceUnload, loadingIndex);

    /// <summary>Calls back exactly once, with the asset or null; possibly inside this call.</summary>
    public void LoadAsync(
        string fullPath,
        Action<EngineObject?>? completeCallback,
        bool forceUnload = false,
        int loadingIndex = NoProgress
    )
    {
        // Tried with and without the extension, as FindBuiltIn does, so that an asset in the
        // built-in store is not looked for in the bundles.
        var isBuiltIn = Resources.Exists(fullPath) || Resources.Exists(Path.ChangeExtension(fullPath, null));
        StartRoutine(
            _useAssetBundle && !isBuiltIn
                ? LoadFromBundleAsync(fullPath, Finish, forceUnload, loadingIndex)
                : LoadBuiltInAsync(fullPath, Finish)
        );

        void Finish(Asset? asset)
        {
            // A callback that fails must not keep the loading screen from hearing of the end.
            if (completeCallback is not null)
                Guard.Run(completeCallback, _ObjInstantiate(asset));
            Report(loadingIndex, 1, true);
        }
    }

    /// <summary>Replaces the current scene.</summary>
    public void LoadLevelAsync(string sceneName, int loadingIndex = NoProgress, bool immediatlyUnload = false) =>
        StartRoutine(_CoLoadLevelAsync(sceneName, loadingIndex, immediatlyUnload));

    internal static IEnumerator Follow(Operation operation, int index, LoadingProgress? progressCallback)
    {
        // Only a rise is reported: progress of 0, 0.4, 0.4 and 0.7 gives two calls, 0.4 and 0.7.
        // The end is left to the caller, since the loop stops once the operation is done.
        for (var reported = 0f; !operation.IsDone; )
        {
            if (index != NoProgress && operation.Progress > reported)
            {
                reported = operation.Progress;
                progressCallback?.Invoke(index, reported, false);
            }
            yield return null;
        }
    }

    private static void Report(int index, float progress, bool loadComplete)
    {
        if (index != NoProgress)
            LoadingProgressCallback?.Invoke(index, progress, loadComplete);
    }

    private static IEnumerator LoadBuiltInAsync(string fullPath, Action<Asset?> finish)
    {
        yield return null;
        var asset = FindBuiltIn<Asset>(fullPath);
        if (asset is null)
            Logger.error("어셋을 찾을 수 없다(Editor) : {0}, 찾을 수 없는게 정상인지 확인해보자~~", fullPath);
        finish(asset);
    }

    /// <summary>
    /// Waits until no open is running, whether it succeeded or not, so success has to be read from
    /// Bundle.
    /// </summary>
    private static Wait Opened(List<AssetBundleOperation> handles) =>
        Wait.While(() => handles.Exists(handle => handle.IsAsyncLoadProcessing()));

    private IEnumerator LoadFromBundleAsync(string fullPath, Action<Asset?> finish, bool forceUnload, int loadingIndex)
    {
        var (bundleName, assetName) = _GetValidPathAndAssetName(fullPath);
        var names = _GetAllLoadAssetPathList(bundleName);
        var handles = OpenAsync(names);
        yield return Opened(handles);

        // TrueForAll holds for an empty list, so the count is what catches a bundle without an
        // entry in the dependency dictionary. The first handle is the bundle itself, the others
        // its dependencies.
        var isOpen = handles.Count > 0 && handles.TrueForAll(handle => handle.Bundle is not null);
        if (isOpen)
            yield return handles[0].GetAssetAsync(assetName, finish, loadingIndex, LoadingProgressCallback);
        else
            finish(null);

        // OpenAsync took a reference for every name, even where the open failed, so a failed load
        // gives them all back.
        if (!isOpen || forceUnload || ReleasesAtOnce(bundleName))
            _AssetUnload(names);
    }

    private IEnumerator _CoLoadLevelAsync(string sceneName, int loadingIndex, bool immediatlyUnload)
    {
        var bundleName = $"maps/{sceneName.ToLowerInvariant()}";
        if (_useAssetBundle && (sceneName.Contains("WM_") || sceneName.Contains("DM_")))
            yield return Opened(OpenAsync(_GetAllLoadAssetPathList(bundleName)));

        yield return Follow(Scenes.LoadAsync(sceneName), loadingIndex, LoadingProgressCallback);
        Report(loadingIndex, 1, true);
        yield return null;

        // Does nothing when the scene's bundle has no handle, as when bundles are not in use.
        if (immediatlyUnload)
            _AssetUnload([bundleName]);
    }
}
