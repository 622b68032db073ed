using ZV.UI;
using static ZV.GameMode.ModeSteps;

namespace ZV.GameMode;

/// <summary>An elite or event dungeon: a match whose phases the server announces.</summary>
public sealed class Dungeon_Elite() : PartyDungeon(Type.Dungeon_Elite, "정예던전")
{
    private const int ReturnSeconds = 3;

    private int _etherAtDungeon;
    private int _etherGainAtDungeonFinish;
    private Action? _dungeonResultCallback;
    private bool _hasBegun;

    public _ID_DungeonInfo DungeonID { get; set; }

    /// <summary>Leave for the last field as soon as the connection is back.</summary>
    public bool ReserveExit { get; set; }
    public bool IsExit { get; private set; }
    public bool _gameEnd { get; private set; }

    public override bool IsGameEnd() => _gameEnd;

    public void SetGameEnd() => _gameEnd = true;

    public void setExitStateTrue() => IsExit = true;

    public override bool IsPartyMember(long heroIdx) => WorldScreen.MemberList?.IsPartyMember(heroIdx) == true;

    public void HideCountDown() => CountDown?.Hide();

    public int GetEther() => _etherAtDungeon;

    public int GetEtherAfterDungeonResult() => _etherGainAtDungeonFinish;

    public void AddGainEther(int gainEther) => _etherAtDungeon += gainEther;

    public void AddGainEtherAtDungeonFinish(int ether) => _etherGainAtDungeonFinish = ether;

    public void SetShowDungeonResultCallback(Action? callback) => _dungeonResultCallback = callback;

    public void ShowDungeonResultCallback() => OneShot.Run(ref _dungeonResultCallback);

    public override void update(float elapsed_time) { }

    public override void prepare()
    {
        if (Logic.EliteDungeon.CurrentPairIDInfo.DungeonID is not 0 and var elite)
            DungeonID = (_ID_DungeonInfo)elite;
        else if (Logic.EventDungeon.CurrentPairIDInfo.DungeonID is not 0 and var stage)
            DungeonID = (_ID_DungeonInfo)stage;
        else
            Logger.error("엘리트던전에 들어왔는데 EliteDungeon,EventDungeon 의 DungeonID 가 둘다 0이다");
        base.prepare();
    }

    public override void loadMainUI(Action? completeCallback) =>
        Manager.Instance.Setup(Manager.UIType.Dungeon, true, completeCallback);

    public override void mapLoadCompleted()
    {
        WorldScreen.DungeonCorner?.SetExitConfirmAction(Leave);
        if (MapRow is { } map)
            MapMarks.AddAllPassages(
                MapMarks.SetUp(Names.Map(map.ID), map.MiniMapNormal, map.MiniMapLarge, map.MapRoateAngle)
            );
        EnterPriviousLevel = Me.CurrentHeroTotalLevel;
    }

    public override void heroLoadComplete(UnitRef unit)
    {
        if (unit.InWorld() is Hero hero)
            EvenOut(hero, _hasBegun);
    }

    public override void unitAppear(UnitRef unit)
    {
        MapMarks.Add(unit);
        if (unit.InWorld() is not Hero hero || IsMyHero(hero) || WorldScreen.MemberList is not { } members)
            return;

        if (!members.IsPartyMember(hero.HeroIdx))
            members.AddPartyMember(hero.HeroIdx, hero.HeroID, hero.SecondClassID, hero.getLevel(), hero.Name);
        members.LoadComplete(hero.HeroIdx);
        ChangeHp(unit);
    }

    public override void unitDisappear(UnitRef unit)
    {
        base.unitDisappear(unit);
        if (unit.Target is Hero hero)
            WorldScreen.MemberList?.DisConnect(hero.HeroIdx);
    }

    public override void ChangeHp(UnitRef unit)
    {
        if (unit.InWorld() is Hero hero)
            WorldScreen.MemberList?.RefreshPlayerState(hero.HeroIdx, hero.getHP(), hero.getMaxHP());
    }

