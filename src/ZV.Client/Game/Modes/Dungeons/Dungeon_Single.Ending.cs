using Shared;
using ZV.UI;
using static ZV.GameMode.ModeSteps;

namespace ZV.GameMode;

public sealed partial class Dungeon_Single
{
    private const float TimeOverDelay = 2;

    private OverReason _overReason;
    private FinishState _currentFinishState;
    private float _stateElapsedTime;
    private float _stateDurationTime;
    private bool _resultRecved;
    private bool _isExitBeforStartGame;
    private int _resultPreLv;
    private int _resultPreAwakenLv;

    private static bool IsDialogueOpen =>
        TalkBoxManager.Instance is { } talks
        && (talks.IsBoxOpen(eTalkBoxType.Portrait) || talks.IsBoxOpen(eTalkBoxType.Model));

    public bool IsExistOverReason() => _overReason != OverReason.None;

    public bool IsFinishState() => _currentFinishState != FinishState.None;

    /// <summary>Keeps the player's hands off the world while the run is finishing.</summary>
    public UIBackShield.DisplayInfo? GetDisplayInfo() =>
        _started_finished_cutscene || _currentFinishState == FinishState.DisplayResult
            ? null
            : new() { Depth = Constants.DEPTH_FADING_COVER, AlphaZero = true };

    /// <summary>The map's script has ended the run.</summary>
    public void Finished(OverReason reason, float resultWaitTime)
    {
        (_overReason, _stateDurationTime) = (reason, resultWaitTime);
        if (reason == OverReason.TimeOver)
        {
            Ui?.OnShieldHelperAppear(this);
            Prompts.Tell(T_SYSTEM_MESSAGE_LIMIT_TIME_OVER);
            Ui?.DestroyHeroDieAndReviveUI();
            SingleGameOver(reason);
            _currentFinishState = FinishState.Delay_SendTimeOver;
        }
        else if (reason == OverReason.MonsterKill)
        {
            SingleGameOver(reason);
            _PlayFinishCutScene();
        }
    }

    public void SingleGameOver(OverReason overReason)
    {
        var wasConfirmed = Started && RecvServerStarted;
        Started = false;
        if (overReason == OverReason.ExitButton && SingleBossKilled)
            return;

        Freeze();
        (_resultPreLv, _resultPreAwakenLv) = (EnterPriviousLevel, Me.AwakenData.AwakenLevel);
        Prompts.EndWait();
        if (overReason == OverReason.MonsterKill)
        {
            RequestClear(overReason);
        }
        else if (overReason is OverReason.ExitButton or OverReason.GiveUpSingle && !_resultRecved)
        {
            _overReason = overReason;
            if (wasConfirmed || overReason == OverReason.GiveUpSingle)
                Server.ReqGiveUpSingleGame(
                    CurrentMapID,
                    (error, result) => _OnRecvDungeonResultFromServer(error, result, overReason)
                );
            else
                LeaveBeforeStart();
        }
    }

    public override void update(float elapsed_time)
    {
        if (_currentFinishState is FinishState.Delay_SendTimeOver or FinishState.Waiting_DisplayResult)
            _stateElapsedTime += elapsed_time;

        if (_currentFinishState == FinishState.Delay_SendTimeOver && _stateElapsedTime >= TimeOverDelay)
        {
            (_stateElapsedTime, _currentFinishState) = (0, FinishState.None);
            RequestClear(OverReason.TimeOver);
        }
        else if (
            _currentFinishState == FinishState.Waiting_DisplayResult
            && _stateElapsedTime >= _stateDurationTime
            && !IsDialogueOpen
        )
        {
            (_stateElapsedTime, _currentFinishState) = (0, FinishState.DisplayResult);
            DisplayDungeonResult();
            Ui?.RefreshShieldHelper();
        }
        GuardCutScene(elapsed_time);
    }

    private static void Freeze()
    {
        MultipleDamageDisplay.clear();
        HaltDungeon();
        foreach (var companion in UnitManager.Instance.Heroes.Where(hero => hero.SubHero))
            Dismiss(companion);
    }

    private static void Dismiss(Hero companion)
    {
        companion.setBattleStance(BattleStance.Normal, force: true);
        companion.playAni(Constants.UNIT_IDLE_ANI_NAME, loop: true);
        companion.GetSubAI()?.Disable();
        companion.EnableRender(bEnable: false, immediately: true);
        companion.setState(UnitState.Type.Idle, force: true);
        companion.stopUpdate(true);
    }

    private void RequestClear(OverReason reason) =>
        Server.ReqClearSingleGame(
            CurrentMapID,
            InInfinityTower ? Me.SelectInfinityTowerFloor : 0,
            (byte)Clear_Rank,
            Prompts.Awaiting<ErrorResult, GameResult>(
                (error, result) => _OnRecvDungeonResultFromServer(error, result, reason)
            )
        );

    /// <summary>The server knows of no run, so the result is made here: a failure that changes nothing.</summary>
    private void LeaveBeforeStart()
    {
        var hero = MyHeroData;
        var result = new GameResult
        {
            ClearType = (byte)GameClearType.GCT_GiveUp,
            DungeonZParamID = CurrentMapID,
            ExpLevelData = new()
            {
                HeroLevel = hero.Level,
                BeyondLevel = hero.BeyondLevel,
                HeroExp = hero.Exp,
                BeyondExp = hero.BeyondExp,
                AwakenLevel = Me.AwakenData.AwakenLevel,
                AwakenExp = Me.AwakenData.AwakenExp,
            },
        };
        _isExitBeforStartGame = true;
        _OnRecvDungeonResultFromServer(ErrorResult.SUCCESS, result, OverReason.ExitButton);
    }
}
