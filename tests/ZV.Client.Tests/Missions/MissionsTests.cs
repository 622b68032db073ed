using Shared;
using ZV.Logic;

namespace ZV.Tests;

public sealed class MissionsTests : ControllerTest
{
    [Theory]
    [InlineData(22, false, 20, 0)]
    [InlineData(22, true, 0, 0)]
    [InlineData(1, false, 20, 1)]
    public void AClaimPaysUnlessMailedAndOnlyOneDayEntriesStay(int id, bool toMail, int rubies, int entries)
    {
        Achievement.Received_AchievementList([new() { ZParamID = id, State = AchievementState.Completed }]);
        Achievement.Req_AchievementReward(id, false, null);
        Answer("ReqGetAchievementReward", toMail, Total(CurrencyType.Ruby, 20), ListOf<ItemData>(), 0);
        Assert.Equal((rubies, entries), (Holdings.Of(CurrencyType.Ruby), Me.AchievementContainer.GetList().Count));
    }

    [Fact]
    public void AchievementsWithARewardWaitingComeFirst()
    {
        TestDesign.UseOnly(
            """
            Achievement:
              - defaults: { ConditionAmount: 10, RewardType: CT_Gold }
              - { ID: 2, RewardTitleID: 55 }
              - { ID: 3 }
              - { ID: 7, RewardTitleID: 55 }
              - { ID: 9 }
            """
        );
        var achievements = Me.AchievementContainer;
        achievements.Add(new(7, AchievementState.Proceeding, 5));
        achievements.Add(new(3, AchievementState.New, 0));
        achievements.Add(new(9, AchievementState.Received, 20));
        achievements.Add(new(2, AchievementState.Proceeding, 5));
        achievements.Add(new(3, AchievementState.Completed, 10));
        achievements.Sort();

        Assert.Equal([3, 9, 2, 7], achievements.GetList().Select(info => info.ZParamID));
        Assert.Equal(7, achievements.FindAchievementIdByTitle(55));
    }
}
