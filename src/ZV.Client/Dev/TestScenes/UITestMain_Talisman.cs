/*
 * Starts the interface services and then registers, initialises and opens the talisman window,
 * which needs both a window manager and a window to be set.
 */
namespace ZV.UI;

/// <summary>Opens the talisman window on a storage that no server fills.</summary>
public sealed class UITestMain_Talisman : TestSceneDriver
{
    private WindowManager? _window_manager = null;
    private WindowBase? _window = null;

    public static UITestMain_Talisman? Instance { get; private set; }

    protected override void OnCreate()
    {
        Instance = this;
        base.OnCreate();
        StartServices();
        Manager.Instance.InitTouchEvent();
        ResourceManager.Instance.Load<SceneObject>(Manager.UIPrefabPath, "UIPrefab_DragUIObject");
        DragUIObject.Inst?.SetParent(null);
    }

    protected override void OnStart()
    {
        if (_window_manager == null || _window == null)
            return;

        _window_manager.RegisterWindowPrefab(WinID.Talisman, "UIPrefab_Talisman");
        _window.Init(_window_manager);
        // Set before the list is requested, so that the request already finds the flag.
        Logic.Talisman.UITest = true;
        // Hidden while the talisman logic receives the window and asks for its list; Open comes
        // last.
        _window.SetShown(false);
        Logic.Talisman.SetWindow(_window);
        Logic.Talisman.Req_TalismanListInStorage(null);
        _window.Open();
    }
}
