/*
 * Draws one band of the guild war's ranking from its reward row, first the place and then its two
 * reward groups.
 */
using static ZParam3.ZParamData_Ziv.RewardCalcMeans;

namespace ZV.UI;

/// <summary>The currency and the item that a band of the guild war's ranking earns.</summary>
public sealed class GuildWarRankRewardItem : RankRewardCell<GuildWarRankRewardItemCellData>
{
    protected override void Draw(GuildWarRankRewardItemCellData cell)
    {
        var index = cell.RewardIndex;
        if (Design.GetData_GuildWarReward(index) is not { } row)
        {
            Logger.error("The guild war's ranking has no reward row {0}", index);
            return;
        }
        // MinValue itself lies outside the band: 3 and 10 are shown as 4-10.
        var first = row.MinValue + 1;
        // A band that starts within the first three places gets the medal of its last place, at
        // most 3, so 0 and 1 give medal 1. Other kinds of row show only their first value.
        if (row.RewardCalc == (int)RCM_Rank)
            ShowPlace(
                first <= SPRITE_RANK_MAX ? Math.Min(row.MaxValue, SPRITE_RANK_MAX) : 0,
                $"{first}-{row.MaxValue}"
            );
        else
            ShowPlace(0, T_WINDOW_GUILDBATTLE_REWARD_GUIDE_RANK.Text(first));
        ShowRewards(row.RewardGroup_1, row.RewardGroup_2);
    }
}
