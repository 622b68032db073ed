/*
 * Passes achievement lists to one method of the achievement logic, whether they were requested in
 * full, requested for one day or pushed as an update. The requests differ in when their callback
 * runs.
 */
using GameS2C;
using Shared;

namespace ZV.Network;

/// <summary>What an achievement has paid, and whether by mail.</summary>
public delegate void AchievementRewardCallback(
    bool is_post,
    List<CostData> cost_datas,
    List<ItemData> update_item_list,
    int rewardTitleID
);

public sealed partial class GameReceiver
{
    public void ResGetAchievementList(List<AchievementData> achievements)
    {
        // The callback runs before the logic gets the new list, so it cannot read it there yet.
        Answered(Common.Res_GetAchievementList, ref ResGetAchievementListCallback)();
        Logic.Achievement.Received_AchievementList(achievements);
    }

    public void Res_GetAchievementList_OneDay(List<AchievementData> achievements)
    {
        // Held back until the logic has the list, so this callback can read the new state.
        var done = Answered(Common.Res_GetAchievementList_OneDay, ref ResGetAchievementListOneDayCallback);
        Logic.Achievement.Received_AchievementList(achievements);
        done();
    }

    public void Send_UpdateAchievementList(List<AchievementData> datas) =>
        Logic.Achievement.Received_AchievementList(datas);
}
