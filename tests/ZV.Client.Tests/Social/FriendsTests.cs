/*
 * Checks the friend list and the calls to the server that change it. The constructor fills
 * Me.FriendContainer with friends 1 and 2 and requests from 3 and 4. Tests then act through Friend
 * or Heroes, play the server's reply with Answer or a Receive call, and read the result with
 * Listed. Prompts are met with Confirm, feed messages with TakeFeed, and Sent shows what went out.
 * Other tests work on the container directly, after emptying it with Init if they need a list of
 * their own.
 */
using Shared;
using ZV.Logic;
using ZV.UI;

namespace ZV.Tests;

public sealed class FriendsTests : SocialTest
{
    public FriendsTests()
    {
        // Sets the friend limit to 3, which leaves room for one more beside the two below.
        Give(CurrencyType.FriendMember, 3);
        Friend.ReceiveFriendDataList([
            Person(1),
            Person(2),
            Person(3, Shared.FriendState.Requested),
            Person(4, Shared.FriendState.Requested),
        ]);
    }

    [Fact]
    public void AcceptingMovesARequestUntilTheListIsFull()
    {
        Friend.AcceptFriend(3, FriendState.Request);
        Answer("ReqAcceptFriendRequest", Error_Friend.SUCCESS);
        // The list is full by now, so this is refused on the spot with a feed message and needs no
        // answer.
        Friend.AcceptFriend(4, FriendState.Request);
        Assert.Equal([1, 2, 3], Listed(FriendState.Friend));
        Assert.Equal([4], Listed(FriendState.Request));
        Assert.Equal([Text(T_MB_MESSAGE_FRIEND_ACCEPT_MAXFRIENDLIMIT)], TakeFeed());
    }

    [Fact]
    public void TwoWhoAskEachOtherBecomeFriends()
    {
        // Hero 3 now arrives as accepted, so the entry has to leave the requests as it joins the
        // friends.
        Friend.ReceiveNewFriendInfo(Person(3));
        Assert.Equal([1, 2, 3], Listed(FriendState.Friend).Order());
        Assert.Equal([4], Listed(FriendState.Request));
    }

    [Fact]
    public void AskingAFriendAgainKeepsTheFriend()
    {
        Friend.RequestFriendToOtherHero(1, "H1");
        // The server's refusal says that the two are friends already, so it must not cost hero 1
        // the place in the list.
        Answer("ReqSendFriendRequest", Error_Friend.FAILED_ALREADY_ACCEPTED);
        Assert.Equal([1, 2], Listed(FriendState.Friend));
    }

    [Fact]
    public void AnAnswerCountsOnlyForTheOneHeroAskedForAndIsKeptForAMinute()
    {
        var cache = World.Instance.RemoteInfoManager = new();
        RemoteData answer = new();
        Heroes.RequestOtherHeroInfo(1);
        Heroes.RequestOtherHeroInfo(2);
        // Two questions are open and the answer doesn't say whom it is about, so it may neither
        // remove a friend nor be cached. It does close both, which lets the single question
        // further down count.
        Heroes.ReceiveRemoteHeroInfo(Error_Remote.FAILED_NOT_EXIST_HERO, new());
        Assert.Equal([1, 2], Listed(FriendState.Friend));

        Heroes.RequestOtherHeroInfo(1);
        Heroes.RequestOtherHeroInfo(2);
        Heroes.ReceiveRemoteHeroInfo(Error_Remote.SUCCESS, answer);
        Assert.Equal((null, null), (cache.GetRemoteInfo(1), cache.GetRemoteInfo(2)));

        Heroes.RequestOtherHeroInfo(1);
        Heroes.ReceiveRemoteHeroInfo(Error_Remote.FAILED_NOT_EXIST_HERO, new());
        Assert.Equal([2], Listed(FriendState.Friend));

        Heroes.RequestOtherHeroInfo(2);
        Heroes.ReceiveRemoteHeroInfo(Error_Remote.SUCCESS, answer);
        // The answer is still there after 65 updates of one second and gone after the 66th.
        for (var second = 0; second < 66; second++)
        {
            Assert.Same(answer, cache.GetRemoteInfo(2));
            cache.update(1);
        }
        Assert.Null(cache.GetRemoteInfo(2));
    }

    [Fact]
    public void ATabDropsDeletedHeroesButNotOnesThatArrivedMeanwhile()
    {
        Friend.Select_Tab(WinFriend.TAB_TYPE.FRIEND);
        // Hero 5 arrives after the question about the list went out. The answer leaves out 1 and
        // 5, but only 1 was asked about and may be dropped.
        Friend.ReceiveNewFriendInfo(Person(5));
        Answer(
            "ReqGetConnectDatas",
            ListOf(
                new HeroConnectData
                {
                    HIDX = 2,
                    HeroName = "H2",
                    LastPlayUnixTime = 9,
                }
            )
        );
        Friend.Select_Tab(WinFriend.TAB_TYPE.FRIEND);
        Assert.Equal([5, 2], Listed(FriendState.Friend));
        // Coming back to the tab so soon doesn't ask the server again.
        Assert.Single(Sent);
    }

