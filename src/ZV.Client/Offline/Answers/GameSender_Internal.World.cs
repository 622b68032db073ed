using Shared;
using ZV.UI;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

// Entering the world, moving between zones, and the session's small questions.
public sealed partial class GameSender_Internal
{
    private const int FirstSkillSlots = 4;
    private const int ItemSlots = 6;

    /// <summary>The world lowers it to the hero's maximum, which is known only once the hero stands.</summary>
    private const int FullHealth = int.MaxValue;

    private const int TestZone = 211;
    private static readonly (float X, float Z) _testZoneStart = (53.6f, 77.84f);

    public override void ReqRevivalHero(bool useDia) =>
        NextFrame(() =>
        {
            if (MyHero is not { } hero)
                return;

            if (useDia && !Charge(new(CurrencyType.Dia, ServicePrices.Revival)))
                return;

            // Raids and guild dungeons sell only a few.
            if (
                useDia
                && (Mode<GameMode.MultiRaid>()?.ReviveCount ?? Mode<GameMode.Dungeon_Guild>()?.ReviveCount) is { } sold
            )
                _receiver.Send_CostRevialCount(sold + 1);

            Journal.Blessings.EndWithDeath();
            FakeServer.HealField();
            var (position, direction) = (hero.getPosition(), hero.getDirection());
            if (!useDia && FindRevivalPoint() is { } point)
                (position, direction) = (point.getPosition(), point.getDirection());
            _receiver.ResRevivalHero(
                Error_Revival.Sucess,
                position,
                Utility.ConvertDir_VectorToByte(direction),
                (int)hero.getMaxHP()
            );
        });

    public override void Req_SafeEscapeHero() =>
        NextFrame(() =>
        {
            Logic.Items.ReceiveItemList([.. Take((int)_ID_Item.Consume_Scroll_Teleport_2, 1)]);
            Logic.Map.prepareChangeTeleport(Me.CurrentAlliance.Home);
        });

    public override void ReqEnterGame(
        long accountIDX,
        long hero_idx,
        int zoneZParamID,
        Action<ErrorResult, int>? callback,
        Action<HeroData>? ServerLoadCompleteCallback
    ) =>
        NextFrame(() =>
        {
            if (Me.CurrentHeroList?.Find(hero => hero.HIDX == Me.ConnectedHeroIdx) is not { } listed)
            {
                Park(ref ResEnterGameCallback, callback).ResEnterGame(ErrorResult.FAILED, 0);
                return;
            }

            Send_ServerLoadCompleteCallback = ServerLoadCompleteCallback;
            Park(ref ResEnterGameCallback, callback).ResEnterGame(ErrorResult.SUCCESS, UnitCreator.GET_INSTANT_HANDLE);
            NextFrame(() => PlaceHero(OfflineAccount.Enter(CreateHeroRecord(listed)), FullHealth, default));
        });

    public override void Req_MoveZone(
        int zoneZParamID,
        MoveZoneType move_type,
        Action<Error_MoveZone, SubError_MoveZone, int>? move_zone_callback,
        Action<HeroData>? ServerLoadCompleteCallback
    ) =>
        NextFrame(() =>
        {
            Send_ServerLoadCompleteCallback = ServerLoadCompleteCallback;
            Park(ref ResMoveZoneCallback, move_zone_callback)
                .Res_MoveZone(Error_MoveZone.SUCCESS, SubError_MoveZone.FAILED_NONE, Me.CurrentUnitIdx);
            var entrance = Runs.Entrance?.Map == zoneZParamID ? Runs.Entrance.Value : default;
            Runs.Entrance = null;
            NextFrame(() =>
                PlaceHero(
                    MyHeroData,
                    MyHero?.getHP() is > 0 and var health ? (int)health : FullHealth,
                    zoneZParamID == TestZone ? _testZoneStart : (entrance.Position.X, entrance.Position.Z),
                    entrance.Direction
                )
            );
        });

    public override void ReqLeaveZone(Action? callback) =>
        NextFrame(() => Park(ref ResLeaveZoneCallback, callback).ResLeaveZone());

