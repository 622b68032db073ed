/*
 * Checks the social side of an account: party invitations, friends, guild and match making. The
 * constructor initialises the friend container, and AddFriend fills it in two steps, first the
 * entry and then its connection data. Time passes only through explicit update calls or the host,
 * so expiry and cool-downs can be checked at chosen moments. Most tests change a container in
 * several steps and then check what has survived.
 */
using Shared;

namespace ZV.Tests;

public sealed class SocialTests : AccountTest
{
    public SocialTests() => Friends.Init();

    private static FriendContainer Friends => Me.FriendContainer;

    private static IEnumerable<long> FriendOrder =>
        Friends.GetFriendInfoList(FriendState.Friend)!.Select(friend => friend.HeroIdx);

    [Fact]
    public void AnUnansweredInvitationGoesAFrameAfterItsTime()
    {
        // Party logic is prepared with a sender registered, so that updates run without a server.
        Network.Interface.register<Network.IGameSender>(new Network.SilentGameSender());
        Logic.Party.prepare();
        var party = Me.PartyDataContainer;
        // Heroes 1 to 3 have 15 left and the others 99. The value runs in the same unit as the
        // argument of update, whatever its name says, or the 99s would be gone as well.
        for (var hero = 1; hero <= 11; hero++)
            party.AddInviteData(
                new()
                {
                    heroIdx = hero,
                    remainMilliSecTime = hero <= 3 ? 15f : 99f,
                    inviteOrJoinRequested = hero == 3,
                }
            );
        // Clear must leave the waiting invitations in place.
        party.Clear();
        party.update(15f);
        // Hero 2 has run out of time but is still listed.
        Assert.Equal([2, 3], party.GetInviteDataList().Take(2).Select(invitation => invitation.heroIdx));

        // An update of zero length removes hero 2. Hero 3 had the same time but is flagged
        // inviteOrJoinRequested, and it stays.
        party.update(0f);
        Assert.Equal([3, 4], party.GetInviteDataList().Take(2).Select(invitation => invitation.heroIdx));
    }

    [Fact]
    public void MergingKeepsOneEntryWithItsConnectionData()
    {
        AddFriend(1, "Ann", lastPlay: 100);
        Friends.FriendInfoUpdate(
            FriendState.Friend,
            new FriendData
            {
                HeroDisplayData = new() { HIDX = 1, HeroLevel = 9 },
                SendFriendPointRemainTime = 2,
            }
        );
        // Data without a hero index must be reported as an error and add no entry; TakeError
        // collects the expected message.
        Friends.FriendInfoUpdate(FriendState.Friend, new FriendData());
        TakeError("HeroIdx : 0");
        Friends.Update(1.2f);
        Friends.ChangeFriendState(FriendState.Friend, FriendState.Request, 1);

        var friend = Assert.Single(Friends.GetFriendInfoList(FriendState.Request)!);
        // Level 9 comes from the second update and the play time of 100 from the first, so merging
        // overwrites neither. The remaining time has gone from 2 to 1.
        Assert.Equal((9, 100, 1), ((int)friend.Level, friend.LastPlayTime, friend.SendFriendPointRemainTime));
        // An unknown hero yields Max as the answer for no state.
        Assert.Equal(
            (FriendState.Request, FriendState.Max),
            (Friends.GetFriendStateByIndex(1), Friends.GetFriendStateByIndex(2))
        );
    }

    [Fact]
    public void FriendsSortByLastPlayAndByLikeness()
    {
        AddFriend(1, "xyzabc", lastPlay: 100);
        AddFriend(2, "abx", lastPlay: 0);
        AddFriend(3, "abcd", lastPlay: 300);

        Friends.SortByLastPlay(FriendState.Friend);
        // A last play of 0 ranks ahead of the newest time, then 300 comes before 100.
        // ChangeLastPlaySort turns the whole order round.
        Assert.Equal([2, 3, 1], FriendOrder);
        Friends.ChangeLastPlaySort();
        Friends.SortByLastPlay(FriendState.Friend);
        Assert.Equal([1, 3, 2], FriendOrder);
        Friends.SortBySimilarWord(FriendState.Friend, "abc");
        // Likeness counts from the start of the name: abcd shares three letters and abx two, while
        // xyzabc comes last although it contains the word.
        Assert.Equal([3, 2, 1], FriendOrder);
    }

