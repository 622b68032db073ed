using Shared;
using ZV.Network;

namespace ZV.Tests;

public sealed class OfflineSocialTests : OfflineTest
{
    [Fact]
    public void AStrangerIsBefriendedOnceAndReturnsAGift()
    {
        var stranger = Strangers.Of(12).HIDX;
        Logic.Friend.prepare();
        Assert.Equal(Error_Friend.SUCCESS, Request());
        Assert.Equal(Error_Friend.FAILED_ALREADY_APPLICANT, Request());
        Later();
        var friend = Assert.Single(Me.FriendContainer.GetFriendInfoList(FriendState.Friend)!);
        Assert.Equal(Error_Friend.FAILED_ALREADY_ACCEPTED, Request());

        Assert.False(friend.IsReceiveAbleFriendPoint);
        Logic.Friend.ReqSendFriendPoint(stranger);
        Await();
        Later();
        Assert.True(friend.IsReceiveAbleFriendPoint);

        Ask<Error_Friend>(done => Server.ReqDeleteFriend(stranger, done));
        Assert.Empty(HeroJournal.Current.Friends);

        Error_Friend Request() => Ask<Error_Friend>(done => Server.ReqSendFriendRequest(stranger, done));
    }

    [Fact]
    public void AGuildsQuestEndsWithTheMembership()
    {
        const int OpenGuild = 3;
        Logic.Guild.prepare();
        Ask<Error_Guild>(done => Server.ReqJoinToGuild(OpenGuild, (result, _) => done(result)));
        var quests = HeroJournal.Current.Quests;
        var quest = (int)Design.GetAllData_GuildQuest_Verere().Keys.First();
        Ask<GuildQuestMessage>(done => Server.Req_GuildQuestRegist(quest, 1, (result, _, _, _) => done(result)));
        Assert.NotNull(quests.RecordOf(quest));

        MyHeroData.GuildSimpleData = new() { GIDX = OpenGuild };
        Ask<Error_Guild>(Server.ReqLeaveGuild);
        Assert.Null(quests.RecordOf(quest));
        Assert.Equal(0, MyHeroData.GuildSimpleData.GIDX);
    }

    private void Later()
    {
        Host.StartDate += TimeSpan.FromMinutes(1);
        HeroJournal.Current.Pending.Deliver();
    }
}
