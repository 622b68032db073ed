/*
 * Serves as the single access point to the running game world: the main hero, the map, the game
 * mode, the main interface and the managers for units, drops, targets and cut scenes. These are
 * read through NotBuilt rather than stored here; AutoReconnEnterZone is the one value the class
 * keeps. Many results are nullable, so callers check for null before use.
 */
namespace ZV;

public class World : SingletonMB<World>
{
    public HeroRef _main_hero => NotBuilt.Value<HeroRef>();
    public EnvironmentManager? EnvironmentManager => NotBuilt.Value<EnvironmentManager?>();
    public ChangeMapInfo? CurrentMapInfo => NotBuilt.Value<ChangeMapInfo?>();
    public MapRoot? MapRoot => NotBuilt.Value<MapRoot?>();
    public UnitRenderManager? UnitRenderManager => NotBuilt.Value<UnitRenderManager?>();

    public bool IsPlayingCutscene() => NotBuilt.Value<bool>();

    /// <summary>
    /// Success and failure have separate callbacks, and either may be null.
    /// </summary>
    public void ReqLeaveZone(Action? callback, Action? reqFailCallback) => NotBuilt.Call();

    public void destroy() => NotBuilt.Call();

    /// <summary>
    /// Starts false and changes only when a caller assigns it.
    /// </summary>
    public bool AutoReconnEnterZone { get; set; }

    public bool LoadCompleted => NotBuilt.Value<bool>();

    public int CurrentMapResourceID => NotBuilt.Value<int>();

    public MapType MapType => NotBuilt.Value<MapType>();

    public SystemMessageDeliverer SystemMsgDeliverer => NotBuilt.Value<SystemMessageDeliverer>();

    public UI.WorldMainUI? getMainUI() => NotBuilt.Value<UI.WorldMainUI?>();

    public GameMode.Type getCurrentGameModeType() => NotBuilt.Value<GameMode.Type>();

    public bool DisconnectedWhileLoading => NotBuilt.Value<bool>();

    public void StopPlaying() => NotBuilt.Call();

    public void exit() => NotBuilt.Call();

    public void OnDisconnectedGameServer() => NotBuilt.Call();

    /// <summary>
    /// Spelled with a capital C, unlike WorldMainUI.OnReconnectedGameServer, so a search or rename
    /// must cover both.
    /// </summary>
    public void OnReConnectedGameServer() => NotBuilt.Call();

    public TargetUnitManager? TargetUnitManager => NotBuilt.Value<TargetUnitManager?>();
    public CutsceneManager? CutsceneManager => NotBuilt.Value<CutsceneManager?>();
    public GlobalFxSettingData? m_fxSettingData => NotBuilt.Value<GlobalFxSettingData?>();

    public HeroRef getMainHero() => NotBuilt.Value<HeroRef>();

    public GameMode.Base? getGameMode() => NotBuilt.Value<GameMode.Base?>();

    public bool CurrentInifinityTower() => NotBuilt.Value<bool>();

    public void SetUnitContainer(UnitRef unit) => NotBuilt.Call();

    public DropObjectManager? DropObjectManager => NotBuilt.Value<DropObjectManager?>();

    public RemoteInfoManager? RemoteInfoManager => NotBuilt.Value<RemoteInfoManager?>();

    public UI.GoodItemRecommander? GetGoodItemRecommander() => NotBuilt.Value<UI.GoodItemRecommander?>();

    /// <summary>
    /// The nullable result lets a caller ask for one specific mode and test for null.
    /// </summary>
    public T? getGameMode<T>()
        where T : GameMode.Base => NotBuilt.Value<T?>();

    public Skill.PropertyContainer? getSkillPropertyContainer(_ID_Hero destHeroId) =>
        NotBuilt.Value<Skill.PropertyContainer?>();
}
