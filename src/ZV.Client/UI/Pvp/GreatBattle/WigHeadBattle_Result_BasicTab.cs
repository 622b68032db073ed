/*
 * Draws the totals page of a finished great battle, filled by HeadBattle_Result through the
 * setters. The heads' health is not drawn here: SetBossInfo has the running game mode attach its
 * own bar to this page. The gauge sound has to be ended as well as started: IncreaseGauzeBar
 * starts it, and the delay in SetSpeedGauzeBar, Leave and OnDestroy each stop it.
 */
using Shared;

namespace ZV.UI;

/// <summary>The page of totals after a great battle: the heads' health, the player's points and the rewards.</summary>
public sealed class WigHeadBattle_Result_BasicTab : Widget
{
    private Sprite _victoryImg = null!;
    private AutoIncreaseNumber _labelPlayTime = null!;
    private Label _labelGainExp = null!;
    private Label _labelGainBeyondExp = null!;
    private SceneObject _beyondExpLine = null!;
    private Grid _rewardGrid = null!;
    private SceneObject _inviteRewardPos = null!;
    private Label _label_HeroKillPoint = null!;
    private Label _label_HeroKillAssistPoint = null!;
    private Label _label_GuardKillPoint = null!;
    private Label _label_GuardKillAssistPoint = null!;
    private Label _label_BossDamagePoint = null!;
    private Label _label_TotalPoint = null!;
    private SceneObject _spriteExpBuffIcon = null!;
    private SceneObject _spriteBeyondExpBuffIcon = null!;
    private Transform _bossHpBarRoot = null!;
    private readonly GaugeSound _gaugeSound = new();

    public void SetGameClearTypeImage(string spriteName) => _victoryImg.SpriteName = spriteName;

    public void SetPositionDrawImage() => _victoryImg.Transform.SetLocalPositionX(TabbedResult.DrawTitleX);

    public void SetPlayTime(int seconds) => _labelPlayTime.SetData(seconds, PvpLook.CountSeconds);

    public void SetCompletePlayTime() => _labelPlayTime.SetComplete();

    public void IncreasePlayTime() => _labelPlayTime.Increase();

    public void IncreaseGauzeBar() => _gaugeSound.Start();

    /// <summary>
    /// The argument is used as a delay before the sound stops, so a larger value makes it last
    /// longer.
    /// </summary>
    public void SetSpeedGauzeBar(float speed) => CallLater(speed, _gaugeSound.Stop);

    public void Leave() => _gaugeSound.Stop();

    public void SetBossInfo()
    {
        // The bar comes from the mode, so outside a great battle this is logged and the page stays
        // without one.
        if (Mode<GameMode.HeadBattle>() is not { } battle)
        {
            Logger.error("Logic_HeadBattle::Open_Battle_State_Window, 현재 게임모드가 Head Battle이 아니다! ");
            return;
        }
        battle.AttachBossHPBar(_bossHpBarRoot, Vector3.One);
        // The status widget may be absent; if it is there, its clock is hidden, as the battle is
        // over.
        WorldScreen.Widget<WigHeadBattle_HeadStatus>()?.HideTimer();
    }

    public void SetExp(string exp, string beyondExp, bool showBeyondExp)
    {
        (_labelGainExp.Text, _labelGainBeyondExp.Text) = (exp, beyondExp);
        // Both texts are written in either case; HeadBattle_Result shows this line only for an
        // amount above zero.
        _beyondExpLine.SetActive(showBeyondExp);
    }

    public void SetBuffIconState(bool expState, bool beyondExpState)
    {
        _spriteExpBuffIcon.SetActive(expState);
        _spriteBeyondExpBuffIcon.SetActive(beyondExpState);
    }

    public void SetRewardItem(List<CostSet> costDatas)
    {
        // Adds slots without removing earlier ones, so a second call would append to the first
        // set. The grid is laid out once, after the last slot.
        costDatas.ForEach(reward => ItemHelper.CreateItemSlot(_rewardGrid.Transform, 1).ShowReward(reward));
        _rewardGrid.Reposition();
    }

    public void SetInviteReward()
    {
        _inviteRewardPos.SetActive(true);
        var slot = ItemHelper.CreateItemSlot(_inviteRewardPos.Transform, 1);
        // The slot is made before this lookup and filled only if this battle has an invite reward.
        if (Logic.PvpMatch.InviteReward(_ID_RVRReward.RVR_Reward_GreatBattle) is { } reward)
            slot.ShowReward(reward);
    }

    public void SetScore(Logic.HeadBattle.PointInfo points)
    {
        _label_HeroKillPoint.Text = Formats.Grouped(points.PointPlayerKill);
        _label_HeroKillAssistPoint.Text = Formats.Grouped(points.PointPlayerAssist);
        _label_GuardKillPoint.Text = Formats.Grouped(points.PointGuardKill);
        _label_GuardKillAssistPoint.Text = Formats.Grouped(points.PointGuardAssist);
        // The cast drops any fraction, so 12.9 points would read 12.
        _label_BossDamagePoint.Text = Formats.Grouped((long)points.PointBossDamage);
        _label_TotalPoint.Text = Formats.Grouped(points.GetTotalPoint());
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        // Covers a page that is destroyed before the delay has run out, so the sound does not
        // outlive it.
        Leave();
    }
}
