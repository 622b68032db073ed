/*
 * Fills one row of the reward list: Draw unwraps the table record and hands its place range and
 * reward to the inherited helpers.
 */
namespace ZV.UI;

/// <summary>A range of places and its reward.</summary>
public sealed class BattlePowerRankingRewardItem : RankRewardCell<BattlePowerRankingRewardItemData>
{
    protected override void Draw(BattlePowerRankingRewardItemData record)
    {
        var row = record.Row;
        ShowPlaces(row.RankMin, row.RankMax);
        ShowReward((CostType)row.RankRewardType, row.RankReward, row.RewardValue);
    }
}
