/*
 * Shows the guild war page while the guild has no match. Its visibility test is the opposite of
 * the one in WigGuildWarInfo, so for the same data one of the two is shown and the other hidden.
 * Refresh fills our guild's panel, the time and the reward rows, and update then keeps the time
 * current once a second. The button wired in OnCreate opens the ranking rewards.
 */
using Shared;

namespace ZV.UI;

/// <summary>Before a match: the guild's record, and the rewards for taking part and for winning.</summary>
public sealed class WigGuildWarMatching() : Widget(UpdateType.Update)
{
    private const float REMAINTIME_REFRESH_INTERVAL = 1;

    private WigGuildWarGuildDetailInfo _myGuildInfo = null!;
    private WigGuildWarReward _wigGuildWarReward = null!;
    private Label _timeLabel = null!;
    private Grid _rewardGrid = null!;
    private GuildWarPlayRewardItem _rewardTemplate = null!;
    private SceneObject _rankRewardViewBtn = null!;
    private Label _rewardInfoTitleLabel = null!;
    private Ticker _remainTime_refreshTimer;

    public void Refresh(GuildOccupyData war)
    {
        this.SetShown(!WigGuildWar.IsMatched(war));
        if (!this.IsShown())
            return;

        _myGuildInfo.SetGuildInfo(war.OurGuildData);
        _myGuildInfo.ShowOnlyGuildInfo();
        _timeLabel.Text = Logic.GuildWar.GetTimeText();
        _setReward();
    }

    public override void update(float elapsed_time)
    {
        if (_remainTime_refreshTimer.Ticks(elapsed_time, REMAINTIME_REFRESH_INTERVAL))
            _timeLabel.Text = Logic.GuildWar.GetTimeText();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _rankRewardViewBtn.OnTap(_wigGuildWarReward.Open);
    }

    private void _setReward()
    {
        // Title and reward row are picked together, so a practice war cannot carry the title of a
        // real one.
        var (title, id) = Me.GuildWarContainer.IsPracticeGame
            ? (T_GUILDWAR_PRACTICE_REWARD_INFO, _ID_RVRReward.RVR_Reward_Guild_Occupy_Practice)
            : (T_GUILDWAR_REWARD_INFO, _ID_RVRReward.RVR_Reward_Guild_Occupy);
        _rewardInfoTitleLabel.Text = title.Text();
        if (Design.GetData_RVRReward(id) is not { } reward)
        {
            Logger.error("The guild war has no reward row {0}", id);
            // Rows from an earlier Refresh are removed, so they do not stay on show under the new
            // title.
            _rewardGrid.RemoveRows();
            return;
        }
        (int Group, _ID_TextTable Caption)[] rewards =
        [
            (reward.Reward_Join, T_WINDOW_RVR_REWARD_JOIN),
            (reward.Reward_Win, T_WINDOW_RVR_REWARD_WIN),
        ];
        // A reward group of 0 gets no row: with a join group of 0 and a win group of 12, the grid
        // holds the win row alone.
        _rewardGrid.Fill(
            _rewardTemplate,
            rewards.Where(entry => entry.Group != 0),
            (row, entry) => row.SetReward(entry.Group, entry.Caption.Text())
        );
    }
}