    public void ReqLoadTransport(string prefabPath, Action<string>? callback) =>
        NextFrame(() => Park(ref ReqLoadTransportCallback, callback).ResLoadTransport(prefabPath));

    public override void ReqMoveHeroPortal(
        int link_mapZParamID,
        int portal_id,
        MoveHeroPortalCallback? callback,
        string spawn_point_name
    ) =>
        NextFrame(() =>
        {
            var (portal, arrival) = (KindOfPortal(portal_id), FindArrival(link_mapZParamID, spawn_point_name));
            var (position, direction) = arrival.GetValueOrDefault();
            Park(ref ResMoveHeroPortalCallback, callback)
                .ResMoveHeroPortal(
                    arrival is null ? Error_MoveZone.FAILED_NOT_EXIST_ZONE : Error_MoveZone.SUCCESS,
                    portal,
                    position,
                    direction,
                    link_mapZParamID
                );
            if (arrival is not null)
                Journal.Did(QuestTargetType.PortalMove, portal_id);
        });

    public override void ReqMapTeleport(int mapZPramID, Action<Error_MoveZone, SubError_MoveZone, int>? callback) =>
        With(
            () => ServicePrices.ForTeleport(mapZPramID),
            price =>
            {
                if (Charge(price))
                    Park(ref ResMapTeleportCallback, callback)
                        .Res_MapTeleport(Error_MoveZone.SUCCESS, SubError_MoveZone.FAILED_NONE, Me.CurrentUnitIdx);
            }
        );

    public override void Send_LoadCompleted()
    {
        if (MyHero is { } hero)
            MyHeroData.HP = (int)Math.Min(MyHeroData.HP, hero.getMaxHP());

        MyHeroData.BattlePower = MainHero.Power;
        Journal.Blessings.Resume();
        Journal.Guild.Banners.Resume();
        if (OfflineAccount.AccountJournal.HallOfHeroExp.Remove(MyHeroData.HIDX, out var exp))
            OfflineLevels.Gain(exp);
        // Whoever comes from a deathmatch without an outcome has run away from it.
        if (Runs.IsInDeathmatch)
            Runs.CountDeathmatch(GameClearType.GCT_Lose);

        switch (ModeType)
        {
            case GameMode.Type.Field when CurrentMapID == FieldRaidMap:
                _SetupFieldRaidInfo(_receiver);
                break;
            case GameMode.Type.RVROccupy:
                _SetupRVROccupy(_receiver);
                break;
            case GameMode.Type.MultiRaid or GameMode.Type.Dungeon_Guild:
                AwaitRaid();
                break;
            case GameMode.Type.Dungeon_Elite:
                StartElite();
                break;
            case GameMode.Type.PVP_Single:
                StartDeathmatch();
                break;
            case GameMode.Type.Dungeon_Single:
                SendStartSingleGame();
                break;
        }
    }

    public override void Sync_HeroSkillStartData_Full(long hero_idx, HeroSkillStartData_Full skill_start_data) =>
        ConfirmSkill(hero_idx, skill_start_data.SkillZParamID);

    public override void Sync_HeroSkillStartData_AniIndex(
        long hero_idx,
        HeroSkillStartData_AniIndex skill_start_data
    ) => ConfirmSkill(hero_idx, skill_start_data.SkillZParamID);

    public override void Sync_HeroSkillStartData_Direction(
        long hero_idx,
        HeroSkillStartData_Direction skill_start_data
    ) => ConfirmSkill(hero_idx, skill_start_data.SkillZParamID);

    public override void Sync_HeroSkillStartData_StackCnt(
        long hero_idx,
        HeroSkillStartData_StackCnt skill_start_data
    ) => ConfirmSkill(hero_idx, skill_start_data.SkillZParamID);

    public override void Sync_HeroSkillStartData_AniIndex_Direction(
        long hero_idx,
        HeroSkillStartData_AniIndex_Direction skill_start_data
    ) => ConfirmSkill(hero_idx, skill_start_data.SkillZParamID);

