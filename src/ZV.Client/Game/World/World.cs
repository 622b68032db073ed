/*
 * Holds the state of the loaded map and the lookups through which other code reaches it. The map's
 * type, resource and network mode are derived from CurrentMapInfo at each read, and the mode type
 * from _gamemode, with None or 0 standing in for null, so they can be read between maps without a
 * test. The passage lists are filled through the Add methods and emptied by the teardown.
 * LoadCompleted and NowPlaying mark two successive stages, the loaded map and the player in
 * control, and ForgetMap clears both.
 */
using ZV.UI;

namespace ZV;

/// <summary>Owns the loaded map and drives everything in it.</summary>
public sealed partial class World : SingletonMB<World>
{
    public const string SceneName = "Scene_World";

    /// <summary>
    /// The seven roots are declared as non-null but hold null until they are assigned, and the
    /// properties below would hand out that null.
    /// </summary>
    private SceneObject moveAgentRoot = null!;
    private SceneObject playerRoot = null!;
    private SceneObject remoteRoot = null!;
    private SceneObject enemyRoot = null!;
    private SceneObject npcRoot = null!;
    private SceneObject dropItemRoot = null!;
    private SceneObject projectileRoot = null!;

    private readonly List<PortalInfo> _portalInfoList = [];
    private readonly List<DungeonGateInfo> _dungeonGateInfoList = [];
    private readonly List<WarpInfo> _warpInfoList = [];
    private readonly List<WorldFxSetting> _worldFxSetting = [];
    /// <summary>
    /// Tells whether the managers have been made; destroy sets it back because it drops them.
    /// </summary>
    private bool _prepared;
    internal GameMode.Base? _gamemode;
    private WorldMainUI? _main_ui;
    private GoodItemRecommander? _goodItemRecommander;
    private Network.IGameSender? _game_sender;
    internal WorldLinkData? _worldLinkData;
    private LightEffector? _light_effector;

    public GlobalFxSettingData? m_fxSettingData;

    public SceneObject MoveAgentRootGO => moveAgentRoot;
    public SceneObject PlayerRootGO => playerRoot;
    public SceneObject RemoteRootGO => remoteRoot;
    public SceneObject EnemyRootGO => enemyRoot;
    public SceneObject NpcRootGO => npcRoot;
    public SceneObject DropItemRootGO => dropItemRoot;
    public SceneObject ProjectileRootGO => projectileRoot;

    public MapRoot? MapRoot { get; set; }
    public MapCollider? MapCollider { get; set; }

    /// <summary>The map being shown; null between maps.</summary>
    public ChangeMapInfo? CurrentMapInfo { get; set; }

    /// <summary>The last field that is open to the player's realm: where a dungeon leads back to.</summary>
    public ChangeMapInfo? LastestFieldMapInfo { get; set; }
    public Vector3 LastestHeroPosition { get; set; }
    public Vector3 LastestHeroDirection { get; set; }
    public LandType DefaultLandType { get; set; }

    public CutsceneManager? CutsceneManager { get; set; }

    // Made by the prepare routine, and null before it has run and after destroy().
    public DropObjectManager DropObjectManager { get; set; } = null!;
    public EscapeListenerManager EscapeManager { get; set; } = null!;
    public EnvironmentManager EnvironmentManager { get; set; } = null!;
    public AutoPlayManager AutoPlayManager { get; set; } = null!;
    public UnitRenderManager UnitRenderManager { get; set; } = null!;
    public TargetUnitManager TargetUnitManager { get; set; } = null!;
    public SystemMessageDeliverer SystemMsgDeliverer { get; set; } = null!;
    public RemoteInfoManager RemoteInfoManager { get; set; } = null!;

    /// <summary>The map is loaded and the frame runs, though the loading screen may still be up.</summary>
    public bool LoadCompleted { get; set; }

    /// <summary>The player is in control.</summary>
    public bool NowPlaying { get; set; }
    /// <summary>
    /// Goes together with InTownAreaName: ForgetMap resets the two in the same step.
    /// </summary>
    public bool IsInTown { get; set; }
    public string InTownAreaName { get; set; } = "";
    public bool IsKickedByAFK { get; set; }
    public WigModeIcon.RVRState PreRVRState { get; set; }

