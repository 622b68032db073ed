namespace ZV.UI;

/// <summary>One reward in a dungeon window's list of item slots.</summary>
public sealed class ChallengeTowerRewardItemCellData : ItemCellData
{
    public required Data_RewardGroupInfo RewardInfo;
}
