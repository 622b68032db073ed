using ZV.Network;
using ZV.UI;
using static ZV.GameMode.ModeSteps;

namespace ZV.GameMode;

/// <summary>A dungeon that the player runs alone: the client fights it out, and the server admits and pays.</summary>
public sealed partial class Dungeon_Single() : MarkingMode(Type.Dungeon_Single), IBackShieldHelper
{
    private readonly List<int> _reqKillMonsterIdxList = [];

    public enum OverReason
    {
        None,
        MonsterKill,
        TimeOver,
        ExitButton,
        GiveUpSingle,
        GiveUpMulti,
    }

    public enum FinishState
    {
        None,
        Waiting_DisplayResult,
        Delay_SendTimeOver,
        DisplayResult,
    }

    /// <summary>How many clears this entry counts for.</summary>
    public static int CurrDungeon_ClearCount { get; set; }

    public bool Started { get; private set; }
    public bool RecvServerStarted { get; set; }
    public bool SingleBossKilled { get; set; }
    public int EnterPriviousLevel { get; set; }
    public int DieCount_MainHero { get; set; }
    public int ReviveCount_SubHero { get; set; }
    public ClearRankType Clear_Rank { get; set; }

    private static IEnumerable<IConnectListner> ScriptListeners =>
        Event.Register.Instance.GetActionList().OfType<IConnectListner>();

    public void AddDieMonsterReqLine(int unitIdx) => _reqKillMonsterIdxList.Add(unitIdx);

    public void RemoveDieMonsterReqLine(int unitIdx) => _reqKillMonsterIdxList.Remove(unitIdx);

    public bool IsExistDieMonsterReqLine() => _reqKillMonsterIdxList.Count > 0;

    public int GetDieMonsterIdxInReqLine() => _reqKillMonsterIdxList.FirstOrDefault();

    public override void prepare()
    {
        Logic.GameModeCommon.resetSkillChargeCount();
        MessageCenter.Instance.Add<Message_HeroLevelUp>(_heroLevelChanged);
    }

    public override void clear()
    {
        MessageCenter.Instance?.Remove<Message_HeroLevelUp>(_heroLevelChanged);
        _cutSceneAsset.Destroy();
        Logic.GameModeCommon.resetSkillChargeCount();
        _reqKillMonsterIdxList.Clear();
        _actionList_FinishAtkCutSceneStart.Clear();
        _itemGainAtDungeon.Clear();
        (_goldGainAtDungeon, _expGainAtDungeon) = (0, 0);
        _isExitBeforStartGame = SingleBossKilled = false;
        if (_overReason == OverReason.TimeOver)
            Ui?.OnShieldHelperDisappear(this);
    }

    public override void loadMainUI(Action? completeCallback) =>
        Manager.Instance.Setup(
            Manager.UIType.Dungeon,
            true,
            () =>
            {
                completeCallback?.Invoke();
                if (!InInfinityTower)
                    return;

                WorldScreen.QuickSlotBar?.SetShown(false);
                WorldScreen.DungeonCorner?.SetButton_InfinityTowerMode();
            }
        );

    public override void mapLoadCompleted()
    {
        WorldScreen.DungeonCorner?.SetExitConfirmAction(OnExitConfirmed);
        var dungeon = Design.GetData_DungeonInfo(CurrentMapID);
        if (dungeon is not null)
            DrawMinimap(dungeon);
        MyHero?.resetHP();
        if (dungeon?.Type == (int)DungeonType.Story)
            BMPopupManager.Instance?.CheckReserveBMPopupInfo?.IsReturnStroy = true;
        EnterPriviousLevel = Me.CurrentHeroTotalLevel;
        WorldScreen.Widget<WigMainHelper>()?.SetShown(!InInfinityTower);
    }

    public override void heroLoadComplete(UnitRef unit)
    {
        if (unit.InWorld() is Hero hero)
            EvenOut(hero);
    }

    public override void unitAppear(UnitRef unit) => MapMarks.Add(unit);

    public override void startGame(int remainSec)
    {
        if (Started)
            return;

        Started = true;
        Server.SendStartSingleGame();
        Me.DungeonManager.TimeGo();
        if (!InInfinityTower)
            return;

        MyHero?.includeSearching(_ID_Buff.BUFF_Shield);
        UnitManager.Instance.getAllHeroes().ForEach(Logic.Heroes.CastTowerPassives);
    }

    public override void OnDisconnectedGameServer()
    {
        StopClock();
        Event.Register.Instance.StopEventSystem();
        foreach (var listener in ScriptListeners)
            listener.OnDisconnectedGameServer();
        TrapManager.Instance.SetPause(true);
        UnitManager.Instance.SetAllMonsterAIActive(false);
        foreach (var monster in UnitManager.Instance.Monsters.Where(monster => !monster.isCorpse()))
        {
            monster.getMoveAgent()?.stop();
            monster.setState(UnitState.Type.Idle, force: true);
        }
    }

    public override void OnReConnectedGameServer()
    {
        if (IsExistOverReason() || InInfinityTower)
        {
            GiveUpConnection();
            return;
        }

        if (NowPlaying)
        {
            Logic.Combat.resetAllSkillCooltime();
            Me.DungeonManager.TimeGo();
            Control?.enable(false);
        }
        Event.Register.Instance.ResumeEventSystem();
        foreach (var listener in ScriptListeners)
            listener.OnReconnectedGameServer();
        Event.Register.Instance.ExecuteReconnWaintingActions();
        TrapManager.Instance.SetPause(false);
        UnitManager.Instance.SetAllMonsterAIActive(true);
        MonsterManager.Instance.OnReConnectedGameServerInSingle();
        CompleteRequestedRevival();
    }

    private static void GiveUpConnection()
    {
        Ui?.IgnoreHideResponse = false;
        Prompts.EndWait();
        if (Network.Interface.containsKey<IGame>())
        {
            Prompts.Notice(T_MB_MESSAGE_FAIL_RECONNECT_TO_SERVER)?.OnDismissed(GoToTitle);
            return;
        }

        Logger.error(
            "리커넥션 후에 싱글던전 종료 패킷(ReqFinishSingleGame)을 보내려고 하는데 _game_sender = null 이라서 캐릭터 선택창으로 보냈다."
        );
        GoToTitle();

        static void GoToTitle() => GameStateManager.Instance.changeState(GameState.Type.Title);
    }

    private static void DrawMinimap(Data_DungeonInfo dungeon)
    {
        var name = InInfinityTower
            ? Utility.GetInfinityTowerFloorName(Me.SelectInfinityTowerFloor)
            : Names.Dungeon(dungeon.ID);
        MapMarks.AddAllPassages(
            MapMarks.SetUp(name, dungeon.MiniMapNormal, dungeon.MiniMapLarge, dungeon.MapRoateAngle)
        );
    }

    private void _heroLevelChanged(object? sender, Message_HeroLevelUp message) =>
        EnterPriviousLevel = message.HeroLevel;

    private void OnExitConfirmed()
    {
        if (!IsExistOverReason())
            SingleGameOver(OverReason.ExitButton);
    }
}
