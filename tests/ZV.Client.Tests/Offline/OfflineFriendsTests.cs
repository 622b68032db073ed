using Shared;
using ZV.Network;

namespace ZV.Tests;

public sealed class OfflineFriendsTests : OfflineTest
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
    public void FriendsAreLookedForInThePlayersRealm()
    {
        var found = Ask<List<FriendData>>(done => Server.ReqFindFriendByName("ar", (_, heroes) => done(heroes)));
        Assert.NotEmpty(found);
        Assert.All(found, hero => Assert.Equal(Me.CurrentAlliance, Strangers.RealmOf(hero.HeroDisplayData)));
    }

    [Fact]
    public void NobodyElseHasTheNameOfThePlayersHero()
    {
        var name = Strangers.Of(12).HeroName;
        OfflineAccount.Create((int)_ID_Hero.H_Mage, name, AllianceType.Verere, new());
        Assert.NotEqual(name, Strangers.Of(12).HeroName);
    }
}
