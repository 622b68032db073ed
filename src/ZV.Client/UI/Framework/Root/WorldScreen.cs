namespace ZV.UI;

/// <summary>
/// Short ways from game logic to the world's main UI. Outside the world each gives null or does nothing.
/// </summary>
public static class WorldScreen
{
    public static bool IsReady => Ui?.IsReadyWorldUI() == true;
    public static WorldMainUI? Main => Here?.getMainUI().OrNull();
    public static WigMainMenu? Menu => Main?.WigMainMenu;
    public static WigMainController? Controls => Main?.WigMainController.OrNull();
    public static WigBattleController? SkillButtons => Main?.WigBattleController.OrNull();
    public static WigHeroPortrait? Portrait => Main?.WigHeroPortrait.OrNull();
    public static WigItemQuickslot? QuickSlotBar => Widget<WigItemQuickslot>();
    public static WigMinimap? Minimap => Widget<WigMinimap>();
    public static WigCastingBar? CastingBar => Widget<WigCastingBar>();

    /// <summary>The heroes who fight beside the player's, where a mode shows them.</summary>
    public static WigSimplePartyMemeberList? MemberList => Widget<WigSimplePartyMemeberList>();

    /// <summary>The clock, the exit and the rest of a dungeon's upper right corner.</summary>
    public static WigRightTopDungeon? DungeonCorner => Widget<WigRightTopDungeon>();
    public static HeroDieAndReviveUI? RevivalScreen => Popup<HeroDieAndReviveUI>();

    /// <summary>What the cards at the right edge belong to.</summary>
    public static HelperCardManager? HelperCards => Main?.helperCardManager;
    public static WindowBase? TopWindow => Main?.GetWindowManager()?.GetTopWindow();

    /// <summary>The window, loaded on first use.</summary>
    public static T? Window<T>()
        where T : WindowBase, IWindow => Main?.GetWindow<T>(T.ID);

    public static WindowBase? Window(WinID id) => Main?.GetWindow(id);

    /// <param name="back">The window that going back opens.</param>
    /// <param name="opened">Runs once it is open.</param>
    public static void Open(WinID id, WinID back = WinID.NONE, Action<WindowBase>? opened = null)
    {
        if (Window(id) is not { } window)
            return;

        window.addOpenCallback(opened);
        window.Open(back);
    }

    /// <summary>Opens a window that needs something else from its caller.</summary>
    public static T? Open<T>()
        where T : WindowBase, IWindow
    {
        var window = Window<T>();
        window?.Open();
        return window;
    }

    /// <summary>The window, only while it is open.</summary>
    public static T? IfOpen<T>()
        where T : WindowBase, IWindow => IfOpen(T.ID) as T;

    public static WindowBase? IfOpen(WinID id) => Main?.IsActiveWindow(id) == true ? Window(id) : null;

    public static void CloseWindow(WinID id) => IfOpen(id)?.Close();

    public static void CloseWindows(WinID except = WinID.NONE) => Main?.GetWindowManager().CloseWindowAll(except);

    public static T? Widget<T>()
        where T : Widget => Main?.GetWidget<T>();

    public static T? Popup<T>(string name = "")
        where T : Component => Main?.GetUI<T>(Manager.Layer.MIDDLE, name);

    /// <summary>Shows the layout that is named after the class.</summary>
    /// <param name="depth">0 puts it over the top window.</param>
    /// <param name="name">Tells it apart from others of its class.</param>
    public static T? CreatePopup<T>(int depth = 0, string name = "")
        where T : Component => Main?.CreateUI<T>(LayoutOf<T>(), Manager.Layer.MIDDLE, depth, name);

    public static void DestroyPopup<T>(string name = "")
        where T : Component => Main?.DestroyUI<T>(Manager.Layer.MIDDLE, name);

    /// <summary>A result, countdown or offer that lies over all windows.</summary>
    public static T? OnTop<T>()
        where T : Component => Main?.GetUI<T>(Manager.Layer.TOP);

    /// <param name="layout">Unless it is named after the class.</param>
    public static T? CreateOnTop<T>(int depth, string? layout = null)
        where T : Component => Main?.CreateUI<T>(layout ?? LayoutOf<T>(), Manager.Layer.TOP, depth);

    public static void DestroyOnTop<T>()
        where T : Component => Main?.DestroyUI<T>(Manager.Layer.TOP);

    private static string LayoutOf<T>() => $"UIPrefab_{typeof(T).Name}";
}
