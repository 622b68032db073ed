using Shared;

namespace ZV.Network;

/// <summary>What an achievement has paid, and whether by mail.</summary>
public delegate void AchievementRewardCallback(
    bool is_post,
    List<CostData> cost_datas,
    List<ItemData> update_item_list,
    int rewardTitleID
);
