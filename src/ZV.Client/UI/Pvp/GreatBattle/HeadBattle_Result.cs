/*
 * Fills the pages of a great battle's result and takes the player back to the field. SetData
 * writes the title, the totals and the fighters' lists, selects the result tab and only then hands
 * the outcome to _SetAniData. The overrides StartCounting and OnBodyShown add this battle's own
 * steps to the base class, and Leave ends the visit.
 */
using Shared;
using static ZParam3.ZParamData_Ziv.GamePointType;

namespace ZV.UI;

/// <summary>The result of a great battle. It leaves for the field by itself after a while.</summary>
public sealed class HeadBattle_Result : TabbedResult, IConnectListner
{
    private const int _playTimeAndGauzeBarUpSec = 5;

    private WigHeadBattle_Result_BasicTab _wigResultTab = null!;
    private WigHeadBattle_Result_HeroRecordTab _wigDetailTab = null!;
    /// <summary>
    /// True once Leave has run; it blocks a second return until a reconnect clears it.
    /// </summary>
    private bool _isTermination;

    public void SetData(GameMode.HeadBattle.ResultInfo resultInfo)
    {
        var outcome = (GameClearType)resultInfo.gameClearType;
        var title = PvpLook.TitleOf(outcome, "Head Battle 알수없는 승리타입, {0}");
        // An outcome that is neither a win nor a loss gets the look of a draw.
        var isDecided = outcome is GameClearType.GCT_Win or GameClearType.GCT_Lose;
        ShowTitle(title, isDecided ? outcome : GameClearType.GCT_Draw);
        FillTotals(resultInfo, title);

        // Compares two truths, whether the player won and whether the player is in team A; when
        // they agree, A won. A loss in team B gives false == false, so A gets Victory and B gets
        // Defeat.
        var (teamA, teamB) =
            !isDecided ? (PvpLook.Draw, PvpLook.Draw)
            : outcome == GameClearType.GCT_Win == Me.IsTeamA ? (PvpLook.Victory, PvpLook.Defeat)
            : (PvpLook.Defeat, PvpLook.Victory);
        _wigDetailTab.SetGameClearTypeImage(teamA, teamB);
        _wigDetailTab.SetRankList(resultInfo.ranks);
        _OnClickResultTab();
        _SetAniData(outcome);
    }

    public void OnDisconnectedGameServer() { }

    /// <summary>Whoever was leaving has to leave again.</summary>
    public void OnReconnectedGameServer() => _isTermination = false;

    protected override void OnStart()
    {
        base.OnStart();
        CallLater(SharedConstants.RVR_GREATBATTLE_TIME_TERMINATION, _onClickExit);
    }

    protected override void StartCounting()
    {
        _wigResultTab.SetCompletePlayTime();
        _wigResultTab.IncreaseGauzeBar();
        // The 5 is a delay, after which the gauge sound started above is stopped.
        _wigResultTab.SetSpeedGauzeBar(_playTimeAndGauzeBarUpSec);
    }

    protected override void OnBodyShown(GameClearType outcome)
    {
        if (outcome == GameClearType.GCT_Draw)
            _wigResultTab.SetPositionDrawImage();
    }

    protected override void Leave()
    {
        if (_isTermination)
            return;

        _isTermination = true;
        if (Here is null)
            Logger.error("World.Instance가 null 이다!!!");
        else
            Logic.Map.ReturnToLastField();
        // Runs even when there is no world to leave, so the gauge sound stops in both cases.
        _wigResultTab.Leave();
    }

    private void FillTotals(GameMode.HeadBattle.ResultInfo result, string title)
    {
        // A new list, so that the extras below are not added to the battle's own Rewards.
        List<CostSet> rewards = [.. result.Rewards];
        if (result.mvpReward.Param != 0)
            rewards.Add(result.mvpReward);
        // The coins are only an amount, so they are wrapped as a game point cost to be drawn like
        // the other rewards.
        if (result.mvpRewardCoin != 0)
            rewards.Add(
                new()
                {
                    Type = (byte)CostType.CT_GamePoint,
                    Param = (int)GPT_AllianceCoin,
                    Amount = result.mvpRewardCoin,
                }
            );

        var page = _wigResultTab;
        page.SetGameClearTypeImage(title);
        page.SetPlayTime(result.playTimeSec);
        page.SetBossInfo();
        page.SetExp(
            Formats.Grouped(result.RewardExp),
            Formats.Grouped(result.RewardBeyondExp),
            result.RewardBeyondExp > 0
        );
        page.SetBuffIconState(
            Hud.HeroHas(_ID_Buff.BUFF_HotTime_ExpBoost),
            Hud.HeroHas(_ID_Buff.BUFF_HotTime_BeyondExpBoost)
        );
        page.SetRewardItem(rewards);
        if (result.isRecruitInvited)
            page.SetInviteReward();
        page.SetScore(new(result.myPoint) { TotalBossDamage = result.myPoint.BossDamage });
    }
}
