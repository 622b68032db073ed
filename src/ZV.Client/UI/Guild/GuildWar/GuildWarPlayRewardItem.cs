namespace ZV.UI;

/// <summary>A reward of the guild war, with what it is given for.</summary>
public sealed class GuildWarPlayRewardItem : Component
{
    private ItemSlot _itemSlot = null!;
    private Label _rewardDesc = null!;

    public void SetReward(int rewardGroupID, string rewardDesc)
    {
        _rewardDesc.Text = rewardDesc;
        if (Design.GetData_RewardGroupInfo(rewardGroupID) is { } reward)
            _itemSlot.ShowReward(reward);
        else
            Logger.error("The reward '{0}' has no row {1}", rewardDesc, rewardGroupID);
    }
}
