using ZV.UI;
using static ZV.InPlay;
using BossEventType = ZParam3.ZParamData_Ziv.BossEventType;
using FactionRelationType = ZParam3.ZParamData_Ziv.FactionRelationType;
using MonsterType = ZParam3.ZParamData_Ziv.MonsterType;

namespace ZV.GameMode;

/// <summary>The open fields that the heroes of both realms share.</summary>
public class Field(Type type) : Base(type)
{
    private const float NothingPending = -1;
    private const float InterruptedFlightWait = 3;
    private const string EnemyLandMusic = "Snd_BGM_DM_Grass_01_T2";

    private Action? _fieldRaidShowCallback;
    private float _fieildRiadShowCurrentTime;
    private float _fieldRaidShowTargetTime = NothingPending;

    public Field()
        : this(Type.Field) { }

    public void SetFieldRaidResultCallback(Action? callback) => _fieldRaidShowCallback = callback;

    public void SetFiueldRaidReusltTime(float time) => _fieldRaidShowTargetTime = time;

    public override void update(float elapsed_time)
    {
        if (_fieldRaidShowTargetTime == NothingPending)
            return;

        _fieildRiadShowCurrentTime += elapsed_time;
        if (_fieildRiadShowCurrentTime < _fieldRaidShowTargetTime)
            return;

        var show = _fieldRaidShowCallback;
        DropRaidResult();
        show?.Invoke();
    }

    public override void prepare() => WigMainMenu.ExitClickAction = null;

    public override void clear()
    {
        if (WorldScreen.Main is { } ui)
        {
            ui.GetWidget<WigMinimap>()?.ResetMinimapObject();
            ui.DestroyUI<FieldRaidSimpleResult>(UI.Manager.Layer.TOP, "UIPrefab_FieldRaidSimpleResult");
            ui.DestroyUI<UnionRaidResult>(UI.Manager.Layer.TOP, "UIPrefab_UnionRaid_Result");
        }
        DropRaidResult();
    }

    public override void loadMainUI(Action? completeCallback) =>
        UI.Manager.Instance.Setup(UI.Manager.UIType.Field, true, completeCallback);

    public override void mapLoadCompleted()
    {
        var world = World.Instance;
        if (Design.GetData_Map(world.CurrentMapResourceID) is { } map)
        {
            if (Logic.Map.IsForeign(map.AllianceType))
                WarnOfEnemyLand(world, map);
            DrawMinimap(world, map);
        }

        Me.OpenEventContainer.GetOpenEventInfoList().ForEach(Logic.GameModeCommon.SetOpenEvent);
        Me.OpenEventContainer.AddEventCallback(Logic.GameModeCommon.SetOpenEvent);
        Logic.FieldBoss.Req_BossEvents(
            BossEventType.BET_FIELD_RAID,
            () =>
                Logic.GameModeCommon.RaidEvents().ForEach(raid => Logic.FieldRaid.ExecuteBossEvent(raid, false, false))
        );
        Logic.GuildDungeon.Req_GuildRaidDungeonInfo(Me.FirstEnterWorld, null);

        if (world.IsKickedByAFK)
        {
            world.IsKickedByAFK = false;
            Prompts.Notice(T_MB_OCCUPY_AFK_USER);
        }
        WorldScreen.Widget<WigItemQuickslot>()?.SetDisableOutLawFieldItemButton();
        OneShot.Run(ref Logic.OutLawField._change_Map_Complete_Callback);
    }

    public override void unitAppear(UnitRef unit)
    {
        if (IsWorthAMark(unit))
            MapMarks.Add(unit);
    }

    public override void unitDisappear(UnitRef unit) => MapMarks.RemoveAll(unit);

    public override void unitDead(UnitRef unit)
    {
        MapMarks.RemoveDead(unit);
        if (unit.get() is not Monster monster || MyHero is not { } hero)
            return;

        var limit = SharedConstants.FIELDBOSS_ITEM_LEVEL_LIMIT;
        if (
            monster.getMonsterData() is { LvDiffType: 0, Type: (int)MonsterType.MONSTER_FIELD_BOSS }
            && Math.Abs(hero.getLevel() - monster.getLevel()) > limit
        )
            Prompts.Tell(T_SYSTEM_FIELDBOSS_WARNING_LEVEL_LIMIT, limit);
    }

