/*
 * Runs a duel between the two heroes registered in Player1_HeroIdx and Player2_HeroIdx. After the
 * map has loaded, _setPlayer puts each arriving hero on the board, turning the camera for the
 * player's own and calling MeetOpponent for the other. startGame shows the countdown, whose
 * callback Fight sets IsStartGame and frees the controls; until then update holds them disabled.
 * The flag _pause is shared by pausing, disconnecting and the opponent's return, and clear or
 * ending removes the countdown.
 */
using ZV.UI;
using static ZV.GameMode.ModeSteps;

namespace ZV.GameMode;

/// <summary>The deathmatch: one hero against another in a closed arena.</summary>
public abstract class PVP(Type type) : Base(type)
{
    public const int COUNTDOWN = 3;
    public const int FightSeconds = 300;
    public const float BattleStanceTime = 1;
    public const string ResultLayout = "UIPrefab_DeathMatchResult";
    private const float OrbitAngle = 90;

    /// <summary>The heroes at the first and the second spawn point; set before the map loads.</summary>
    public static long Player1_HeroIdx;
    /// <summary>
    /// The order decides the side: the first hero gets the board's first place and a clockwise
    /// camera, the second the other place and the opposite turn.
    /// </summary>
    public static long Player2_HeroIdx;

    private HeroRef _enemyHero = HeroRef.Null;
    private CountDownDeathmatch? _countDownUI;
    private bool _receiveResult;
    /// <summary>
    /// Set by Puase and by a disconnect; cleared by Resume, startGame or the opponent's arrival,
    /// which it turns into a return to the fight instead of an introduction.
    /// </summary>
    private bool _pause;
    /// <summary>
    /// Counts the calls of Puase within a match for the notice; prepare sets it back to 0.
    /// </summary>
    private int _disconnectCount;

    public int ZoneZParamID { get; private set; }
    public bool IsReadyGame { get; private set; }
    public bool IsStartGame { get; private set; }

    /// <summary>The player has asked to be let out.</summary>
    public bool IsLeaving { get; set; }

    protected bool IsPaused => _pause;

    private static WigDeathMatch? Board => WorldScreen.Widget<WigDeathMatch>();
    private static WigDeathmatchDisconnect? DisconnectNotice => WorldScreen.Widget<WigDeathmatchDisconnect>();

    public HeroRef GetEnemyHero() => _enemyHero;

    /// <summary>
    /// Gives 0 when the player's hero is neither of the two registered ones.
    /// </summary>
    public long GetEnemyHeroIdx() =>
        IsMyHero(Player1_HeroIdx) ? Player2_HeroIdx
        : IsMyHero(Player2_HeroIdx) ? Player1_HeroIdx
        : 0;

    /// <summary>True for the first result only.</summary>
    public bool ReceiveGameResult()
    {
        var isFirst = !_receiveResult;
        _receiveResult = true;
        return isFirst;
    }

    public void SetBattlePower(long heroIdx, int battlePower)
    {
        // Any index other than the first player's is shown on the second side.
        if (Board is { } board)
            board.SetBattlePower(heroIdx == Player1_HeroIdx, battlePower);
        else
            Logger.error("데스매치 로딩 후 전투력을 셋팅 하려는데 WigDeathMatch 가 null 이다.");
    }

    public void Puase(int remainTime, int waitTime)
    {
        SetPaused(true, remainTime);
        _disconnectCount++;
        DisconnectNotice?.Show(_disconnectCount, waitTime);
    }

    public void Resume(int remainTime)
    {
        SetPaused(false, remainTime);
        DisconnectNotice?.Hide();
        Prompts.EndWait();
    }

    public override void update(float elapsed_time)
    {
        if (!IsStartGame)
            Control?.disable();
    }

    public override void prepare()
    {
        (ZoneZParamID, _disconnectCount) = ((int)_ID_Map.WM_Colosseum_01, 0);
        Logic.GameModeCommon.resetSkillChargeCount();
    }

    public override void clear()
    {
        Logic.GameModeCommon.resetSkillChargeCount();
        DestroyCountDown();
    }

    public override void loadMainUI(Action? completeCallback) =>
        Manager.Instance.Setup(Manager.UIType.DeathMatch, true, completeCallback);