    public override void Sync_HeroSkillStartData_AniIndex_StackCnt(
        long hero_idx,
        HeroSkillStartData_AniIndex_StackCnt skill_start_data
    ) => ConfirmSkill(hero_idx, skill_start_data.SkillZParamID);

    public override void Sync_HeroSkillStartData_Direction_StackCnt(
        long hero_idx,
        HeroSkillStartData_Direction_StackCnt skill_start_data
    ) => ConfirmSkill(hero_idx, skill_start_data.SkillZParamID);

    public override void Sync_HeroSkillStartData_Simple(long hero_idx, HeroSkillStartData_Simple skill_start_data) =>
        ConfirmSkill(hero_idx, skill_start_data.SkillZParamID);

    public override void Send_Invisible_End() => FakeServer.Instance?.Refill();

    public override void Req_GetZParamVersion(Action<int, int, int>? callback) =>
        Park(ref Res_ZParamVersion_Callback, callback)
            .Res_GetZParamVersion(Design.major_version, Design.minor_version, Design.patch_version);

    public override void SendReConnectionRequest(long heroIdx, Action<HeroData>? callback) =>
        callback?.Invoke(MyHeroData);

    public override void Req_TimeKey(Action<uint, ulong>? callback) =>
        NextFrame(() => Park(ref ResTimeKeyCallback, callback).Res_TimeKey(0, 0));

    public override void Req_GetRemainTimeFromDailyResetTime(Action<TimeContainer.ServerTimeInfo>? callback) =>
        NextFrame(() =>
        {
            var now = Time.LocalNow;
            Park(ref Res_GetRemainTimeFromDailyResetTimeCallback, callback)
                .Res_GetRemainTimeFromDailyResetTime(
                    GameDay.SecondsLeft,
                    (int)Utility.DateTimeToUnixTimeStamp(now),
                    now.Second,
                    now.Minute,
                    now.Hour,
                    now.Day,
                    now.Month - 1,
                    now.Year - FirstCalendarYear
                );
        });

    public override void ReqEscapeEmergency() =>
        Manager.Instance.ShowFadingCover(
            false,
            Config.EscapeFadeOut,
            () =>
            {
                if (MyHero is { } hero && AreaManager.Instance.getRevivePoint(Me.CurrentAlliance) is { } point)
                {
                    hero.setPosition(point.getPosition());
                    CameraAnchor.Instance.setFollowTarget(MyHeroRef, true);
                }
                Manager.Instance.HideFadingCover(Config.EscapeFadeIn, false);
            }
        );

    private static Area_Point? FindRevivalPoint()
    {
        var areas = AreaManager.Instance;
        var map = World.Instance.CurrentMapInfo;
        return map?.MapType == MapType.Field
            ? areas.getRevivePoint(Me.CurrentAlliance)
            : areas.getArea<Area_Point>(map?.SpawnAreaName) ?? areas.getStartPoint(Me.CurrentAlliance);
    }

    private static HeroData CreateHeroRecord(HeroSimpleData2 listed)
    {
        // A hero taught before its first visit is listed with the levels gained, which it climbs on arrival, from the
        // first.
        var (level, exp) = OfflineAccount.AccountJournal.HallOfHeroExp.ContainsKey(listed.HIDX)
            ? (1, 0)
            : (listed.Level, listed.Exp);
        HeroData hero = new()
        {
            HIDX = listed.HIDX,
            ZParamID = listed.ZParamID,
            HeroName = listed.HeroName,
            AllianceType = listed.AllianceType,
            FactionGroupType = (byte)(listed.AllianceType == (byte)AllianceType.Verere ? 1 : 2),
            Level = (short)level,
            BeyondLevel = listed.BeyondLevel,
            Exp = exp,
            BeyondExp = listed.BeyondExp,
            LastZoneZParamID = listed.LastZoneZParamID,
            HeroShapeData = listed.HeroShapeData,
            ChatState = (byte)ChatState.CHAT_STATE_NORMAL,
        };
        _setupHeroItems(hero);
        _setupHeroSkills(hero);
        return hero;
    }