    public int CurrentMapResourceID => CurrentMapInfo?.ResourceID ?? 0;
    /// <summary>
    /// ForgetMap sets CurrentMapInfo to null at the start of a teardown, so its later steps read
    /// None here, not the type of the map being left.
    /// </summary>
    public MapType MapType => CurrentMapInfo?.MapType ?? MapType.None;

    public Network.Mode getCurrentNetworkMode() => CurrentMapInfo?.NetworkMode ?? Network.Mode.None;

    public GameMode.Base? getGameMode() => _gamemode;

    /// <summary>
    /// Gives null both without a mode and when the mode is of another type, so a caller can act on
    /// one mode alone with a conditional call, as StartPlay does.
    /// </summary>
    public T? getGameMode<T>()
        where T : GameMode.Base => _gamemode as T;

    public GameMode.Type getCurrentGameModeType() => _gamemode?.Type ?? GameMode.Type.None;

    /// <summary>
    /// The UI can be missing, above all when a delayed callback asks for it, so callers have to
    /// test the result as ShowMapTitle does.
    /// </summary>
    public WorldMainUI? getMainUI() => _main_ui.OrNull();

    public void setMainUI(WorldMainUI? main_ui) => _main_ui = main_ui;

    public LightEffector? getLightEffector() => _light_effector;

    public GoodItemRecommander? GetGoodItemRecommander() => _goodItemRecommander;

    public WorldLinkData? GetWorldLinkData() => _worldLinkData;

    public MapCollider? GetMapCollider() => MapCollider;

    /// <summary>
    /// Null when there is no map root and also when the root has no gimmicks.
    /// </summary>
    public SceneObject? getCurrentMapGimmicksGO() => MapRoot.OrNull()?.gimmicksGO;

    /// <summary>
    /// Only replaces the reference. An earlier root is not destroyed here, so DestroyMapObjects has
    /// to run first or the old root stays under the world.
    /// </summary>
    public void setMapRoot(MapRoot map_root)
    {
        MapRoot = map_root;
        map_root.Transform.SetParent(Transform);
        map_root.Name = Constants.MAP_ROOT_NAME;
    }

    public void SetDefaultLandType(LandType landType) => DefaultLandType = landType;

    public void AddPortalInfo(PortalInfo info) => _portalInfoList.Add(info);

    public void AddWarpInfo(WarpInfo info) => _warpInfoList.Add(info);

    public void AddDungeonGateInfo(DungeonGateInfo info) => _dungeonGateInfoList.Add(info);

    public void AddWorldFxSetting(WorldFxSetting setting) => _worldFxSetting.Add(setting);

    /// <summary>
    /// Hands out the list itself, not a copy: changes made by a caller reach the world, and a
    /// reference kept over a map change is emptied by ForgetMap. The warp and gate lists below work
    /// the same way, but ForgetPassages empties them.
    /// </summary>
    public List<PortalInfo> GetPortalList() => _portalInfoList;

    public List<WarpInfo> GetWarpList() => _warpInfoList;

    public List<DungeonGateInfo> GetDungeonGateInfo() => _dungeonGateInfoList;

    /// <summary>
    /// Without a camera rig the input is dropped.
    /// </summary>
    public void rotateCamera(float x_delta, float y_delta) => Rig?.rotate(x_delta, y_delta);

    public void zoomInOutCamera(float value) => Rig?.zoom(value);

    protected override void OnCreate()
    {
        // The world outlives a change of scene, so what it holds of a map has to be removed by
        // ResetMap or destroy.
        SceneObject.SurvivesSceneChange = true;
        // Settings that are already assigned are kept and nothing is loaded. A missing
        // ResourceManager ends in the same logged error as a failed load, and the world goes on
        // without the settings.
        m_fxSettingData ??= ResourceManager.Instance?.Load<GlobalFxSettingData>("GameData/GlobalFxSettingData");
        if (m_fxSettingData is null)
            Logger.error("GlobalFxSettingData Load Error : {0}", "GameData/GlobalFxSettingData");
        else
            m_fxSettingData.Transform.SetParent(Transform);
    }
}