    [Fact]
    public void WhoeverWasListedOnATabThatWasLeftIsNoLongerNew()
    {
        BadgeManager.Init();
        Friend.UpdateBadgeData(WinFriend.TAB_TYPE.FRIEND, save: false);
        // Moving on to another tab is what marks heroes 1 and 2 as seen. Hero 5 comes later and
        // stays new.
        Friend.UpdateBadgeData(WinFriend.TAB_TYPE.REQUEST, save: true);
        Friend.ReceiveNewFriendInfo(Person(5));
        Assert.Equal([1, 2], Seen(BadgeType.FriendList));

        // Starting the badges over shows that the seen heroes of both tabs were stored and not
        // just held in memory.
        BadgeManager.Destroy();
        BadgeManager.Init();
        Assert.Equal([1, 2], Seen(BadgeType.FriendList));
        Assert.Equal([3, 4], Seen(BadgeType.FriendRequest));

        static IEnumerable<long> Seen(BadgeType type) => BadgeManager.GetDataList(type).Order();
    }

    [Fact]
    public void TheServersDeleteLimitIsRemembered()
    {
        Friend.DeleteFriend(1);
        Confirm(T_MB_MESSAGE_FRIEND_DELETE_TARGET, "H1");
        Answer("ReqDeleteFriend", Error_Friend.FAILED_DAILY_DELETE_FRIEND_BEYOND);
        // No prompt and no answer follow this time: the limit reported for the first try is enough
        // to refuse the second, which adds its own feed message.
        Friend.DeleteFriend(2);
        Assert.Equal([1, 2], Listed(FriendState.Friend));
        Assert.Equal(2, TakeFeed().Count);
    }

    /// <summary>
    /// Each name breaks a different rule and is stopped before a request is sent. The name 1 also
    /// starts with a digit but is reported as too short, so length is judged first.
    /// </summary>
    [Theory]
    [InlineData("", T_MB_FRIEND_SEARCH_ERROR_EMPTY)]
    [InlineData("1", T_MB_FRIEND_SEARCH_ERROR_SHORT)]
    [InlineData("a b", T_MB_FRIEND_SEARCH_ERROR_USESPACE)]
    [InlineData("1ab", T_MB_FRIEND_SEARCH_ERROR_FIRSTWORD)]
    [InlineData("aㄱ", T_MB_FRIEND_SEARCH_ERROR_INITIAL)]
    public void ASearchIsChecked(string name, _ID_TextTable fault)
    {
        Friend.ReqSearch(name);
        Confirm(fault);
        Assert.Empty(Sent);
    }

    [Fact]
    public void GiftsAreTakenOnlyWhenAllFit()
    {
        var max = CurrencyContainer.GetCostTypeInfo(CurrencyType.FriendPoint)!.Max;
        Friend.ReceiveAbleFriendPoint(1);
        Friend.ReceiveAbleFriendPoint(2);
        // Two gifts are waiting and there is room for one point. Neither is taken, while room for
        // exactly two lets the next attempt through.
        Give(CurrencyType.FriendPoint, max - 1);
        Friend.ReqReceiveGiftAll();
        Assert.Equal([Text(T_SYSTEM_MESSAGE_SENDALL_FRIENDPOINT_MAX)], TakeFeed());

        Give(CurrencyType.FriendPoint, max - 2);
        Friend.ReqReceiveGiftAll();
        Answer("ReqReceiveAllFriendPoint", Error_Friend.SUCCESS, max);
        // Nothing is left to take, so this sends no second request.
        Friend.ReqReceiveGiftAll();
        Assert.Equal((1, max), (Sent.Count, Holdings.Of(CurrencyType.FriendPoint)));
    }

    [Fact]
    public void ABlockedHeroGetsNoRequest()
    {
        Friend.ReqBlockHero(true, 9, "H9", null);
        Confirm(T_MB_MESSAGE_FRIEND_BLOCK, "H9");
        Answer("ReqBlockHero", Error_Remote.SUCCESS, new BlockedData { HeroDisplayData = new() { HIDX = 9 } });
        Assert.False(Friend.RequestableCheck(9, null));
    }

