/*
 * Drives the program from one scene object. OnCreate sets the switches from LaunchOptions and
 * Preferences and hooks into the application's events, and OnStart creates the services and
 * reserves the first game state. The update methods then tick those services, while Main also
 * passes the escape key, pauses and scene loads on to the current state. Its static switches steer
 * other classes too, such as Logger, Warning and VeskarUtilPlugin.
 */
using ZV.Network;
using ZV.UI;

namespace ZV;

/// <summary>
/// The entry object, carried by the boot scene: it creates the long-lived services and ticks them in order.
/// </summary>
public sealed partial class Main : Behaviour
{
    public static bool s_unloadIngamePopupWindow = true;
    public static bool s_hdrSupportPixelCheckPass;

    /// <summary>The box that the enter key is to answer in this frame.</summary>
    private MessageBox? _enteredBox;

    public static bool EnableLog { get; set; }
    public static bool EnableDeviceLog { get; set; }
    public static bool EnableSound { get; set; }
    public static bool EnableQuest { get; set; }

    /// <summary>Every request is answered locally.</summary>
    public static bool PlayWithoutServer { get; set; }
    public static bool AllHeroReady { get; set; }
    public static string LoginAuthKey { get; set; } = "";
    public static string LoginServerIP { get; set; } = "";
    public static string CDN_ZParam_Ver { get; set; } = "";
    public static bool UseLobbyItemSet { get; set; }
    public static bool UseCustomizngPreReserveEvent { get; set; }
    public static bool IntroSkip { get; set; }
    public static bool AutoGameStart { get; set; }
    public static bool IsIgnoreTimeout { get; set; }

    /// <summary>
    /// Null both without a manager and while the manager has no state, so callers have to check.
    /// </summary>
    private static GameState? CurrentState => GameStateManager.Instance?.current;

    /// <summary>In the world the state gets the key; elsewhere the top message box comes first.</summary>
    public void OnTouchBackButton()
    {
        // The key is ignored during loading, and as long as there is no Loading instance or no
        // state.
        if (!Loading.Exists || Loading.Instance.NowLoading() || CurrentState is not { } state)
            return;

        if (Ui is { } ui && ui.IsInViewMode())
        {
            ui.CloseViewMode();
            return;
        }

        var boxes = MessageBoxManager.Instance;
        // The order of the tests matters: the boxes are asked only when one is on top, and the
        // state still gets the key when they answer false.
        if (state._type == GameState.Type.World || boxes?.GetTop() == null || !boxes.OnTouchBackButton())
            state.OnEscapeKey();
    }

    protected override void OnCreate()
    {
        StartRoutine(ContentsFilter.Download());
        SceneObject.SurvivesSceneChange = true;
        Application.LowMemory += _lowMemoryCallback;
        Application.Closing = AskBeforeHeroesAreLost;

        EnableLog = EnableSound = EnableQuest = true;
        // Without a stored preference the default of 1 switches device logging on.
        EnableDeviceLog = Preferences.GetInt(Constants.PLAYER_PREFS__DEVICE_LOG_TOGGLE, 1) != 0;
        PlayWithoutServer = !LaunchOptions.Online;
        AllHeroReady = LaunchOptions.ReadyHeroes;
        // Needs PlayWithoutServer from above: offline play turns asset bundles off whatever the
        // downloader reports, and OnStart then lets ZParam read ahead.
        Config.USE_ASSET_BUNDLE = !PlayWithoutServer && AssetBundleDownloader.HasContentServer;

        Screen.KeepAwake = true;
        Scenes.Loaded += onSceneLoaded;
    }

    protected override void OnDestroy()
    {
        // These events outlive the object; handlers left attached would run twice once another
        // Main had been created.
        Application.LowMemory -= _lowMemoryCallback;
        Scenes.Loaded -= onSceneLoaded;
    }

    protected override void OnStart()
    {
        Options.initForStartup();
        if (Config.IS_PC)
            ReadDesktopSettings();

        AnalyticsMain._createSingleton();
        AnalyticsMain.Instance.Init();
        ZaltMain.startup();

        // The update methods use GameStateManager, UiToolkitUpdater, Updater and CooltimeManager
        // without null checks, so these must exist before the first tick. ReserveFirstState needs
        // GameStateManager as well and therefore comes after this block.
        CoroutineDelegate._createSingleton();
        TimeoutPool._createSingleton();
        ResourceManager._createSingleton();
        GameStateManager._createSingleton();
        PacketChecker._createSingleton();
        VeskarUtilPlugin._createSingleton();
        TimeIntervalEventCheck._createSingleton();
        UiToolkitUpdater._createSingleton();
        Updater._createSingleton();
        CooltimeManager._createSingleton();

        ReserveFirstState();
        if (!Config.USE_ASSET_BUNDLE)
            ZParam.ReadAhead();
        BalanceManager._createSingleton();
        AdManager._createSingleton();
    }

