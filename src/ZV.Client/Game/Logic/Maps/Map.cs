using Shared;
using ZV.Network;
using ZV.UI;

namespace ZV.Logic;

/// <summary>Travel: from map to map, into dungeons and out, and within a map.</summary>
public static partial class Map
{
    private const float PortalLockSeconds = 30;
    private const float RaidPortalPauseSeconds = 5;

    private static readonly (string Percent, _ID_TextTable Text)[] _loadingTexts =
    [
        ("0%", T_COMMON_LOADING_1),
        ("20%", T_COMMON_LOADING_2),
        ("40%", T_COMMON_LOADING_3),
        ("60%", T_COMMON_LOADING_4),
        ("90%", T_COMMON_LOADING_5),
    ];

    private static int MOVEZONE_RETRY_COUNT;

    /// <summary>A portal move has been asked for, and its map has not begun to load.</summary>
    public static bool IsPrepareChangeFieldByPortal { get; set; }

    private static PacketChecker Locks => PacketChecker.Instance;

    public static void prepare() => IsPrepareChangeFieldByPortal = false;

    public static GameMode.Type GetFieldGameModeTypeByMapID(_ID_Map fieldTypeMapId) =>
        fieldTypeMapId switch
        {
            _ID_Map.WM_Battlefield_02 => GameMode.Type.OutLawField,
            _ID_Map.WM_Arena => GameMode.Type.Arena,
            _ID_Map.WM_RVRFIELD_01 or _ID_Map.WM_B_RVRFIELD_01 => GameMode.Type.RVROccupyTutorial,
            _ID_Map.WM_GuildTerritory_01 or _ID_Map.WM_B_GuildTerritory_01 => GameMode.Type.GuildTerritory,
            _ID_Map.WM_GreatBattle => GameMode.Type.HeadBattle,
            _ID_Map.WM_RaidDungeon_01 or _ID_Map.WM_RaidDungeon_02 or _ID_Map.WM_RaidDungeon_03 => GameMode
                .Type
                .MultiRaid,
            _ID_Map.WM_GuildDungeon_01 or (>= _ID_Map.WM_GuildDungeon_02 and <= _ID_Map.WM_GuildDungeon_05) => GameMode
                .Type
                .Dungeon_Guild,
            _ => GameMode.Type.Field,
        };

    public static void prepareChangeFieldByQuestPortal(_ID_Map field_id, Vector3 spawn_point, Vector3 spawn_dir) =>
        WithField(field_id, "", field => _processMoveField(field.CopyAt(spawn_point, spawn_dir), MoveZoneType.Quest));

    public static void prepareChangeFieldByQuestPortal(_ID_Map field_id, string spawn_point_name) =>
        WithField(field_id, spawn_point_name, field => _processMoveField(field, MoveZoneType.Quest));

    public static void prepareChangeTeleport(_ID_Map field_id) =>
        WithField(field_id, "", field => prepareChangeTeleport(field, null));

    public static void prepareChangeField(_ID_Map field_id, string spawn_point_name) =>
        WithField(field_id, spawn_point_name, field => prepareChangeField(field, null));

    public static void prepareChangeGuildTerritory(_ID_Map field_id) =>
        WithField(field_id, "", field => prepareChangeGuildTerritory(field, null));

    public static void prepareChangeFieldByPortal(
        _ID_Map field_id,
        int portal_id,
        string spawn_point_name,
        GameMode.Type type
    ) =>
        WithField(
            field_id,
            spawn_point_name,
            field =>
            {
                field.GameModeType = type;
                prepareChangeFieldByPortal(field, portal_id, spawn_point_name, null);
            }
        );

    public static void prepareChangeTeleport(ChangeMapInfo mapInfo, Action? callback) =>
        Depart(mapInfo, MoveZoneType.Item, callback);

    public static void prepareChangeField(ChangeMapInfo mapInfo, Action? callback) =>
        Depart(mapInfo, MoveZoneType.Normal, callback);

    public static void prepareChangeGuildTerritory(ChangeMapInfo mapInfo, Action? callback) =>
        Depart(mapInfo, MoveZoneType.GuildTerritory, callback);

    public static void prepareChangeFieldByPortal(
        ChangeMapInfo mapInfo,
        int portal_id,
        string spawn_point_name,
        Action? callback
    )
    {
        Control?.disable();
        DismountUnless(
            Design.GetData_Map(mapInfo.ResourceID)?.Rideable,
            () =>
            {
                if (Locks.IsLock(PacketCheckType.MoveHeroPortal))
                    return;

                Locks.Lock(PacketCheckType.MoveHeroPortal, PortalLockSeconds);
                mapInfo.MapChangeCompleteCallback = callback ?? mapInfo.MapChangeCompleteCallback;
                HaltHero();
                IsPrepareChangeFieldByPortal = true;
                Server.ReqMoveHeroPortal(
                    mapInfo.ResourceID,
                    portal_id,
                    (result, kind, position, angle, _) => OnPortalAnswer(mapInfo, result, kind, position, angle),
                    spawn_point_name
                );
            }
        );
    }

