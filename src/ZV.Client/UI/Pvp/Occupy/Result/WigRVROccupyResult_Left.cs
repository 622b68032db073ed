/*
 * Fills the totals page in one pass and leaves its motion to the caller. SetData clamps the
 * scores, picks one of two gains groups, and prepares the counters, the score bars and the
 * experience run. The Increase, SetSpeed and SetComplete methods then drive those same widgets, so
 * they only make sense after SetData. The gauge sound is shared by both score bars:
 * IncreaseGauzeBar starts it, and a callback from one bar or the hiding of the page stops it.
 */
using Shared;

namespace ZV.UI;

/// <summary>The page of totals after an occupation or guild war: scores, the player's gains and the map.</summary>
public sealed partial class WigRVROccupyResult_Left : Widget
{
    private const float InviteSlotScale = 0.77f;

    private OccupyGains _resultGroup1 = null!;
    private OccupyGains _resultGroup2 = null!;
    private AutoIncreaseNumber _myTeamDamagePoint = null!;
    private AutoIncreaseNumber _otherTeamDamagePoint = null!;
    private AutoIncreaseNumber _labelPlayTime = null!;
    private UIProgressBarRunner _myTeamProgressBar = null!;
    private UIProgressBarRunner _otherTeamProgressBar = null!;
    private Sprite _spriteMyTeamProgressBar = null!;
    private Sprite _spriteOtherTeamProgressBar = null!;
    private Sprite _victoryImg = null!;
    private Label _labelWinOrParticipationReward = null!;
    private Label _labelMyTeamTitle = null!;
    private Label _labelOtherTeamTitle = null!;
    private ItemSlot? _objRewardItem = null;
    private SceneObject? _objInviteRewardItem = null;
    private Transform _minimapRoot = null!;
    private UIProgressBarRunner _progressExp = null!;
    private Sprite _spriteExpFill = null!;
    private readonly GaugeSound _gaugeSound = new();
    private ExpRun? _expRun;

    /// <summary>
    /// Decides by what is visible rather than by a stored flag, so SetData has to switch the two
    /// groups before it calls Gains.Show. With nRewardBeyondExp at 0 this is the first group, and
    /// from 1 upwards the second.
    /// </summary>
    private OccupyGains Gains => _resultGroup1.IsShown() ? _resultGroup1 : _resultGroup2;

    public Transform GetMinimapRootTransform() => _minimapRoot;

    public void SetData(
        int myTeamScore,
        int otherTeamScore,
        int myTeamGuildPoint,
        int myTeamGuildPointAdd,
        OccupyHeroResult myData,
        string spriteName,
        int playTimeSec,
        bool isGuildWar
    )
    {
        var goal = Logic.RVROccupy.VictoryPoints(isGuildWar);
        // Every later comparison uses the clamped scores. With a goal of 1000, scores of 1200 and
        // 900 become 1000 and 900, and a negative score becomes 0, so neither bar is asked to run
        // outside its range.
        var (ours, theirs) = (Math.Clamp(myTeamScore, 0, goal), Math.Clamp(otherTeamScore, 0, goal));
        _resultGroup1.SetShown(myData.nRewardBeyondExp < 1);
        _resultGroup2.SetShown(myData.nRewardBeyondExp >= 1);
        PvpLook.NameSides(_labelMyTeamTitle, _labelOtherTeamTitle);
        PrepareSide(_myTeamDamagePoint, _myTeamProgressBar, _spriteMyTeamProgressBar, ours, goal);
        PrepareSide(_otherTeamDamagePoint, _otherTeamProgressBar, _spriteOtherTeamProgressBar, theirs, goal);
        (ours >= theirs ? _myTeamProgressBar : _otherTeamProgressBar).SetSatisfyTargetPointCallback(_gaugeSound.Stop);

        // An equal score is not a win outside a guild war: 500 against 500 gives the base title
        // here, and the participation item further down. A guild war shows its own title whatever
        // the score.
        _labelWinOrParticipationReward.Text = (
            isGuildWar ? T_WINDOW_ARENARESULT_WINPOINT
            : ours > theirs ? T_POST_TITLE_OCCUPY_WIN
            : T_POST_TITLE_OCCUPY_BASE
        ).Text();
        _objRewardItem?.SetShown(!isGuildWar);
        ShowGuildPoints(isGuildWar, myTeamGuildPoint, myTeamGuildPointAdd);
        // CompareTo hands on a positive, zero or negative number, so a guild war can tell a draw
        // from a defeat, while the ordinary war only needs to know whether it was won.
        if (isGuildWar)
            ShowGuildOutcome(ours.CompareTo(theirs));
        else
            _SetWinOrLoseMyTeamItemData(ours > theirs);
        ShowInviteReward(myData.isRecruitInvited);

        _victoryImg.SpriteName = spriteName;
        Gains.Show(myData);
        _labelPlayTime.SetData(playTimeSec, PvpLook.CountSeconds);
        PrepareExp(myData.nRewardExp);
    }

    public void SetBuffIconState(bool exp_active, bool exp_beyond_active) =>
        Gains.ShowBoosts(exp_active, exp_beyond_active);

