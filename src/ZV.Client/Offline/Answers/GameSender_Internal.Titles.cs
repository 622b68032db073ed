using static ZV.Network.GameReceiver;

namespace ZV.Network;

// Titles, achievements and daily missions.
public sealed partial class GameSender_Internal
{
    public override void ReqGetHeroTitleList(Action? callback) =>
        NextFrame(() =>
            Park(ref ResGetHeroTitleListCallback, callback).ResGetHeroTitleList([.. Journal.Titles], Journal.WornTitle)
        );

    public override void ReqSelectTitle(bool selected, int titleZParamID, Action? callback) =>
        NextFrame(() =>
        {
            Journal.WornTitle = selected ? titleZParamID : 0;
            Park(ref ResSelectTitleCallback, callback).ResSelectTitle();
        });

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

            Award(Lot(row.RewardType, row.RewardParam, row.RewardAmount));
            Park(ref ResGetAchievementRewardCallback, callback)
                .ResGetAchievementReward(false, [], [], row.RewardTitleID);
        });
}