    /// <summary>Loads a match's map, into which the server has already put the hero.</summary>
    public static void prepareEnterMultiMapWithoutRequest(
        _ID_Map mapID,
        GameMode.Type gameMode,
        long hero_idx,
        int unit_idx,
        HeroData hero_data,
        Action? mapLoadCompleteCallback
    ) =>
        WithField(
            mapID,
            "",
            map =>
                DismountUnless(
                    Design.GetData_Map(mapID)?.Rideable,
                    () =>
                    {
                        Prompts.BeginWait();
                        Me.CurrentUnitIdx = unit_idx;
                        Arrive(map, hero_data);
                        (map.GameModeType, map.MapChangeCompleteCallback) = (gameMode, mapLoadCompleteCallback);
                        ResetServerData();

                        var world = World.Instance;
                        if (
                            ModeType is GameMode.Type.Field or GameMode.Type.RVROccupyTutorial
                            && IsOurAllianceMap()
                            && world.LastestFieldMapInfo is { } home
                        )
                            (home.SpawnPoint, home.SpawnDirection) = (
                                world.LastestHeroPosition,
                                world.LastestHeroDirection
                            );
                        world.ChangeMap(map);
                    }
                )
        );

    /// <summary>Goes back to the last field of the hero's own realm, or to its first when there was none.</summary>
    public static void ReturnToLastField() => ReturnToLastField(null);

    public static void ReturnToLastField(Action? arrived) => prepareChangeField(LastField(), arrived);

    /// <summary>Offers the way back to the start of the map to a hero that is stuck.</summary>
    public static void AskToEscape() =>
        Prompts.Ask(
            T_POPUP_ESCAPE_TITLE,
            T_POPUP_ESCAPE_INFO,
            () => Server.ReqEscapeEmergency(),
            yes: T_COMMON_CONFIRM,
            no: T_COMMON_CANCEL
        );

    internal static NormalLoadingData LoadingDataFor(int mapID) => new() { DestinationMapID = mapID };

    internal static void ReleaseTravelLocks()
    {
        Locks.UnLock(PacketCheckType.MoveZone);
        Locks.UnLock(PacketCheckType.MoveHeroPortal);
    }

    internal static void AdoptHeroRecord(HeroData hero)
    {
        Holdings.Bag.setReminderCooltimes([hero.UltimateGaugeChargeItemRemainTime]);
        (Me.CurrentHeroData, Me.CurrentHeroID) = (hero, (_ID_Hero)hero.ZParamID);
    }

    /// <summary>Goes on at once, or once the hero is off a mount that the destination does not allow.</summary>
    internal static void DismountUnless(int? rideable, Action proceed)
    {
        if (rideable == 0)
            Ride.AskToDismount(proceed);
        else
            proceed();
    }

    internal static void ShowLoadingScreen(int mapID) =>
        ShowLoadingScreen(Loading.Type.Normal, true, LoadingDataFor(mapID));

    internal static void ShowLoadingScreen(Loading.Type type, bool immediately, LoadingScreenData? data)
    {
        Here?.CancelLoad();
        // A finished screen that is still up takes no further steps.
        Loading.Instance.Hide();
        Loading.Instance.Show(type, immediately, data);
        foreach (var (percent, text) in _loadingTexts)
            Loading.Instance.AddLoadingInfo(percent, text.Text());
    }

    private static ChangeMapInfo LastField()
    {
        if (World.Instance.LastestFieldMapInfo is null)
            World.Instance.makeDevLastestFieldMapInfo();
        return World.Instance.LastestFieldMapInfo!;
    }

    private static void WithField(_ID_Map id, string spawnArea, Action<ChangeMapInfo> travel)
    {
        if (Design.GetData_Map(id) is not { } row)
        {
            Logger.error("There is no Map row {0} to travel to.", id);
            return;
        }

        var field = ChangeMapInfo.ForField(row);
        field.BGMRestartSec = row.BGMRestartSec;
        field.SpawnAreaName = spawnArea;
        field.SpawnDirection = Vector3.Forward;
        travel(field);
    }

    private static void HaltHero()
    {
        Prompts.BeginWait();
        Control?.ForceStop();
        Control?.disable();
        Control?.DisableMove();
    }

    private static void ReleaseHero()
    {
        Control?.enable(false);
        Control?.EnableMove();
    }

    private static void LeaveWorld() => Here?.exit();

    private static void Depart(ChangeMapInfo mapInfo, MoveZoneType type, Action? callback)
    {
        mapInfo.MapChangeCompleteCallback = callback ?? mapInfo.MapChangeCompleteCallback;
        HaltHero();
        _processMoveField(mapInfo, type);
    }

