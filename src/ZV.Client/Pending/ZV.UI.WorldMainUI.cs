namespace ZV.UI;

public class WorldMainUI : Behaviour
{
    public WigMainMenu? WigMainMenu => NotBuilt.Value<WigMainMenu?>();

    public HelperCardManager? helperCardManager => NotBuilt.Value<HelperCardManager?>();

    public WindowManager GetWindowManager() => NotBuilt.Value<WindowManager>();

    public WindowBase? GetWindow(WinID id) => NotBuilt.Value<WindowBase?>();

    public T? GetWindow<T>(WinID id)
        where T : WindowBase => NotBuilt.Value<T?>();

    public WigTargetInfo? WigTargetInfo => NotBuilt.Value<WigTargetInfo?>();
    public WigBattleController? WigBattleController => NotBuilt.Value<WigBattleController?>();
    public WigMainController? WigMainController => NotBuilt.Value<WigMainController?>();
}
