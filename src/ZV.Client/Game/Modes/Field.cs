using ZV.UI;
using static ZV.GameMode.ModeSteps;

namespace ZV.GameMode;

/// <summary>The open fields that the heroes of both realms share.</summary>
public class Field(Type type) : MarkingMode(type)
{
    private const float InterruptedFlightWait = 3;
    private const string EnemyLandMusic = "Snd_BGM_DM_Grass_01_T2";

    private Action? _fieldRaidShowCallback;
    private DelayAction? _raidResult;

    public Field()
        : this(Type.Field) { }

    public void SetFieldRaidResultCallback(Action? callback) => _fieldRaidShowCallback = callback;

    public void SetFiueldRaidReusltTime(float time) =>
        _raidResult = new(time, () => OneShot.Run(ref _fieldRaidShowCallback));

    public override void update(float elapsed_time) => DelayAction.Advance(ref _raidResult, elapsed_time);

    public override void prepare() => WigMainMenu.ExitClickAction = null;

    public override void clear()
    {
        WorldScreen.Minimap?.ResetMinimapObject();
        WorldScreen.DestroyOnTop<FieldRaidSimpleResult>();
        WorldScreen.DestroyOnTop<UnionRaidResult>();
        (_raidResult, _fieldRaidShowCallback) = (null, null);
    }

    public override void loadMainUI(Action? completeCallback) =>
        Manager.Instance.Setup(Manager.UIType.Field, true, completeCallback);

    /// <summary>Sets up the minimap, and catches up with the events that run on open land.</summary>
    internal static void SetUpOpenField()
    {
        var world = World.Instance;
        if (MapRow is { } map)
        {
            if (Logic.Map.IsForeign(map.AllianceType))
                WarnOfEnemyLand(world, map);
            MapMarks.SetUpField(map);
        }

        Me.OpenEventContainer.GetOpenEventInfoList().ForEach(Logic.GameModeCommon.SetOpenEvent);
        Me.OpenEventContainer.AddEventCallback(Logic.GameModeCommon.SetOpenEvent);
        Logic.FieldBoss.Req_BossEvents(
            BossEventType.BET_FIELD_RAID,
            () =>
                Logic
                    .GameModeCommon.RaidEvents()
                    .ForEach(raid => Logic.FieldRaid.ExecuteBossEvent(raid, showEndMessage: false, bossDead: false))
        );
        Logic.GuildDungeon.Req_GuildRaidDungeonInfo(Me.FirstEnterWorld, null);
    }

    public override void mapLoadCompleted()
    {
        SetUpOpenField();
        var world = World.Instance;
        if (world.IsKickedByAFK)
        {
            world.IsKickedByAFK = false;
            Prompts.Notice(T_MB_OCCUPY_AFK_USER);
        }
        OneShot.Run(ref Logic.OutLawField._change_Map_Complete_Callback);
    }

    public override void unitDead(UnitRef unit)
    {
        base.unitDead(unit);
        WarnOfLevelGap(unit);
    }

    /// <summary>A field boss too far from the hero's level drops no items.</summary>
    internal static bool DropsNoItems(Monster monster) =>
        MyHero is { } hero
        && monster.getMonsterData() is { LvDiffType: 0, Type: (int)MonsterType.MONSTER_FIELD_BOSS }
        && Math.Abs(hero.getLevel() - monster.getLevel()) > SharedConstants.FIELDBOSS_ITEM_LEVEL_LIMIT;

    internal static void WarnOfLevelGap(UnitRef unit)
    {
        if (unit.Target is Monster monster && DropsNoItems(monster))
            Prompts.Tell(T_SYSTEM_FIELDBOSS_WARNING_LEVEL_LIMIT, SharedConstants.FIELDBOSS_ITEM_LEVEL_LIMIT);
    }

    public override void OnReConnectedGameServer()
    {
        if (!CompleteRequestedRevival())
            Logic.Heroes.RequestRevivalAgain();
    }

    public override void OnDisconnectedGameServer()
    {
        DropTalksAndRemoteUnits();
        Logic.MultiMatch.StopAwaitingMembers();
        if (Logic.CityFlight.IsMeCityFlying)
            AbandonFlight();
    }

    private static void WarnOfEnemyLand(World world, Data_Map map)
    {
        Ui?.AlarmPopupManager?.AddEnemyAreaAlert((AllianceType)map.AllianceType);
        world.CurrentMapInfo?.BGM = EnemyLandMusic;
        SoundManager.Instance?.changeBGM(EnemyLandMusic, true, map.BGMRestartSec, fade_time: 1);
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

        GameStateManager.Instance.changeState(GameState.Type.Character);
        if (Ui is { } hud)
            hud.IgnoreHideResponse = false;
        else
            Logger.error("UI.Manager.Instance가 null 이다!!!");
    }
}