    private static void _processMoveField(ChangeMapInfo mapInfo, MoveZoneType type)
    {
        Prompts.BeginWait();
        if (Locks.IsLock(PacketCheckType.MoveZone))
            return;

        Locks.Lock(PacketCheckType.MoveZone);
        Server.Req_MoveZone(
            mapInfo.ResourceID,
            type,
            (result, subError, unitIdx) => OnMoveAnswer(mapInfo, type, result, subError, unitIdx),
            hero => OnZoneReady(mapInfo, hero)
        );
    }

    private static void OnMoveAnswer(
        ChangeMapInfo mapInfo,
        MoveZoneType type,
        Error_MoveZone result,
        SubError_MoveZone subError,
        int unitIdx
    )
    {
        if (
            result == Error_MoveZone.FAILED_NOT_READY_ZONE
            && ++MOVEZONE_RETRY_COUNT <= Constants.MOVEZONE_RETRY_MAX_COUNT
        )
        {
            Me.CurrentUnitIdx = unitIdx;
            CoroutineDelegate.Instance.startTimer(
                Constants.MOVEZONE_RETRY_DELAY_TIME,
                () =>
                {
                    // The first request's lock outlasts the delay.
                    Locks.UnLock(PacketCheckType.MoveZone);
                    _processMoveField(mapInfo, type);
                }
            );
            return;
        }

        Prompts.EndWait();
        if (result == Error_MoveZone.FAILED_NOT_READY_ZONE)
        {
            MOVEZONE_RETRY_COUNT = 0;
            Prompts.Notice(T_MESSAGE_BOX_CONNECT_FAIL)?.OnDismissed(LeaveWorld);
        }
        else if (result == Error_MoveZone.SUCCESS)
        {
            (MOVEZONE_RETRY_COUNT, Me.CurrentUnitIdx) = (0, unitIdx);
            if (ModeType == GameMode.Type.OutLawField)
                OutLawField._change_Map_Complete_Callback = () =>
                    OutLawField.Req_OutlawField_Latest_Exchange_Point(OutLawField.ShowSettlement);
        }
        else if (subError == SubError_MoveZone.FAILED_NONE)
        {
            Me.CurrentUnitIdx = unitIdx;
            PacketResult.ShowErrorResult(result, subError, LeaveWorld);
        }
        else
        {
            IsPrepareChangeFieldByPortal = false;
            PacketResult.ShowErrorResult(result, subError, StayAfterRefusal);
            ReleaseHero();
        }
    }

    private static void StayAfterRefusal()
    {
        if (ModeType != GameMode.Type.Field)
            LeaveWorld();
        ReleaseTravelLocks();
        ReleaseHero();
    }

    private static void OnZoneReady(ChangeMapInfo mapInfo, HeroData hero)
    {
        Arrive(mapInfo, hero);
        mapInfo.GameModeType = GetFieldGameModeTypeByMapID((_ID_Map)mapInfo.ResourceID);
        Prompts.EndWait();
        LoadBehindScreen(mapInfo);
        IsPrepareChangeFieldByPortal = false;
    }

    private static void OnPortalAnswer(
        ChangeMapInfo mapInfo,
        Error_MoveZone result,
        PortalType kind,
        Vector3 position,
        byte angle
    )
    {
        Prompts.EndWait();
        if (result == Error_MoveZone.SUCCESS)
        {
            (mapInfo.SpawnPoint, mapInfo.SpawnDirection) = (position, Utility.ConvertDir_ByteToVector(angle));
            _processMoveField(mapInfo, MoveZoneType.Portal);
        }
        else if (result == Error_MoveZone.FAILED_BELONG_ZONE)
        {
            MultiRaid.delayForMultiRaid = Time.Real + RaidPortalPauseSeconds;
            Prompts.Tell(T_SYSTEM_MESSAGE_RAIDDUNGEON_NOT_BELONGING_PARTY_INSTANCE);
            Locks.UnLock(PacketCheckType.MoveHeroPortal);
            IsPrepareChangeFieldByPortal = false;
            ReleaseHero();
        }
        else
        {
            PacketResult.ShowErrorResult(result, LeaveWorld);
            Logger.error(
                "포탈 이동중 에러!! - {0}, portalType : {1}, warpPos : {2}, warpDIr : {3} ",
                result,
                kind,
                position,
                angle
            );
            Here?.StopPlaying();
        }
    }

    private static void Arrive(ChangeMapInfo mapInfo, HeroData hero)
    {
        AdoptHeroRecord(hero);
        mapInfo.SpawnPoint = Utility.ConvertPos_XZToVector(hero.LastPosX, hero.LastPosZ);
        mapInfo.SpawnDirection = Utility.ConvertDir_ByteToVector(hero.LastDirAngle);
    }

    private static void ResetServerData()
    {
        Me.prepareResettableServerDataFlags();
        Me.resetContainers();
    }

    private static void LoadBehindScreen(ChangeMapInfo mapInfo)
    {
        ResetServerData();
        ShowLoadingScreen(mapInfo.ResourceID);
        World.Instance.ChangeMap(mapInfo);
    }
}
