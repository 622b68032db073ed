/*
 * Answers which windows are registered, active or topmost, and closes, hides or prepares them, all
 * by way of NotBuilt.
 */
namespace ZV.UI;

public sealed class WindowManager : Behaviour
{
    public bool IsRegisterWindow(WinID eID) => NotBuilt.Value<bool>();

    public bool IsActiveWindow(WinID eID) => NotBuilt.Value<bool>();

    public WindowBase? GetTopWindow() => NotBuilt.Value<WindowBase?>();

    public WinID GetTopWindowID() => NotBuilt.Value<WinID>();

    public void CloseAll() => NotBuilt.Call();

    public void JustHideAllWindow() => NotBuilt.Call();

    public void JustShowAllWindow() => NotBuilt.Call();

    public void prepareWindow(WinID wnd_id) => NotBuilt.Call();

    /// <summary>
    /// Preparation is started by prepareWindow and polled here, as that method returns nothing to
    /// wait on.
    /// </summary>
    public bool isDonePrepareWindows() => NotBuilt.Value<bool>();
}
