/*
 * Shows which ranks a band covers, as a range or a percentage, and fills the item slots with the
 * rewards of its group.
 */
using RewardCalcMethod = ZParam3.ZParamData_Ziv.RewardCalcMethod;

namespace ZV.UI;

/// <summary>Draws a band of ranks with its one or two rewards.</summary>
public sealed class ChallengeTowerRewardItem : RecordCell<ChallengeTowerRewardCellData>
{
    private Label _rankingNumber = null!;
    private Sprite _rankingIcon = null!;
    private List<ItemSlot> _rewardSlot = [];

    protected override void Draw(ChallengeTowerRewardCellData line)
    {
        var band = line.ZParamData;
        var rewards = RewardRows.Of(band.RankReward).ToList();
        // The group must have at least one reward and no more than there are slots; otherwise the
        // error is logged and nothing is drawn.
        if (rewards.Count == 0 || rewards.Count > _rewardSlot.Count)
        {
            Logger.error(
                "도전의탑 랭킹보상 리스트를 개수가 이상하다,  RewardGroupID : {0}/{1}",
                band.RankReward,
                rewards.Count
            );
            return;
        }

        var text = band.RewardCalcMethod switch
        {
            (int)RewardCalcMethod.Rank => $"{band.MinValue}~{band.MaxValue}",
            (int)RewardCalcMethod.Percentage => T_WINDOW_CHALLENGETOWER_HIGH_RANK_RATIO.Text(
                band.MinValue,
                band.MaxValue
            ),
            _ => "",
        };
        // Only a band of a single rank passes a place: 1 to 1 gives 1, while 4 to 10 gives 0 with
        // the text "4~10". Percentage bands pass 0 too.
        _rankingIcon.ShowPlace(
            _rankingNumber,
            band.RewardCalcMethod == (int)RewardCalcMethod.Rank && band.MinValue == band.MaxValue ? band.MinValue : 0,
            text
        );
        _rewardSlot.Fill(rewards, (slot, reward) => slot.ShowReward(reward, reward.RewardMax));
    }
}