    public override void mapLoadCompleted()
    {
        if (WorldScreen.Main is null)
            Logger.error("데스매치 맵 로딩이 완료 되었는데 메인UI가 셋팅되 있지 않다.");
        // Keeps the controls disabled through update until Fight runs.
        IsStartGame = false;
        StopMyHero();
        _countDownUI = WorldScreen.CreateOnTop<CountDownDeathmatch>(Constants.DEPTH_START_COUNTDOWN);
        if (Rig is not { } rig)
            return;

        rig.changeMode(Me.CurrentHeroID, CameraMode.Deathmatch);
        WorldScreen.Widget<WigCameraMode>()?.SetCameraModeLabel(rig.getLastDeathmatchCameraMode());
    }

    public override void heroLoadComplete(UnitRef unit) => unit.InWorld()?.enableAlwaysAnimate();

    public override void unitAppear(UnitRef unit) => _setPlayer(unit);

    public override void unitDisappear(UnitRef unit) => DeleteLabel(unit);

    public override void ChangeHp(UnitRef unit)
    {
        if (unit.InWorld() is Hero hero)
            Board?.ChangeHp(hero.HeroIdx, hero.getHP(), hero.getMaxHP());
    }

    public override void OnReConnectedGameServer()
    {
        // Whoever was leaving has no other way out.
        if (IsLeaving || (_receiveResult && WorldScreen.OnTop<DeathMatchResult>() == null))
        {
            Logic.PvpMatch.LeaveWorldAfterLostConnection();
            return;
        }

        if (NowPlaying)
            Logic.Combat.resetAllSkillCooltime();
        // The match may be over, and nobody resume it: the player can still give up.
        Board?.Enable(true);
        // The wait lasts until Resume or startGame ends it.
        Prompts.BeginWait();
    }

    public override void OnDisconnectedGameServer()
    {
        _pause = true;
        Board?.Enable(false);
        Prompts.BeginWait();
    }

    public override void enterWaiting(int remainSec) => ShowWaitingMessage();

    public override void readyGame(int remainSec) => IsReadyGame = true;

    public override void startGame(int remainSec)
    {
        StateMessage?.Hide();
        // The remaining time includes the countdown, which is taken off so that the timer shows
        // fighting time: 303 seconds become 300.
        Board?.SetTimer(remainSec - COUNTDOWN);
        Prompts.EndWait();
        _pause = false;
        // Without a countdown to show, the fight begins at once, so the controls are not left
        // disabled.
        if (_countDownUI.OrNull() is not { } count)
        {
            Fight();
            return;
        }

        count.SetShown(true);
        count.ShowCount(Fight);
    }

    public override void ending(int remainSec)
    {
        StateMessage?.Hide();
        MultipleDamageDisplay.clear();
        StopMyHero();
        EndTargeting();
        // Also called by clear; the second call finds no countdown and does nothing.
        DestroyCountDown();
    }

    public override void endGame(int remainSec)
    {
        if (WorldScreen.Main is not null)
            WorldScreen.OnTop<DeathMatchResult>()?.SetTimer(remainSec);
        else
            Logger.error("데스매치 EndGame상태를 받았는데 MainUI = null 이다.");
    }

    protected void _setPlayer(UnitRef unit)
    {
        if (unit.InWorld() is not Hero hero)
        {
            Logger.error(
                "데스매치 로드에 나타난 유닛이 영웅이 아니다! unitType : {0} HeroIdx : {1}",
                unit.Target?.getType(),
                unit.Target?.UnitIdx
            );
            return;
        }
        // Only registered heroes get past here, so a hero that is not the first must be the second
        // below.
        if (hero.HeroIdx != Player1_HeroIdx && hero.HeroIdx != Player2_HeroIdx)
        {
            Logger.error(
                "플레이어 등록이 되지 않은 영웅이 로드됬다. name : {0}, HeroIdx : {1}",
                hero.Name,
                hero.HeroIdx
            );
            return;
        }

        var isFirst = hero.HeroIdx == Player1_HeroIdx;
        if (Board is not { } board)
            Logger.error("데스매치에서 영웅이 로드 됬는데 wigDeathMatch가 없는 상태이다.");
        else if (isFirst)
            board.SetPlayer1(hero.HeroIdx, hero.HeroID, hero.Name, hero.getLevel(), hero.SecondClassID);
        else
            board.SetPlayer2(hero.HeroIdx, hero.HeroID, hero.Name, hero.getLevel(), hero.SecondClassID);

        if (IsMyHero(hero))
            TurnCamera(hero, isFirst);
        else
            MeetOpponent(unit);
    }

