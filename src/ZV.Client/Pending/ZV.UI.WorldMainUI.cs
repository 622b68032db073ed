/*
 * Gives other code one entry point to the main interface: windows by id, widgets by type and
 * free-standing elements by layer and name. Its properties are read-only and most may be null, so
 * callers check before use. Every member gets its result or effect from NotBuilt, and the class
 * itself stores nothing.
 */
namespace ZV.UI;

public class WorldMainUI : Behaviour
{
    public WigMainMenu? WigMainMenu => NotBuilt.Value<WigMainMenu?>();

    public HelperCardManager? helperCardManager => NotBuilt.Value<HelperCardManager?>();

    public WindowManager GetWindowManager() => NotBuilt.Value<WindowManager>();

    public WindowBase? GetWindow(WinID id) => NotBuilt.Value<WindowBase?>();

    /// <summary>
    /// The caller names the window class for the id; the compiler checks only that it derives from
    /// WindowBase.
    /// </summary>
    public T? GetWindow<T>(WinID id)
        where T : WindowBase => NotBuilt.Value<T?>();

    public WigTargetInfo? WigTargetInfo => NotBuilt.Value<WigTargetInfo?>();
    public WigBattleController? WigBattleController => NotBuilt.Value<WigBattleController?>();
    public WigMainController? WigMainController => NotBuilt.Value<WigMainController?>();

    public bool IsActiveWindow(WinID id) => NotBuilt.Value<bool>();

    public T? GetWidget<T>()
        where T : Widget => NotBuilt.Value<T?>();

    public T? GetUI<T>(Manager.Layer layer, string objName)
        where T : Component => NotBuilt.Value<T?>();

    /// <summary>
    /// GetUI and DestroyUI take a layer and an object name, the same kinds of value given here as
    /// attachLayer and newObjName.
    /// </summary>
    public T? CreateUI<T>(string prefabName, Manager.Layer attachLayer, int depth, string newObjName)
        where T : Component => NotBuilt.Value<T?>();

    public void DestroyUI<T>(Manager.Layer layer, string objName)
        where T : Component => NotBuilt.Call();

    public void ShowOrHideRideQuickButton() => NotBuilt.Call();

    public void ChangeEnableRide() => NotBuilt.Call();

    public WigHeroPortrait? WigHeroPortrait => NotBuilt.Value<WigHeroPortrait?>();

    public WigExpAndPhoneInfo? WigExpAndPhoneInfo => NotBuilt.Value<WigExpAndPhoneInfo?>();

    public InfoTooltip? Tooltip => NotBuilt.Value<InfoTooltip?>();

    public void Show() => NotBuilt.Call();

    public void Hide() => NotBuilt.Call();

    public void OnDisconnectedGameServer() => NotBuilt.Call();

    public void OnReconnectedGameServer() => NotBuilt.Call();
}