    protected override void OnUpdate()
    {
        // Updater and PacketChecker run on unscaled time and the other services on the smoothed
        // delta; the game state gets both.
        var (delta, unscaled) = (Time.SmoothDelta, Time.UnscaledDelta);
        Interface.update(delta);
        GameStateManager.Instance.update(delta, unscaled);
        UiToolkitUpdater.Instance.update(delta);
        Updater.Instance.update(unscaled);
        CooltimeManager.Instance.update(delta);
        PacketChecker.Instance?.update(unscaled);
        if (Input.WasPressed(Key.Escape))
            OnTouchBackButton();
        // The box is picked here and pressed in OnLateUpdate. Enter pressed while typing picks
        // none, and a frame without the key clears the previous choice.
        _enteredBox = Input.WasPressed(Key.Enter) && !Input.IsTyping ? MessageBoxManager.Instance?.GetTop() : null;
    }

    protected override void OnLateUpdate()
    {
        GameStateManager.Instance.lateUpdate(Time.SmoothDelta, Time.UnscaledDelta);
        UiToolkitUpdater.Instance.lateUpdate(Time.SmoothDelta);
        Updater.Instance.lateUpdate(Time.UnscaledDelta);

        // Only now, so that the key goes neither to a button beneath the box nor to a box that such a button has
        // opened.
        _enteredBox.OrNull()?.PressMainButton();
    }

    // The fixed step passes the frame's times too, not its own length.
    protected override void OnFixedUpdate()
    {
        GameStateManager.Instance.fixedUpdate(Time.SmoothDelta, Time.UnscaledDelta);
        UiToolkitUpdater.Instance.fixedUpdate(Time.SmoothDelta);
        Updater.Instance.fixedUpdate(Time.UnscaledDelta);
    }

    protected override void OnPause(bool paused)
    {
        // Before OnStart has created the manager there is no state to tell, and that is not an
        // error.
        if (!GameStateManager.Exists)
            return;

        if (CurrentState is { } state)
        {
            state.OnAppPause(paused);
            SimpleProfiler.SaveFile();
            return;
        }

        // Reached on pausing and on resuming alike when the manager has no state.
        Logger.error("current_state is null. pause = {0}", paused);
        ShowErrorAndGoToTitle(T_MB_MESSAGE_FAIL_RECONNECT_TO_SERVER);
    }

    internal static void ShowErrorAndGoToTitle(_ID_TextTable text, int depth = Constants.DEPTH_MESSAGE_BOX)
    {
        var box = MessageBoxManager.Instance?.Show(T_MESSAGE_BOX_ERROR_TITLE, text, depth: depth);
        // The way to the title hangs on the closing of the box, so the player sees the message
        // first.
        box?.callbackCloseFinshed = Logic.MaintenancePopup.gotoTitle;
    }

    private static void ReserveFirstState() => GameStateManager.Instance.changeState(GameState.Type.CI);

    private static void onSceneLoaded(Scene scene)
    {
        // The boot scene, known by index 0 or by its name, is not reported to the state.
        if (scene.Index != 0 && scene.Name != Scenes.BootScene)
            CurrentState?._onSceneLoadComplete(scene);
    }

    private static void _lowMemoryCallback()
    {
        const int Repeats = 5;
        // Measured once, before the cleanup, so the repeated lines show the usage at the time of
        // the alarm.
        var megabytes = Utility.bytesToMegaBytes(Environment.WorkingSet);
        for (var i = 0; i < Repeats; i++)
            Logger.error("Low Memory !!!! Clean UP !!!!!! - {0}", megabytes);
        ResourceManager.Instance?.Cleanup();
    }

    /// <summary>Who closes the window again, over the question, means it.</summary>
    private static bool AskBeforeHeroesAreLost()
    {
        // Kept so that a question opened by showExit can be told from a box that was already on
        // top.
        var before = MessageBoxManager.Instance?.GetTop();
        if (OfflineAccount.HasHeroes)
            ZaltMain.showExit();
        // No new question came up: there are no heroes to lose, or the same box is still on top,
        // as when the window is closed a second time over it.
        if (MessageBoxManager.Instance?.GetTop() is not { } question || question == before)
            return false;

        // It must be seen over a loading screen too, and while the rest of the interface is hidden.
        question.bringOnTop();
        Ui?.LayerPinned.AddChild(question.SceneObject);
        return true;
    }

    private void ReadDesktopSettings()
    {
        var settings = SceneObject.AddComponent<PCSettings>();
        // When Init returns false, both login values stay as they were; otherwise the launcher's
        // account becomes the key and the server address is emptied.
        if (settings.Init())
            (LoginAuthKey, LoginServerIP) = (settings.LoginAccount, "");
    }
}
