using ZV.UI;

namespace ZV;

public sealed partial class World
{
    /// <summary>
    /// The map of the load that was started last; unlike the current map, it is known all through the load.
    /// </summary>
    private ChangeMapInfo? _requestedMapInfo;

    internal int? RequestedMapID => _requestedMapInfo?.ResourceID;

    private enum LoadKind
    {
        Normal,

        /// <summary>The scene, the hero and the NPCs stay; gimmicks, areas and all other units are rebuilt.</summary>
        FieldReconnection,

        /// <summary>The whole map stays; only the server's data is fetched again.</summary>
        OtherReconnection,
    }

    private LoadKind CurrentLoad =>
        !AutoReconnEnterZone ? LoadKind.Normal
        : _CurrentFieldPlay ? LoadKind.FieldReconnection
        : LoadKind.OtherReconnection;

    private bool _CurrentFieldPlay =>
        _gamemode is GameMode.Field
        || getCurrentGameModeType()
            is GameMode.Type.RVROccupyTutorial
                or GameMode.Type.Dungeon_Elite
                or GameMode.Type.GuildTerritory
                or GameMode.Type.MultiRaid;

    /// <summary>Enters the map that the hero was last in. The caller shows the loading screen.</summary>
    public void InitWorld()
    {
        var hero = MyHeroData;
        var mapInfo = ChangeMapInfo.ForField(Design.GetData_Map(hero.LastZoneZParamID)!);
        mapInfo.SpawnPoint = Utility.ConvertPos_XZToVector(hero.LastPosX, hero.LastPosZ);
        mapInfo.SpawnDirection = Utility.ConvertDir_ByteToVector(hero.LastDirAngle);

        _gamemode = GameMode.Factory.create(mapInfo.GameModeType);
        LipSyncManager._createSingleton("Prefabs", "LipSyncObj");
        ChangeMap(mapInfo);
    }

    /// <summary>Starts loading a map. The caller shows the loading screen.</summary>
    public void ChangeMap(ChangeMapInfo mapInfo)
    {
        CooltimeManager.Instance?.ClearAllCooltime();
        LoadCompleted = NowPlaying = false;
        WorldScreen.CloseWindows();
        MessageBoxManager.Instance?.Clear();
        Network.PacketChecker.Instance?.Clear();
        Me.FriendContainer.TodayDeleteCount = 0;

        ChooseInfinityTowerFloor(mapInfo);
        _worldFxSetting.Clear();
        _requestedMapInfo = mapInfo;
        _loadingData_Map(mapInfo);
    }

    public void StartPlaying() => NowPlaying = true;

    public void StopPlaying() => NowPlaying = false;

    private void QueueEntryItems()
    {
        if (!_prepared)
            Loading.Instance.AddItem_Method("29%", Prepare());
        Loading.Instance.AddItem_Method("11%", _Load_InitialServerData());
    }

    private void _loadingData_Map(ChangeMapInfo mapInfo)
    {
        var (loading, load) = (Loading.Instance, CurrentLoad);
        Me.EventContainer.ConnectedTime_Stop = false;

        // Besides an entry and a reload, this holds for a match that began in the midst of either.
        if (!Me.HasInitialServerData)
            QueueEntryItems();
        loading.AddItem_Method("5%", _Load_ResettableServerData());
        if (load != LoadKind.OtherReconnection)
            loading.AddItem_Method("8%", ResetMap());
        if (load == LoadKind.Normal)
            loading.AddItem_Scene("7%", mapInfo.SceneFileName);
        loading.AddItem_Resources("6%", () => _loadMainUI(mapInfo));
        if (load != LoadKind.OtherReconnection)
            loading.AddItem_Resources("6%", () => _loadMapGimmicks(mapInfo));
        loading.LoadStart("70%", _loadingData_Monster);
    }

    private void _loadMainUI(ChangeMapInfo mapInfo)
    {
        CurrentMapInfo = mapInfo;
        if (!AutoReconnEnterZone)
            _worldLinkData?.ChangeMap((_ID_Map)mapInfo.ResourceID);

        if (!AutoReconnEnterZone || _gamemode is null)
        {
            _gamemode = GameMode.Factory.create(mapInfo.GameModeType);
            _gamemode?.prepare();
        }

        if (!AutoReconnEnterZone || _main_ui == null)
            _gamemode?.loadMainUI(() => _main_ui = Manager.Instance.GetUIBase<WorldMainUI>());
    }

    private void _loadMapGimmicks(ChangeMapInfo mapInfo) =>
        Loading.Instance.ResourceLoad(
            "GameData/MapGimmicks",
            mapInfo.GimmickPrefabName,
            loaded => AdoptGimmicks(mapInfo, loaded as SceneObject)
        );

    private void AdoptGimmicks(ChangeMapInfo mapInfo, SceneObject? gimmicks)
    {
        if (gimmicks == null)
        {
            Logger.error("맵 기믹로드 실패! - GimmickPrefabName : {0}", mapInfo.GimmickPrefabName);
            return;
        }

        foreach (var area in gimmicks.GetComponentsInChildren<Area>())
            area.Register();
        foreach (var gimmick in gimmicks.GetComponentsInChildren<Gimmick>())
            gimmick.Register();

        gimmicks.Name = "Gimmicks";
        gimmicks.Transform.SetParent(MapRoot!.Transform);
        MapRoot.gimmicksGO = gimmicks;

        if (
            !string.IsNullOrEmpty(mapInfo.EventSystemFileName)
            && ResourceManager.Instance.LoadJson<Dictionary<string, object>>(
                Constants.EVENT_FILE_PATH,
                mapInfo.EventSystemFileName
            )
                is { } script
        )
            Event.Register.Instance.Init(script, mapInfo.EventSystemFileName);
    }

    private void _loadingData_Monster()
    {
        var loading = Loading.Instance;
        if (CurrentLoad == LoadKind.Normal)
        {
            _prepareMonsterPool();
            loading.AddItem_Resources("15%", () => MonsterManager.Instance.PreparePool());
        }
        else if (CurrentLoad == LoadKind.FieldReconnection)
        {
            PrepareMonsterManager();
        }

        loading.AddItem_Method("15%", MapLoadComplete());
        if (CurrentInifinityTower())
            loading.AddItem_Method("15%", _Process_InfinityTower_Hero());
        loading.LoadStart("100%", _hideMapLoadingScreen);
    }

    private void PrepareMonsterManager() =>
        MonsterManager.Instance.prepare(Event.Register.Instance.getMonsterList(), moveAgentRoot, enemyRoot);

    private void _prepareMonsterPool()
    {
        var gimmicks = getCurrentMapGimmicksGO();
        var missing =
            gimmicks == null ? "MapRoot.gimmicksGO"
            : !MonsterManager.Exists ? "MonsterManager.Instance"
            : !Event.Register.Exists ? "Event.Register.Instance"
            : null;
        if (missing is not null)
        {
            Logger.error("_prepareMonsterPool::{0} == null", missing);
            return;
        }

        PrepareMonsterManager();
        var script = Event.Register.Instance;
        var scripted = MonsterDemand.OfScript(script.getMonsterList(), script.GetRegisteredMonsterGroupList());
        foreach (var (monster, count) in MonsterDemand.OfAreas(gimmicks!).Concat(scripted))
            MonsterManager.Instance.ArrangeAppearMonster(monster, count);
    }
}
