namespace ZV.UI;

/// <summary>
/// The root of the interface: its layers, the pieces that every screen shares, and the current screen.
/// </summary>
public sealed partial class Manager : Singleton<Manager>
{
    public const string UIPrefabPath = "UI/Prefabs";

    private const int QueuesPerDepth = 10;
    private const int QueueAtDepthZero = -2850;

    public enum Layer
    {
        TOP,
        MIDDLE,
        BOTTOM,
    }

    public SceneObject gameobject { get; private set; } = null!;
    public Transform transform => gameobject.Transform;
    public Camera UICamera { get; private set; } = null!;
    public SceneObject LayerTop { get; private set; } = null!;
    public SceneObject LayerMiddle { get; private set; } = null!;
    public SceneObject LayerBottom { get; private set; } = null!;

    /// <summary>Holds what stays visible while the three layers are hidden.</summary>
    public SceneObject LayerPinned { get; private set; } = null!;

    /// <summary>Lies far outside the view, for what must stay active unseen.</summary>
    public SceneObject LayerAndromeda { get; private set; } = null!;

    public TouchEvent? TouchEvent { get; private set; }

    private SceneObject[] DrawnLayers => [LayerTop, LayerMiddle, LayerBottom];

    /// <summary>Lifts the panels that still have their laid-out depths above the object's own.</summary>
    public static void RecalculatePanelDepth(SceneObject rootPanelObj)
    {
        var depth = rootPanelObj.PanelDepth;
        foreach (var panel in rootPanelObj.GetComponentsInChildren<Panel>(includeInactive: true))
        {
            if (panel.Depth < depth)
                panel.Depth += depth;
        }
    }

    public void Init()
    {
        gameobject = LoadShared<SceneObject>("UIRoot");
        gameobject.Name = "ZV.UI.Root";
        gameobject.SurvivesSceneChange = true;

        LayerTop = FindInRoot("Layer-Top");
        LayerMiddle = FindInRoot("Layer-Middle");
        LayerBottom = FindInRoot("Layer-Bottom");
        LayerPinned = FindInRoot("Layer-Pinned");
        LayerAndromeda = FindInRoot("Layer-Andromeda");
        LayerAndromeda.Transform.SetLocalPositionY(Constants.UICAMERA_OUTSIDE_VALUE);
        UICamera = FindInRoot(Canvas.CameraName).GetComponent<Camera>()!;

        _backShield = LoadHidden<UIBackShield>("UIBackShield", Layer.MIDDLE, 0);
        _blackBackShield = LoadHidden<UIBackShield>("UIBlackBackShield", Layer.MIDDLE, 0);
        _loadingCircle = LoadHidden<UILoadingCircle>("UILoadingCircle", Layer.TOP, Constants.DEPTH_NETWORK_RESPONSE);
        _fadingCover = LoadHidden<UIFadingCover>("UIFadingCover", Layer.TOP, Constants.DEPTH_FADING_COVER);

        MessageBoxManager._createSingleton();
        MessageBoxManager.Instance.Initial();
        AttachToChild(MessageBoxManager.Instance.SceneObject, Layer.TOP, 0);
        IgnoreHideResponse = false;
    }

    public void InitTouchEvent() => TouchEvent = CreateOverlay<TouchEvent>("TouchEvent", Layer.BOTTOM, 0);

    public Camera GetUICamera() => UICamera;

    /// <summary>The object of a layer, or null for a value that names none.</summary>
    public SceneObject? GetLayer(Layer layer) =>
        layer switch
        {
            Layer.TOP => LayerTop,
            Layer.MIDDLE => LayerMiddle,
            Layer.BOTTOM => LayerBottom,
            _ => null,
        };

    /// <summary>The inner panels that lie within one step above the object's own move along with it.</summary>
    public void AttachToChild(SceneObject destUIObj, Layer attachLayer, int depth)
    {
        destUIObj.GetComponent<Canvas>()?.Enabled = false;
        if (GetLayer(attachLayer) is { } layer)
            destUIObj.Transform.SetParent(layer.Transform, keepWorldPose: false);
        else
            Logger.error("알수없는 레이어에 AttachToChild(), {0}", attachLayer);

        destUIObj.Transform.LocalScale = Vector3.One;
        destUIObj.Transform.LocalPosition = Vector3.Zero;
        if (destUIObj.GetComponent<Panel>()?.Depth is not { } laidOut)
            return;

        foreach (var panel in destUIObj.GetComponentsInChildren<Panel>(includeInactive: true))
        {
            if (panel.Depth - laidOut is >= 0 and < Constants.DEPTH_WINDOW_STEP)
                panel.Depth += depth - laidOut;
        }
    }

    public void SetDepth(SceneObject destObj, int depth)
    {
        destObj.Transform.SetLocalPositionZ(-depth);
        destObj.GetComponent<Panel>()?.Depth = depth;
    }

    public void SetStartingRenderQueue(SceneObject destObj, int depth) =>
        destObj.GetOrAddComponent<Panel>().StartingRenderQueue = depth * QueuesPerDepth + QueueAtDepthZero;

    public void RestoreRenderQueue(SceneObject destObj) => destObj.GetComponent<Panel>()?.StartingRenderQueue = null;

    private static T LoadShared<T>(string name)
        where T : EngineObject =>
        ResourceManager.Instance.Load<T>(UIPrefabPath, name)
        ?? throw new InvalidOperationException($"The interface cannot start without '{UIPrefabPath}/{name}'.");

    private T LoadHidden<T>(string name, Layer layer, int depth)
        where T : Component
    {
        var piece = LoadShared<T>(name);
        piece.SetShown(false);
        AttachToChild(piece.SceneObject, layer, depth);
        return piece;
    }

    private SceneObject FindInRoot(string name) =>
        transform.FindInTree(name)?.SceneObject
        ?? throw new InvalidOperationException($"The interface's root has no '{name}'.");

    private T CreateOverlay<T>(string name, Layer layer, int depth)
        where T : Component
    {
        var overlay = new SceneObject(name) { Layer = Canvas.Layer }.AddComponent<T>();
        AttachToChild(overlay.SceneObject, layer, depth);
        return overlay;
    }
}
