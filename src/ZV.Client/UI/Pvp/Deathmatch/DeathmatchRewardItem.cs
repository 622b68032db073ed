namespace ZV.UI;

/// <summary>A range of ranks and its reward.</summary>
public sealed class DeathmatchRewardItem : Component
{
    private Label _rankLabel = null!;
    private ItemSlot _itemSlot = null!;

    public void SetReward(int rewardGroupId, string rankDesc)
    {
        if (rewardGroupId == 0 || RewardRows.Of(rewardGroupId).ToList() is not [var reward])
            return;

        _rankLabel.Text = rankDesc;
        _itemSlot.ShowReward(reward, reward.RewardMin);
    }
}