    public override void OnReConnectedGameServer()
    {
        if (
            CompleteRequestedRevival()
            || MyHero is not { } hero
            || !hero.isCorpse()
            || WorldScreen.Main?.GetUI<HeroDieAndReviveUI>() != null
        )
            return;

        hero.RequestingRevive = true;
        Logic.Heroes.RequestRevivalHero(false);
    }

    public override void OnDisconnectedGameServer()
    {
        if (TalkBoxManager.Instance.OrNull() is { } talks)
        {
            talks.ReserveNextTalkCallback = null;
            foreach (var kind in (eTalkBoxType[])[eTalkBoxType.Portrait, eTalkBoxType.Quest, eTalkBoxType.Model])
                talks.CloseImmediately(kind, false);
        }

        foreach (var reference in UnitManager.Instance.getAllUnits().ToList())
        {
            if (reference.InWorld() is (Monster or Hero) and { } unit && unit != MyHero)
                UnitManager.Instance.disappear(unit.getHandle());
        }

        if (Logic.CityFlight.IsMeCityFlying)
            AbandonFlight();
    }

    private static bool IsWorthAMark(UnitRef unit) =>
        unit.InWorld() switch
        {
            Npc npc => npc.IsInteractionNpc(),
            Hero hero => hero == MyHero
                || hero.SubHero
                || Me.PartyDataContainer.IsPartyMember(hero.HeroIdx)
                || Target.checkRelation(MyHeroRef, unit) == FactionRelationType.FRT_Enemy,
            var other => other is Monster,
        };

    private static void WarnOfEnemyLand(World world, Data_Map map)
    {
        Ui?.AlarmPopupManager?.AddEnemyAreaAlert((AllianceType)map.AllianceType);
        world.CurrentMapInfo?.BGM = EnemyLandMusic;
        SoundManager.Instance.changeBGM(EnemyLandMusic, true, map.BGMRestartSec, fade_time: 1);
    }

    private static void DrawMinimap(World world, Data_Map map)
    {
        if (
            MapMarks.SetUp(ChangeMapInfo.NameOf(map.ID), map.MiniMapNormal, map.MiniMapLarge, map.MapRoateAngle) is null
        )
            return;

        var usable = world.GetPortalList().Where(portal => Logic.Map.IsOutPortal((_ID_Map)map.ID, portal));
        MapMarks.AddPassages(Area_TriggerPortal.Type.Portal, usable.Select(portal => portal.AreaName));
        if (Logic.Map.IsForeign(map.AllianceType))
            return;

        MapMarks.AddPassages(
            Area_TriggerPortal.Type.DungeonGate,
            world.GetDungeonGateInfo().Select(gate => gate.AreaName)
        );
        MapMarks.AddPassages(Area_TriggerPortal.Type.Warp, world.GetWarpList().Select(warp => warp.AreaName));
    }

    /// <summary>A flight cannot be resumed, so the player goes back to the lobby.</summary>
    private static void AbandonFlight()
    {
        Prompts.EndWait();
        Prompts
            .Notice(T_WINDOW_WAREHOUSE_MB_TITLE, T_MESSAGE_BOX_DISCONNECT_SERVER)
            ?.setButtonInfo(MessageBox.ButtonType._1, _ChangeStateToCharacter);
        CoroutineDelegate.Instance.startTimer(InterruptedFlightWait, _ChangeStateToCharacter);
    }

    private static void _ChangeStateToCharacter()
    {
        if (!GameStateManager.Exists)
        {
            Logger.error("GameStateManager.Instance가 null 이다!!!");
            return;
        }

        GameStateManager.Instance._reserved_state = GameState.Type.Character;
        if (Ui is { } hud)
            hud.IgnoreHideResponse = false;
        else
            Logger.error("UI.Manager.Instance가 null 이다!!!");
    }

    private void DropRaidResult() =>
        (_fieldRaidShowCallback, _fieildRiadShowCurrentTime, _fieldRaidShowTargetTime) = (null, 0, NothingPending);
}