    [Fact]
    public void MergingKeepsOneEntryWithItsConnectionData()
    {
        Me.FriendContainer.Init();
        AddFriend(1, "Ann", lastPlay: 100);
        // The second entry for hero 1 carries a level but no connection data. It must update the
        // level and keep the last play time of 100.
        Me.FriendContainer.FriendInfoUpdate(
            FriendState.Friend,
            new FriendData
            {
                HeroDisplayData = new() { HIDX = 1, HeroLevel = 9 },
                SendFriendPointRemainTime = 2,
            }
        );
        // An entry without hero data is reported as an error and not listed.
        Me.FriendContainer.FriendInfoUpdate(FriendState.Friend, new FriendData());
        TakeError("HeroIdx : 0");
        // Takes the 2 seconds left down to 0.8, which reads as 1 in the check below.
        Me.FriendContainer.Update(1.2f);
        Me.FriendContainer.ChangeFriendState(FriendState.Friend, FriendState.Request, 1);

        var friend = Assert.Single(Me.FriendContainer.GetFriendInfoList(FriendState.Request)!);
        Assert.Equal((9, 100, 1), ((int)friend.Level, friend.LastPlayTime, friend.SendFriendPointRemainTime));
        // Max is the answer for a hero who is in no list.
        Assert.Equal(
            (FriendState.Request, FriendState.Max),
            (Me.FriendContainer.GetFriendStateByIndex(1), Me.FriendContainer.GetFriendStateByIndex(2))
        );
    }

    [Fact]
    public void FriendsSortByLastPlayAndByLikeness()
    {
        Me.FriendContainer.Init();
        AddFriend(1, "xyzabc", lastPlay: 100);
        AddFriend(2, "abx", lastPlay: 0);
        AddFriend(3, "abcd", lastPlay: 300);

        Me.FriendContainer.SortByLastPlay(FriendState.Friend);
        // A last play time of 0 comes first, ahead of the latest time, 300. Changing the sort
        // turns the whole order round.
        Assert.Equal([2, 3, 1], Listed(FriendState.Friend));
        Me.FriendContainer.ChangeLastPlaySort();
        Me.FriendContainer.SortByLastPlay(FriendState.Friend);
        Assert.Equal([1, 3, 2], Listed(FriendState.Friend));
        Me.FriendContainer.SortBySimilarWord(FriendState.Friend, "abc");
        // Matching letters at the start count most: abcd shares three with abc and abx two, while
        // xyzabc contains the word but comes last.
        Assert.Equal([3, 2, 1], Listed(FriendState.Friend));
    }

    /// <summary>
    /// Less than a minute is shown as 1m, and the 5 seconds over two hours are left out.
    /// </summary>
    [Theory]
    [InlineData(30, "1m")]
    [InlineData(2 * 3600 + 5, "2h")]
    public void TimeAwayDoesNotDependOnTheTimeZone(int secondsAgo, string shown) =>
        Assert.StartsWith($"[BFAB7B]{shown} ", Me.FriendContainer.LastPlayTimeToString(Utility.UnixNow - secondsAgo));

    [Fact]
    public void BlockingAgainRestartsTheCoolDown()
    {
        Me.FriendContainer.AddBlockCoolTime(1);
        Me.FriendContainer.Update(0.7f);
        Me.FriendContainer.AddBlockCoolTime(1);
        // 1.4 seconds after the first block but 0.7 after the second, the hero is still cooling
        // down, so the second block started the time anew. At 1.1 seconds it is over.
        Me.FriendContainer.Update(0.7f);
        Assert.True(Me.FriendContainer.IsBlockCoolTime(1));
        Me.FriendContainer.Update(0.4f);
        Assert.False(Me.FriendContainer.IsBlockCoolTime(1));
    }

    private static FriendData Person(long idx, Shared.FriendState state = Shared.FriendState.Accepted) =>
        new()
        {
            HeroDisplayData = new() { HIDX = idx, HeroName = $"H{idx}" },
            FriendState = state,
        };

    /// <summary>
    /// Keeps the container's own order, which the sorting tests depend on.
    /// </summary>
    private static IEnumerable<long> Listed(FriendState state) =>
        Me.FriendContainer.GetFriendInfoList(state)!.Select(friend => friend.HeroIdx);

    /// <summary>
    /// The entry is made first with just its index; the connection data then fills in the name and
    /// last play time of the entry it finds.
    /// </summary>
    private static void AddFriend(long heroIdx, string name, int lastPlay)
    {
        Me.FriendContainer.FriendInfoUpdate(
            FriendState.Friend,
            new FriendData { HeroDisplayData = new() { HIDX = heroIdx } }
        );
        Me.FriendContainer.ConnectDataUpdate(
            FriendState.Friend,
            new HeroConnectData
            {
                HIDX = heroIdx,
                HeroName = name,
                LastPlayUnixTime = lastPlay,
            }
        );
    }
}