    /// <summary>
    /// The sound is stopped by the bar that SetData gave the stop callback: the one with the higher
    /// score, or ours on a tie. That bar has the longer way to go, so the sound lasts until both
    /// are there.
    /// </summary>
    public void IncreaseGauzeBar()
    {
        ForBars(bar => bar.Run());
        _gaugeSound.Start();
    }

    public void SetSpeedGauzeBar(float speed) => ForBars(bar => bar.SetSpeed(speed, useBound: true));

    public void SetCompleteGauzeBar() => ForBars(bar => bar.SetComplete());

    public void IncreaseTeamScoreNumber() => ForScores(score => score.Increase());

    public void SetSpeedTeamScoreNumber(float speed) => ForScores(score => score.SetSpeed(speed));

    public void SetCompleteTeamScoreNumber() => ForScores(score => score.SetComplete());

    public void IncreasePlayTime() => _labelPlayTime.Increase();

    public void SetSpeedPlayTime(float speed) => _labelPlayTime.SetSpeed(speed);

    public void SetCompletePlayTime() => _labelPlayTime.SetComplete();

    /// <summary>
    /// Does nothing until SetData has run, because PrepareExp creates the run.
    /// </summary>
    public void SetActiveExpProgressBar(bool active) => _expRun?.SetActive(active);

    public void SetPositionDrawImage() => _victoryImg.Transform.SetLocalPositionX(TabbedResult.DrawTitleX);

    public void Clear() => WorldScreen.DestroyPopup<PotionDetailInfo>(PotionDetailInfo.Layout);

    protected override void OnDisable()
    {
        base.OnDisable();
        // The bar's stop callback may not have come yet when the page is hidden, so the sound is
        // also ended here.
        _gaugeSound.Stop();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Clear();
    }

    private static void PrepareSide(
        AutoIncreaseNumber counter,
        UIProgressBarRunner bar,
        Sprite fill,
        int score,
        int goal
    )
    {
        // Each side gets an effect of its own. The callback below captures it and shows it over
        // that side's fill once the bar reports that it is done.
        InterfaceEffect effect = new(Me.GuildWarContainer.IsGuildOccupyMode ? "FX_UI_Guild_Bar" : PvpLook.FullBar);
        counter.SetData(score, PvpLook.CountSeconds);
        bar.SetValues(0, score, goal);
        bar.SetWhenReachedMaxValuNum(goal);
        bar.SetFXDoneCallback(() => effect.Show(fill, parent: bar.Transform));
    }

    private void ForBars(Action<UIProgressBarRunner> action) =>
        Array.ForEach([_myTeamProgressBar, _otherTeamProgressBar], action);

    private void ForScores(Action<AutoIncreaseNumber> action) =>
        Array.ForEach([_myTeamDamagePoint, _otherTeamDamagePoint], action);

    private void _SetWinOrLoseMyTeamItemData(bool isWin)
    {
        // Without a reward table or a first row for this outcome, the slot keeps what it showed
        // before.
        if (
            Design.GetData_RVRReward(_ID_RVRReward.RVR_Reward_Occupy) is not { } rewards
            || RewardRows.FirstOf(isWin ? rewards.Reward_Win : rewards.Reward_Join) is not { } reward
        )
            return;

        _objRewardItem?.SetInfo(Design.GetData_Item(reward.RewardParam), 0);
        // The panel is looked up at the tap, not now, and the description is given a stack of 1.
        _objRewardItem?.SetCallbackWhenTouch(_ =>
            PvpLook.Describe(new() { ZParamID = reward.RewardParam, ItemStack = 1 }, GetComponentInParent<Panel>()!)
        );
    }

    private void ShowInviteReward(bool wasInvited)
    {
        // The holder is switched for both cases, but a slot is built only if the player was
        // invited, the holder is set and a reward is found.
        _objInviteRewardItem?.SetActive(wasInvited);
        if (
            wasInvited
            && _objInviteRewardItem != null
            && Logic.PvpMatch.InviteReward(_ID_RVRReward.RVR_Reward_Occupy) is { } reward
        )
            ItemHelper
                .CreateItemSlot(_objInviteRewardItem.Transform, InviteSlotScale)
                .ShowReward(reward, reward.RewardMin);
    }

    // The hero fights at the war's common level, so the bar starts from the level that the account holds.
    private void PrepareExp(int gain)
    {
        var level = Me.CurrentHeroTotalLevel;
        // A missing hero counts as 0 for both kinds of experience, so the bar can still be
        // prepared.
        var (start, bound) = Logic.LevelProgress.At(
            level,
            MyHero?.getExp() ?? 0,
            MyHero?.getBeyondExp() ?? 0,
            Me.AwakenData.AwakenExp
        );
        // The run is created once and prepared anew by each SetData. Outside the occupation mode
        // there is no earlier awaken level to read, so 1 is used.
        _expRun ??= new(_progressExp, _spriteExpFill);
        _expRun.Prepare(start, gain, bound, level, Mode<GameMode.RVROccupy>()?.EnterPriviousAwakenLevel ?? 1);
    }
}
