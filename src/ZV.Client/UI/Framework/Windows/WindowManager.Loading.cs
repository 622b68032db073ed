using System.Collections.Concurrent;

namespace ZV.UI;

public sealed partial class WindowManager
{
    private static readonly string[] _fillingPaths =
    [
        Constants.ITEM_SLOT_PATH,
        $"{Manager.UIPrefabPath}/UIPrefab_RTTController",
        $"{Manager.UIPrefabPath}/UIPrefab_HeroRTTCamera",
    ];

    /// <summary>
    /// Whose pictures are painted ahead. What they are made of is looked up at once, as the game may be torn down
    /// while they are painted.
    /// </summary>
    private static readonly Dictionary<WinID, Func<Func<Texture?[]>>> _painters = new()
    {
        [WinID.ClassChange] = WinChangeHeroClass.PicturesToPaint,
        [WinID.Fairy] = WinFairyUI.IconsToPaint,
    };

    private readonly OrderedDictionary<WinID, WindowBase> _registeredWindows = [];
    private readonly Dictionary<WinID, string> _prefabWinNameDict = [];
    private readonly HashSet<WinID> _preparing_windows = [];
    private readonly Dictionary<WinID, Lazy<SceneObject?>> _ahead = [];

    /// <summary>
    /// The bag and the storage fill themselves with these as they open. Kept, so that tidying up spares them.
    /// </summary>
    private readonly Template?[] _fillings = new Template?[_fillingPaths.Length];

    /// <summary>What the windows in <see cref="_painters"/> show. Kept, as it takes long to paint.</summary>
    private readonly ConcurrentBag<Texture?[]> _pictures = [];

    /// <summary>An id keeps its first layout.</summary>
    public void RegisterWindowPrefab(WinID id, string prefabName) => _prefabWinNameDict.TryAdd(id, prefabName);

    public bool IsRegisterWindow(WinID eID) => _registeredWindows.ContainsKey(eID);

    /// <summary>Loads the window on first use. Null for an id without a layout.</summary>
    public WindowBase? GetWindow(WinID wnd_id) =>
        Loaded(wnd_id)
        ?? (
            PathOf(wnd_id) is { } path
                ? Adopt(wnd_id, path, TakeAhead(wnd_id) ?? ResourceManager.Instance.Load(path))
                : null
        );

    /// <summary>
    /// Builds the windows on another thread up to where their code runs, which leaves little to their first opening.
    /// </summary>
    public void BuildAhead(IEnumerable<WinID> windows)
    {
        foreach (var id in windows)
        {
            if (!IsRegisterWindow(id) && PathOf(id) is { } path)
                _ahead.TryAdd(id, new(() => Build(path)));
        }
        Background.Run([
            .. _fillingPaths.Select<string, Action>((path, i) => () => _fillings[i] = Resources.Load<Template>(path)),
            .. _ahead.Values.Select<Lazy<SceneObject?>, Action>(window => () => _ = window.Value),
            .. _painters.Where(each => _ahead.ContainsKey(each.Key)).Select(each => Painting(each.Value())),
        ]);

        Action Painting(Func<Texture?[]> paint) => () => _pictures.Add(paint());
    }

    /// <summary>Loads the window in the background. One without a layout is reported when it is opened.</summary>
    public void prepareWindow(WinID wnd_id)
    {
        if (IsRegisterWindow(wnd_id) || PathOf(wnd_id) is not { } path)
            return;
        if (!ResourceManager.Instance.IsExist(path) || !_preparing_windows.Add(wnd_id))
            return;

        ResourceManager.Instance.LoadAsync(
            path,
            loaded =>
            {
                _preparing_windows.Remove(wnd_id);
                if (IsDestroyed || IsRegisterWindow(wnd_id))
                    (loaded as SceneObject).DestroyNow();
                else
                    Adopt(wnd_id, path, loaded);
            }
        );
    }

    public int preparingWindowCount() => _preparing_windows.Count;

    public bool isDonePrepareWindows() => _preparing_windows.Count == 0;

    /// <summary>Takes in a window that was made elsewhere.</summary>
    public bool RegisterWindow(WindowBase wndBase)
    {
        _registeredWindows.Add(wndBase.eWindowID, wndBase);
        foreach (var window in _registeredWindows.Values.ToArray())
            window.OnLoadedWindow(wndBase);
        return true;
    }

    public void DestroyWindowObj(WinID destroyWndID)
    {
        if (Loaded(destroyWndID) is not { } window)
            return;

        CloseWindow(destroyWndID);
        window.RefCut_Children_Widget();
        window.OnDisappear();
        window.SceneObject.Destroy();
        _registeredWindows.Remove(destroyWndID);
    }

    public void Clear()
    {
        foreach (var window in _registeredWindows.Values.ToArray())
        {
            window.OnDisappear();
            window.SceneObject.Destroy();
        }

        _registeredWindows.Clear();
        _prefabWinNameDict.Clear();
        _openedWindowList.Clear();
        _justHidingWinList.Clear();
        _ahead.Clear();
    }

    private static SceneObject? Build(string path)
    {
        var layout = Resources.Load<Template>(path);
        Resources.Unload(layout);
        return layout?.Root.CopyDormant();
    }

    private SceneObject? TakeAhead(WinID id)
    {
        if (!_ahead.Remove(id, out var window))
            return null;

        window.Value?.Wake();
        return window.Value;
    }

    private WindowBase? Loaded(WinID id) => _registeredWindows.TryGetValue(id, out var window) ? window : null;

    private string? PathOf(WinID id) =>
        _prefabWinNameDict.TryGetValue(id, out var name) ? $"{Manager.UIPrefabPath}/{name}" : null;

    private WindowBase? Adopt(WinID id, string path, EngineObject? loaded)
    {
        if (loaded is not SceneObject instance)
        {
            Logger.error("WindowPrefab Load Error - PrefabPath : {0}", path);
            return null;
        }

        SceneObject.AddChild(instance);
        (instance.Transform.LocalPosition, instance.Transform.LocalScale) = (Vector3.Zero, Vector3.One);
        instance.SetActive(false);
        if (instance.GetComponent<WindowBase>() is not { } window)
        {
            Logger.error("윈도우 오브젝트에 WindowBase 스크립트가 없다고??? {0} {1}", id, instance.Name);
            return null;
        }

        _registeredWindows[id] = window;
        window.Init(this);
        return window;
    }
}
