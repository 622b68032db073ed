/*
 * Takes the client apart, for a restart or on quitting. Restart leaves the zone first when in the
 * world; TearDownAndRestart then destroys what the game states created and reserves the first
 * state again. OnQuit removes chat and message boxes, disconnects the three network interfaces and
 * saves the profile. Where a service has a cleanup call of its own, it comes before
 * _destroySingleton, while the instance can still be reached.
 */
using ZV.Network;
using ZV.UI;

namespace ZV;

public sealed partial class Main
{
    /// <summary>Returns the client to its first state, after leaving the zone when it is in one.</summary>
    public static void Restart()
    {
        // The same callback is given twice, so the restart goes ahead whichever of the two
        // ReqLeaveZone calls.
        if (IsInWorld())
            World.Instance.ReqLeaveZone(TearDownAndRestart, TearDownAndRestart);
        else
            TearDownAndRestart();
    }

    public static void RestartOnLanguageOption(LanguageType language_type) => Restart();

    protected override void OnQuit()
    {
        DestroyChat();
        if (ZParam.IsLoaded)
            ZParam.Destroy();
        DestroyMessageBoxes();
        PacketChecker.Instance?.Clear();
        PacketChecker._destroySingleton();
        Here?.EnvironmentManager?.Clear();

        Interface.disconnect<ILogin>();
        Interface.disconnect<IContents>();
        Interface.disconnect<IGame>();
        SimpleProfiler.SaveFile();
    }

    private static bool IsInWorld() => CurrentState?._type == GameState.Type.World && World.Exists;

    private static void TearDownAndRestart()
    {
        // Without a state, or in None, CI or Prepare, the teardown is skipped and only the first
        // state is reserved again.
        if (CurrentState?._type is not (null or GameState.Type.None or GameState.Type.CI or GameState.Type.Prepare))
            TearDown();
        ReserveFirstState();
    }

    // Only what the game states create; the services of OnStart live until the program ends.
    private static void TearDown()
    {
        if (IsInWorld())
        {
            World.Instance.destroy();
            World._destroySingleton();
        }

        Ui?.Reset();
        DestroyMessageBoxes();
        Ui?.gameobject.Destroy();
        Manager._destroySingleton();

        CurveDataContainer._destroySingleton();
        LightEffectDataContainer._destroySingleton();
        UIPrefabContainer._destroySingleton();
        Loading._destroySingleton();

        SoundManager.Instance?.retriveAll();
        SoundManager.Instance?.destroy();
        SoundManager._destroySingleton();
        DestroyChat();

        FXContainer.Instance?.clear();
        FXContainer._destroySingleton();
        // Loaded is static and outlives the instance; left at true, it would still report a
        // container that has been destroyed. The same holds for the two flags below.
        FXContainer.Loaded = false;
        TimeScaleManager._destroySingleton();
        ProjectileContainer._destroySingleton();
        ProjectileContainer.Loaded = false;
        AudioSourceContainer.destroy();
        AudioSourceContainer.Loaded = false;
        ShaderContainer._destroySingleton();
        Utility.ClearCultureInfo();
    }

    private static void DestroyChat()
    {
        ChatManager.Instance?.DisconnectServer(false);
        ChatManager._destroySingleton();
        WebSocketMessenger._destroySingleton();
    }

    private static void DestroyMessageBoxes()
    {
        MessageBoxManager.Instance?.Destroy();
        MessageBoxManager._destroySingleton();
    }
}
