namespace ZV.UI;

// Layouts that are made and destroyed while the world is played.
public sealed partial class WorldMainUI
{
    [Runtime]
    private readonly List<SceneObject> _createdNotWindowObjList = [];

    // These last until the end of the frame, but must not be found in place of their successors.
    private readonly HashSet<SceneObject> _closing = [];

    /// <summary>Puts a layout on a layer of the interface.</summary>
    /// <param name="depth">0 for just above the top window.</param>
    public T? CreateUI<T>(
        string prefabName,
        Manager.Layer attachLayer = Manager.Layer.MIDDLE,
        int depth = 0,
        string? newObjName = null
    )
        where T : class
    {
        if (ResourceManager.Instance.Load<SceneObject>($"{Manager.UIPrefabPath}/{prefabName}", true) is not { } ui)
            return null;

        ui.Name = string.IsNullOrEmpty(newObjName) ? prefabName : newObjName;
        if (depth == 0)
            depth = _winManager.GetTopWindow()?.PanelDepth + Constants.DEPTH_WINDOW_STEP ?? ui.PanelDepth;

        var root = Manager.Instance;
        root.AttachToChild(ui, attachLayer, depth);
        _createdNotWindowObjList.RemoveAll(other => other == null);
        _createdNotWindowObjList.Add(ui);

        var component = ui.GetComponent<T>();
        root.OnShieldHelperAppear(component as IBackShieldHelper);
        if (root.HasPinnedUIList() || root.HasAndromedaUIList())
            root.HideUI_ByAndromedaPosition(ui);
        return component;
    }

    /// <summary>
    /// The first of its kind on the layer, or the one of that name, even while it is inactive or put away.
    /// </summary>
    public T? GetUI<T>(Manager.Layer layer = Manager.Layer.MIDDLE, string? objName = null)
        where T : class
    {
        var root = Manager.Instance;
        return Search(root.GetLayer(layer)) ?? Search(root.LayerPinned) ?? Search(root.LayerAndromeda);

        T? Search(SceneObject? place) =>
            place is null
                ? null
                : SearchedIn(place)
                    .SelectMany(part => part.GetComponentsInChildren<T>(includeInactive: true))
                    .FirstOrDefault(found =>
                        found is Component { SceneObject: var ui }
                        && !_closing.Contains(ui)
                        && (string.IsNullOrEmpty(objName) || ui.Name == objName)
                    );
    }

    public void DestroyUI<T>(Manager.Layer layer = Manager.Layer.MIDDLE, string? objName = null)
        where T : class
    {
        if (GetUI<T>(layer, objName) is not Component ui)
            return;

        _createdNotWindowObjList.Remove(ui.SceneObject);
        Discard(ui.SceneObject, ui as IBackShieldHelper);
    }

    public void ClearAllNotWindowUIs()
    {
        foreach (var ui in _createdNotWindowObjList.ToArray())
            Discard(ui, ui.GetComponent<IBackShieldHelper>());
        _createdNotWindowObjList.Clear();
    }

    public void OnReconnectedGameServer() =>
        ConnectionListeners().ForEach(listener => listener.OnReconnectedGameServer());

    public void OnDisconnectedGameServer() =>
        ConnectionListeners().ForEach(listener => listener.OnDisconnectedGameServer());

    // The windows come last, and those that are closed not at all: with all of them loaded, they are most of the
    // interface.
    private IEnumerable<SceneObject> SearchedIn(SceneObject place)
    {
        var windows = _winManager.OrNull()?.Transform;
        return place
            .Transform.Children.Where(child => child != windows)
            .Concat(windows?.Parent == place.Transform ? windows.Children.Where(IsOpen) : [])
            .Select(part => part.SceneObject);

        static bool IsOpen(Transform window) => window.IsShown();
    }

    private void Discard(SceneObject ui, IBackShieldHelper? helper)
    {
        _closing.RemoveWhere(other => other == null);
        _closing.Add(ui);
        ui.Destroy();
        if (helper is not null)
            Manager.Instance.OnShieldHelperDisappear(helper);
    }

    private List<IConnectListner> ConnectionListeners() =>
        [
            .. _createdNotWindowObjList
                .Where(ui => ui != null)
                .Select(ui => ui.GetComponent<IConnectListner>())
                .OfType<IConnectListner>(),
            .. _winManager.GetComponentsInChildren<IConnectListner>(includeInactive: true),
        ];
}
