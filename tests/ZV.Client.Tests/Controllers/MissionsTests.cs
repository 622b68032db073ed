/*
 * Claims a completed achievement and checks, after the server's reply, both the rubies paid and
 * whether the entry stays listed.
 */
using Shared;
using ZV.Logic;
using ZV.UI;
using static ZParam3.ZParamData_Ziv.BMActiveType;
using static ZParam3.ZParamData_Ziv.EventType;

namespace ZV.Tests;

public sealed class MissionsTests() : ControllerTest()
{
    /// <summary>
    /// The mail flag in the reply decides on payment, 20 rubies or 0, and the kind of achievement
    /// decides whether its entry is kept.
    /// </summary>
    [Theory]
    [InlineData("Ach_Kills", false, 20, 0)]
    [InlineData("Ach_Kills", true, 0, 0)]
    [InlineData("Ach_Day_Kills", false, 20, 1)]
    public void AClaimPaysUnlessMailedAndOnlyOneDayEntriesStay(string name, bool toMail, int rubies, int entries)
    {
        Achievement.Received_AchievementList([new() { ZParamID = Id(name), State = AchievementState.Completed }]);
        Achievement.Req_AchievementReward(Id(name), false, null);
        Answer("ReqGetAchievementReward", toMail, Total(CurrencyType.Ruby, 20), ListOf<ItemData>(), 0);
        Assert.Equal((rubies, entries), (Holdings.Of(CurrencyType.Ruby), Me.AchievementContainer.GetList().Count));
    }
}