    public override void readyGame(int remainSec)
    {
        CountDown?.StartCount(remainSec + 1, CountedSeconds);
        // It still runs for who left a raid in the middle.
        Me.DungeonManager.EndDungeonTimer();
        if (Design.GetData_DungeonInfo(DungeonID) is not { } row)
        {
            Logger.error("정예던전 readyGame 상태가 되었는데 DungeonID : {0}는 테이블에 없는 값이다.", DungeonID);
            return;
        }

        var currency = CurrencyContainer.ConvertToCurrencyType((CostType)row.RepresentCurrency, 0);
        WorldScreen.DungeonCorner?.Init(row.StartParam > 0, Holdings.Of(currency), currency, true);
        Control?.disable();
    }

    public override void startGame(int remainSec)
    {
        _hasBegun = true;
        CountDown?.FinishAndGo();
        Me.DungeonManager.RunTimer(remainSec);
        Control?.enable();
    }

    public override void ending(int remainSec)
    {
        MultipleDamageDisplay.clear();
        StopMyHero();
        SetGameEnd();
        SetEndExp();
        EndTargeting();
        Me.DungeonManager.EndDungeonTimer();
        HideCountDown();
    }

    public override void OnDisconnectedGameServer()
    {
        if (_gameEnd)
            return;

        HideCountDown();
        StopClock();
        DropRemoteUnits();
    }

    public override void OnReConnectedGameServer()
    {
        if (ReserveExit)
        {
            CoroutineDelegate.Instance.startTimer(ReturnSeconds, _ReserveExit);
        }
        else if (IsExit && !_gameEnd)
        {
            // The server may not have heard that the player gives up.
            GiveUp();
        }
        else if (!_gameEnd)
        {
            if (NowPlaying)
                Me.DungeonManager.TimeGo();
            CompleteRequestedRevival();
        }
        else
        {
            Logic.EliteDungeon.Exit();
            _SetMsgBoxAfterReconnection();
        }
    }

    protected override void Forget()
    {
        (IsExit, _dungeonResultCallback, _etherAtDungeon, _etherGainAtDungeonFinish) = (false, null, 0, 0);
        HideCountDown();
        Logic.EliteDungeon._ClearData();
        Logic.EventDungeon._ClearData();
        DungeonID = 0;
    }

    private void Leave()
    {
        // A run that ended while the connection was lost answers nobody who gives up.
        if (IsExit && !_gameEnd)
            Logic.Map.ReturnToLastField();
        else
            GiveUp();
    }

    private void GiveUp()
    {
        if (_gameEnd)
            return;

        MessageCenter.Instance.Post(Here, new Message_ModeEnd());
        if (MapRow is not { } map)
            return;

        if (map.Type == (int)DesignMapType.MT_EventEliteDungeon)
            Logic.EventDungeon.ReqExit();
        else
            Logic.EliteDungeon.ReqExit();
    }

    private void _SetMsgBoxAfterReconnection() =>
        Prompts
            .CountDown(
                T_MAP_NAME_DUNGEON_ELITE.Text(),
                T_DEATHMATCH_AUTORETURN_REMAINTIME.Text(ReturnSeconds),
                ReturnSeconds,
                buttonCount: 1,
                _ReserveExit
            )
            ?.setButtonInfo(MessageBox.ButtonType._1, T_MODE_DUNGEON_POPUP_LEAVE_TITLE, _ReserveExit);

    private void _ReserveExit()
    {
        ReserveExit = false;
        if (Loading.Instance is { } loading)
            loading.LoadCancel();
        else
            Logger.error("Loading.Instance가 null 이다!!!");

        if (Here is null)
            Logger.error("World.Instance가 null 이다!!!");
        else
            Logic.Map.ReturnToLastField();
    }
}
