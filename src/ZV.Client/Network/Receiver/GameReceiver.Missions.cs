using GameS2C;
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void ResGetAchievementList(List<AchievementData> achievements)
    {
        Answered(Common.Res_GetAchievementList, ref ResGetAchievementListCallback)();
        Logic.Achievement.Received_AchievementList(achievements);
    }

    public void Res_GetAchievementList_OneDay(List<AchievementData> achievements)
    {
        ResponseLock.Unlock(Common.Res_GetAchievementList_OneDay);
        Logic.Achievement.Received_AchievementList(achievements);
        Slots.Take(ref ResGetAchievementListOneDayCallback)();
    }

    public void Send_UpdateAchievementList(List<AchievementData> datas) =>
        Logic.Achievement.Received_AchievementList(datas);
}