    private static void _setupHeroItems(HeroData hero_data) =>
        hero_data.ItemQuickSlotZParamIDs = [.. new int[ItemSlots]];

    private static void _setupHeroSkills(HeroData hero_data)
    {
        var own = Design
            .GetAllData_SkillLearnData()
            .Values.Where(row => Design.GetData_Skill(row.SkillID)?.OwnerHero == hero_data.ZParamID)
            .ToList();
        hero_data.SkillDataList =
        [
            .. own.Where(row => row.LearnLevel <= hero_data.Level && ZParam.GetSrcSkillID((_ID_Skill)row.SkillID) == 0)
                .Select(row => new SkillData { ZParamID = row.SkillID, Level = 1 }),
        ];
        hero_data.SkillQuickSlotZParamIDs =
        [
            .. own.Where((row, order) => order < FirstSkillSlots || row.Type == (int)SkillLearnType.SLT_Secondary)
                .Take(Constants.QUICKSLOT_SKILL_COUNT)
                .Select(row => row.LearnLevel <= hero_data.Level ? row.SkillID : 0),
        ];
    }

    private static PortalType KindOfPortal(int portalID) =>
        Here?.GetPortalList().Exists(portal => portal.PortalID == portalID) == true ? PortalType.Portal
        : Here?.GetWarpList().Exists(warp => warp.PortalID == portalID) == true ? PortalType.Warp
        : PortalType.None;

    private static (Vector3 Position, byte Direction)? FindArrival(int mapID, string pointName) =>
        Logic.Map.ReadLayoutOf<(Vector3, byte)?>(
            mapID,
            (gimmicks, _) =>
                gimmicks
                    .GetComponentsInChildren<Area_Point>(includeInactive: true)
                    .FirstOrDefault(area => area.SceneObject.Name == pointName)
                    ?.Transform
                    is { } point
                    ? (point.Position, Utility.ConvertDir_VectorToByte(point.Rotation * Constants.MODEL_FORWARD))
                    : null
        );

    private static void ConfirmSkill(long heroIdx, int skillID)
    {
        if (
            MyHero?.HeroIdx != heroIdx
            || MySkills is not { } skills
            || skills.getProperty((_ID_Skill)skillID) is not { } skill
        )
            return;

        if (skill.MaxStackCount > 1 && !InInfinityTower && skill.ID != Logic.Heroes.GetCurrentHeroDodgeSkillID())
            SpendStack(heroIdx, skill);
        skill.IsServerLock = false;
        // A button counts its seconds down only once the server has confirmed the skill.
        var slot = skills.getQuickslotID((_ID_Skill)skillID);
        WorldScreen.SkillButtons?.SetHideCoolTime(slot, true);
        if (slot != QuickslotID.None)
            Journal.Did(QuestTargetType.SkillUse, skillID);
    }

    /// <summary>The stacks of a dodge, and all those of the infinity tower, are counted by the client itself.</summary>
    private static void SpendStack(long heroIdx, Skill.Property skill)
    {
        var isRecharging = skill.Remainder_Stack_Cooltime > 0;
        Logic.WorldSync.receivedHeroSkillCoolTime(
            heroIdx,
            skill.ID,
            Math.Min(skill.MaxStackCount - skill.RemainStackCount + 1, skill.MaxStackCount),
            skill.MaxStackCount,
            (int)((isRecharging ? skill.Remainder_Stack_Cooltime : skill.Cooltime) * TimeSpan.MillisecondsPerSecond)
        );
    }

    private static void RememberEntrance()
    {
        if (ModeType == GameMode.Type.Field && MyHero is { } hero)
            Runs.Entrance = (CurrentMapID, hero.getPosition(), Utility.ConvertDir_VectorToByte(hero.getDirection()));
    }

    private void PlaceHero(HeroData hero, int health, (float X, float Z) position, byte direction = 0)
    {
        (hero.HP, hero.LastPosX, hero.LastPosZ, hero.LastDirAngle) = (health, position.X, position.Z, direction);
        _receiver.Send_ServerLoadComplete(hero, Guid.Empty);
    }
}