    /// <summary>
    /// Less than a minute is shown as 1m, and 7205 seconds are cut to full hours.
    /// </summary>
    [Theory]
    [InlineData(30, "1m")]
    [InlineData(2 * 3600 + 5, "2h")]
    public void TimeAwayDoesNotDependOnTheTimeZone(int secondsAgo, string shown) =>
        Assert.StartsWith($"[BFAB7B]{shown} ", Friends.LastPlayTimeToString(Utility.UnixNow - secondsAgo));

    [Fact]
    public void BlockingAgainRestartsTheCoolDown()
    {
        // The second call comes at 0.7. At 1.4 the block still holds, because only 0.7 has passed
        // since the restart; 1.1 after the restart it is over.
        Friends.AddBlockCoolTime(1);
        Friends.Update(0.7f);
        Friends.AddBlockCoolTime(1);
        Friends.Update(0.7f);
        Assert.True(Friends.IsBlockCoolTime(1));
        Friends.Update(0.4f);
        Assert.False(Friends.IsBlockCoolTime(1));
    }

    [Theory]
    [InlineData(HeroIdx, 0, true, true)]
    [InlineData(1, HeroIdx, false, true)]
    [InlineData(1, 2, false, false)]
    public void TheGuildMasterIsAnAdministratorToo(long master, long admin, bool isMaster, bool isAdmin)
    {
        var guild = Me.GuildContainer;
        guild.MyGuildData = new() { MasterHIDX = master, AdminHIDXs = [admin] };
        // The flags are worked out from MyGuildData, so it must be set first.
        guild.SetIsAdministrator();
        Assert.Equal((isMaster, isAdmin), (guild.IsGuildMaster, guild.IsAdministrator));
    }

    [Fact]
    public void GuildNewsIsCappedAndNewestFirst()
    {
        // With room for two, adding Cy pushes out Ann, the oldest. Lines are joined by a line
        // break, so the last one has none.
        SharedConstants.MAX_GUILD_NEWS = 2;
        Me.GuildContainer.SetGuildNewsList([
            new()
            {
                GuildNewsType = GuildNewsType.Create,
                MemberName = "Ann",
                UnixTime = 1,
            },
            new()
            {
                GuildNewsType = GuildNewsType.Accepted,
                MemberName = "Bo",
                UnixTime = 2,
            },
        ]);
        Me.GuildContainer.AddGuildNewsList(
            new()
            {
                GuildNewsType = GuildNewsType.Leave,
                MemberName = "Cy",
                UnixTime = 3,
            }
        );
        Assert.Equal(["Cy left the guild.\n", "Bo joined the guild."], Me.GuildContainer.GetGuildNewsList());
    }

    [Fact]
    public void AMatchingKeepsItsStartAndTheRuleItBeganWith()
    {
        const ZParamData_Ziv.MapType Arena = ZParamData_Ziv.MapType.MT_Arena;
        var matches = Me.MultiMatchContainer;
        // The start time is compared exactly, so the clock must stand still between this read and
        // the first matching update.
        var began = Time.UtcNow;
        matches.UpdateMatchingRule(new() { ModeType = (byte)Arena, MaxValue = 3 });
        matches.MatchingInfoUpdate(Arena, 1, MatchState.CreateGroup_Joined, 1, 0, 0, 0);
        Host.Run(1f);
        // The running match keeps its limit of 3 although the rule now says 5, whereas AllTimeOpen
        // is read from the new rule.
        matches.UpdateMatchingRule(
            new()
            {
                ModeType = (byte)Arena,
                MaxValue = 5,
                AllTimeOpen = true,
            }
        );
        matches.MatchingInfoUpdate(Arena, 1, MatchState.Group_Room, 2, 2, 0, 0);

        var matching = Assert.Single(matches.GetMatchingList());
        Assert.Equal(
            (began, 3, MatchState.Group_Room),
            (matching.MatchingTime, matching.MatchMaxCount, matching.MatchState)
        );
        Assert.True(matches.IsAllTimeOpen(Arena));
    }

    /// <summary>
    /// Both calls carry the same HIDX, which is how the name and play time find the entry just
    /// added.
    /// </summary>
    private static void AddFriend(long heroIdx, string name, int lastPlay)
    {
        Friends.FriendInfoUpdate(FriendState.Friend, new FriendData { HeroDisplayData = new() { HIDX = heroIdx } });
        Friends.ConnectDataUpdate(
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
