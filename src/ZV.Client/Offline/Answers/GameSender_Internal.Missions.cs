using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    public override void ReqGetAchievementList(Action? callback) =>
        NextFrame(() =>
            Park(ref ResGetAchievementListCallback, callback).ResGetAchievementList(Journal.Achievements(daily: false))
        );

    public override void Req_GetAchievementList_OneDay(Action? callback) =>
        NextFrame(() =>
            Park(ref ResGetAchievementListOneDayCallback, callback)
                .Res_GetAchievementList_OneDay(Journal.Achievements(daily: true))
        );

    public override void ReqGetAchievementReward(int achievementZParamID, AchievementRewardCallback? callback) =>
        NextFrame(() =>
        {
            var row = Journal.Claim(achievementZParamID);
            if (row is null)
            {
                Refuse(T_REFUSED_NOTHING_TO_TAKE);
                return;
            }

            Award(CostSets.Of(row.RewardType, row.RewardParam, row.RewardAmount));
            Park(ref ResGetAchievementRewardCallback, callback)
                .ResGetAchievementReward(false, [], [], row.RewardTitleID);
        });
}