    /// <summary>The camera circles the fight, beginning at its side.</summary>
    private static void TurnCamera(Hero hero, bool isFirst)
    {
        // The turn is a quarter circle to opposite sides. If the heroes face each other, both
        // turns give the same direction: +90 degrees from one facing equals -90 degrees from its
        // opposite. Both players' cameras then begin on the same side of the arena.
        var turn = Quaternion.AngleAxis(isFirst ? OrbitAngle : -OrbitAngle, Vector3.Up);
        Rig?.SetDeathmatchRotationDirection(turn * hero.getDirection(), clockwise: isFirst);
        Rig?.setDofHeroFocus(hero);
    }

    private static void DrawWeapons(UnitRef opponent)
    {
        if (Here is null)
            Logger.error("World.Instance가 null 이다!!!");
        else if (MyHero is null)
            Logger.error("내 히어로가 null 이다!!!");
        // The checks only log; the stances below are still set for whichever hero is there.
        if (opponent.InWorld() is null)
            Logger.error("데스매치 로드에 나타난 상대 유닛이 null 이다!!!");
        MyHero?.setBattleStance(BattleStance.Battle);
        opponent.InWorld()?.setBattleStance(BattleStance.Battle);
    }

    private static void RestoreCamera()
    {
        if (Rig is not { } rig)
            return;

        // Returns to the camera mode last used in a deathmatch. The deathmatch camera only
        // switches to its battle view, while another mode has to be changed to, synchronised and
        // given the player's hero to follow.
        var chosen = rig.getLastDeathmatchCameraMode();
        if (chosen == CameraMode.Deathmatch)
        {
            rig.SetDeathmatchBattle(immediately: false);
            return;
        }

        rig.changeMode(Me.CurrentHeroID, chosen);
        rig.SyncOffsetPrevMode(Me.CurrentHeroID, chosen);
        rig.setFollowTarget(MyHeroRef, true);
    }

    private void MeetOpponent(UnitRef opponent)
    {
        _enemyHero = opponent.asHero();
        // Null when another camera mode is active, so the camera steps are skipped while the
        // opponent and the pause are still handled.
        var rig = Rig?.getCurrentMode() == CameraMode.Deathmatch ? Rig : null;
        rig?.SetDeathmatchTarget(opponent);
        // An opponent who arrives during a pause is coming back: the camera goes straight to the
        // battle view, and no timer for drawing weapons is started.
        if (_pause)
        {
            rig?.SetDeathmatchBattle(immediately: true);
            rig?.EnableDeathmatchCameraUpdate();
            _pause = false;
            return;
        }

        rig?.SetDeathmatchAround();
        // The reference is resolved again when the timer fires, since the opponent may have left
        // within that second.
        CoroutineDelegate.Instance.startTimer(BattleStanceTime, () => DrawWeapons(opponent));
    }

    private void Fight()
    {
        Board?.Enable(true);
        // Set before the controls are enabled, because update disables them while this is false.
        IsStartGame = true;
        Control?.enable(keepState: true);
        RestoreCamera();
        _countDownUI.OrNull()?.SetShown(false);
        MyHero?.setBattleStance(BattleStance.Battle, force: true);
    }

    private void SetPaused(bool paused, int remainTime)
    {
        _pause = paused;
        Board?.SetTimer(remainTime);
        Board?.Enable(!paused);
    }

    private void DestroyCountDown()
    {
        if (_countDownUI.OrNull() is not { } count)
            return;

        // Cancelled before it is destroyed, because it holds Fight as its callback.
        count.Cancel();
        WorldScreen.DestroyOnTop<CountDownDeathmatch>();
        _countDownUI = null;
    }
}
