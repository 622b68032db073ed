namespace ZV.UI;

public sealed class WindowManager : Behaviour
{
    public bool IsRegisterWindow(WinID eID) => NotBuilt.Value<bool>();

    public bool IsActiveWindow(WinID eID) => NotBuilt.Value<bool>();

    public WindowBase? GetTopWindow() => NotBuilt.Value<WindowBase?>();
}
