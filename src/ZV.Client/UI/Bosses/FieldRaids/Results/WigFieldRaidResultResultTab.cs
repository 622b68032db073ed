/*
 * Shows the summary of a field raid from the side of the player's realm. Init prepares the two
 * bars for a new result and SetData writes the figures, but the bars and percentages don't move by
 * themselves. The window starts, paces or completes them through the small methods at the end,
 * which act on both realms together.
 */
using Shared;

namespace ZV.UI;

/// <summary>The two realms' damage, the player's own, the realm's best ten and the rewards.</summary>
public sealed class WigFieldRaidResultResultTab : Widget
{
    /// <summary>The player's realm, then the other.</summary>
    private List<RaidDamageBar> _teams = [];
    private Sprite _victoryImg = null!;
    private Label _bossKilled = null!;
    private Picture _bossKillIcon = null!;
    private Label _labelConquer = null!;
    private Picture _textureConquerIcon = null!;
    private Grid _gridRewardSlot = null!;
    private Label _labelMyRankTitle = null!;
    private Picture _textureMyRankTitleIcon = null!;
    private Label _labelMyDamageValue = null!;
    private Label _labelMyDamagePercent = null!;
    private List<ItemSlot> _slotList = [];
    private List<FieldRaidResultRankItem> _myTeamRankList = [];

    /// <summary>
    /// Also lets the bars' effect play once more, so it belongs before a new result and not before
    /// each reopening.
    /// </summary>
    public void Init() => _teams.ForEach(team => team.Init());

    public void SetData(RaidBossResult result)
    {
        var side = RaidSide.Mine(result);
        _teams[0].SetData(side);
        _teams[1].SetData(side.Rival);
        _victoryImg.SpriteName = side.Stamp;
        RaidLook.ShowKill(_bossKillIcon, _bossKilled, result.isClear);
        // Success needs more than the realm's conquest: the hero must be in its ranking too.
        RaidLook.ShowEmblem(
            _textureConquerIcon,
            _labelConquer,
            side.HeroConquered,
            side.HeroConquered
                ? T_WINDOW_FIELDRAID_SIMPLERESULT_CONQUEROR_SUCCESS
                : T_WINDOW_FIELDRAID_SIMPLERESULT_CONQUEROR_FAIL
        );

        // The player's damage comes from the event container, not from the result, so it is the
        // one last stored there. It is held between 0 and the boss's health: 1,200 against a maxHP
        // of 1,000 shows as 1,000 and 100 percent. Max is applied last, so even a negative maxHP
        // gives 0.
        var mine = Math.Max(Math.Min(Me.BossEventContainer.lastFieldRaidMyDamage, result.maxHP), 0);
        (_labelMyDamageValue.Text, _labelMyDamagePercent.Text) = (
            $"{Formats.Grouped(mine)} pt",
            Formats.Percent(RaidSide.GetAllianceRatio(mine, result.maxHP))
        );

        _labelMyRankTitle.Text = $"{side.Realm.Name} {RaidLook.RankingTitle(side.IsConqueror)}";
        _textureMyRankTitleIcon.ShowIcon(RaidLook.RankingIcon(side.HeroConquered));
        side.ShowRanks(_myTeamRankList);
        side.ShowRewards(_slotList, RaidLook.DefaultDepth);
        // ShowRewards hides slots that weren't earned, so the grid is arranged after it.
        _gridRewardSlot.Reposition();
    }

    /// <summary>
    /// Starts the bars towards the values from SetData, which must have been called before.
    /// </summary>
    public void IncreaseGauzeBar() => _teams.ForEach(team => team.Bar.Run());

    public void SetSpeedGauzeBar(float seconds) => _teams.ForEach(team => team.Bar.SetSpeed(seconds, useBound: true));

    /// <summary>
    /// Brings the bars to their target at once, for a step that has ended or a window that is
    /// reopened.
    /// </summary>
    public void SetCompleteIGauzeBar() => _teams.ForEach(team => team.Bar.SetComplete());

    public void IncreasePercentNumber() => _teams.ForEach(team => team.Percent.Increase());

    public void SetSpeedIncreasePercentNumber(float seconds) => _teams.ForEach(team => team.Percent.SetSpeed(seconds));

    public void SetCompleteIncreasePercentNumber() => _teams.ForEach(team => team.Percent.SetComplete());
}
