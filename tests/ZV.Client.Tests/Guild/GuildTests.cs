/*
 * Checks the guild logic: requests and their follow-ups, timers, founding, recommendations,
 * expulsion, donations and news. Most tests call Guild to make a request, play the reply with
 * Answer, and then read Me.GuildContainer, which holds the guild's state. SentNames and Sent show
 * what went to the server, Said what was passed on to others, and TakeFeed the messages shown to
 * the player. The constructor puts the hero into guild 300 as its master, so tests that need
 * another role or guild replace that data.
 */
using Shared;
using ZV.Logic;

namespace ZV.Tests;

public sealed class GuildTests : SocialTest
{
    private const int Symbol = (int)_ID_GuildEmblemInfo.Guild_Emblem_5;
    private const int Back = (int)_ID_GuildEmblemInfo.Guild_Emblem_bg_8;

    public GuildTests() =>
        Me.GuildContainer.MyGuildData = new()
        {
            GIDX = 300,
            GuildLevel = 1,
            GuildPower = 100000,
            MasterHIDX = HeroIdx,
        };

    /// <summary>
    /// Joining a guild queues several requests, and Update sends the next one when the previous has
    /// been answered. If an answer is lost, prepare has to clear the queue or nothing would follow.
    /// </summary>
    [Fact]
    public void FollowUpsRunOneAtATimeAndSurviveALostAnswer()
    {
        Guild.Send_UpdateGuildData(new() { GIDX = 7, MasterHIDX = HeroIdx });
        Guild.Update(0);
        // The second Update must send nothing, since the member list is still awaited.
        Guild.Update(0);
        Answer("ReqGetMyGuildMemberList", ListOf(Member(1)));
        Assert.Equal((true, "SendJoinGuild"), (Me.GuildContainer.IsGuildMaster, Said[^1].Name));
        Guild.Update(0);

        // The skill request sent just before gets no answer. After prepare, a new guild update
        // starts again from the member list.
        Guild.prepare();
        Guild.Send_UpdateGuildData(new() { GIDX = 7 });
        Guild.Update(0);
        // Three requests in all: member list and skills of the first round, then the member list
        // of the second.
        Assert.Equal(["ReqGetMyGuildMemberList", "ReqGetActivedGuildSkill", "ReqGetMyGuildMemberList"], SentNames);
    }

    /// <summary>
    /// Timers count whole seconds and must keep the remainder. Two steps of 2.7 make 5.4, so 5
    /// seconds have to pass; dropping the fraction each time would count 4.
    /// </summary>
    [Fact]
    public void CountdownsCarryTheirFractions()
    {
        var delayEnded = false;
        Me.GuildContainer.ApplyRemainTime = 10;
        Me.GuildContainer.AddActiveBuffDataInfo(new() { SkillID = Id("GuildSkill_Might"), ElapsedTime = 3597 });
        Guild.RegisterJoinButtonDelay(() => delayEnded = true);
        Guild.Update(2.7f);
        // After 2.7 seconds, 2 whole ones are counted: 10 falls to 8 and 3597 rises to 3599, while
        // the join button is still held back.
        Assert.Equal(
            (8, 3599, true),
            (
                Me.GuildContainer.ApplyRemainTime,
                Me.GuildContainer.GetActiveBuffDataInfo()[0].ElapsedTime,
                Guild.IsJoinButtonDelay()
            )
        );
        Guild.Update(2.7f);
        // The carried 0.7 makes 3.4, so 3 more are counted and 8 falls to 5. The buff would pass
        // 3600 and reads 0 instead, and the button's callback has run.
        Assert.Equal(
            (5, 0, true),
            (Me.GuildContainer.ApplyRemainTime, Me.GuildContainer.GetActiveBuffDataInfo()[0].ElapsedTime, delayEnded)
        );
    }

    /// <summary>
    /// Each case breaks one condition: no gold, an empty name, an emblem that may not be used, and
    /// a waiting time. A refusal must come before anything is sent. The wait of 3909 seconds is
    /// 3600 + 300 + 9, shown as 01:05:09.
    /// </summary>
    [Theory]
    [InlineData(0, "Wardens", Symbol, 0, T_WINDOW_GUILD_MSG_ENOGHT_GOLD)]
    [InlineData(10000, "", Symbol, 0, T_GUILD_SEARCH_CONTAIN_BLANK)]
    [InlineData(10000, "Wardens", (int)_ID_GuildEmblemInfo.Guild_Emblem_8, 0, T_GUILD_UNUSEABLE_EMBLEM)]
    [InlineData(10000, "Wardens", Symbol, 3909, T_GUILD_CREATE_WAIT_TIME)]
    public void FoundingIsChecked(int gold, string name, int symbol, int wait, _ID_TextTable refusal)
    {
        Give(CurrencyType.Gold, gold);
        Me.GuildContainer.ApplyRemainTime = wait;
        Guild.ReqCreateGuild(name, symbol, Back);
        Assert.Contains(Text(refusal, "01:05:09"), TakeFeed());
        Assert.Empty(Sent);
    }

    /// <summary>
    /// Guilds are ordered by level, then member count, then automatic acceptance, then name. The
    /// answer lists them in exactly the reverse order, and each guild lacks the advantage of the
    /// one ranked above it.
    /// </summary>
    [Fact]
    public void TheBestGuildIsListedFirstAndAnApplicationMarked()
    {
        Guild.ReqGetRecommendGuildList(null);
        Answer(
            "ReqGetRecommendGuildList",
            ListOf<GuildData>(
                new() { GIDX = 1, GuildName = "B" },
                new() { GIDX = 2, GuildName = "A" },
                new()
                {
                    GIDX = 3,
                    IsAutoAccepted = true,
                    GuildName = "Z",
                },
                new() { GIDX = 4, MemberCount = 9 },
                new() { GIDX = 5, GuildLevel = 2 }
            )
        );
        Assert.Equal([5, 4, 3, 2, 1], Me.GuildContainer.GetRecommendGuildList().Select(guild => guild.GIDX));

        // The join request takes its guild from this selection, so it must be set first. The
        // successful answer then marks guild 2 in the list that is already loaded.
        Me.GuildContainer.SelectedRecommendGuildIdx = 2;
        Guild.ReqJoinToGuild(null);
        Answer("ReqJoinToGuild", Error_Guild.SUCCESS, new GuildData { GIDX = 2 });
        Assert.True(Me.GuildContainer.GetRecommendGuildList(2)!.IsApplicant);
    }

    /// <summary>
    /// A member's remaining newcomer time was true when the list was refreshed, so the time since
    /// then has to be taken off: 600 - 250 leaves 350 seconds.
    /// </summary>
    [Fact]
    public void ANewcomerCanBeExpelledOnlyLater()
    {
        Me.GuildContainer.SelectMemberData = Member(1, newcomerSeconds: 600);
        Me.GuildContainer.LastRefreshMemberInfoTime = Time.UtcNow.AddSeconds(-250);
        Guild.ReqExpelGuildMember();
        Assert.Equal([Text(T_SYSTEM_GUILD_NEWBIE_KICK_FAILED, Utility.GetRemainTime(350))], TakeFeed());

        Me.GuildContainer.LastRefreshMemberInfoTime = Time.UtcNow.AddSeconds(-600);
        Guild.ReqExpelGuildMember();
        // Expelling takes three steps: the occupation info is asked for, the player confirms, and
        // then the request goes out.
        Answer("Req_Guild_Occupy_Info", Error_GuildWar.SUCCESS, new GuildOccupyData());
        Confirm(T_GUILD_EXILE_MSG, "Bran");
        Answer("ReqExpelGuildMember", Error_Guild.SUCCESS, 40, 0);
        // The answer's 40 becomes the guild's power, the expel count goes up to 1, and the member
        // list is requested anew.
        Assert.Equal(
            (40, 1, "ReqGetMyGuildMemberList"),
            (Me.GuildContainer.MyGuildData.GuildPower, (int)Me.GuildContainer.MyGuildData.ExpelCount, Sent[^1].Name)
        );
    }

    [Fact]
    public void TheMastersRoleNeedsTheKeyword()
    {
        Me.GuildContainer.SelectMemberData = Member(1);
        Guild.ReqTurnOverGuildMaster();
        // The box is confirmed without the keyword having been entered, so no request may follow.
        Confirm(T_GUILD_MANDATE_MSG, "Bran", Text(T_GUILD_MANDATE_KEYWORD));
        Assert.Empty(Sent);
    }

    [Fact]
    public void AnotherHerosGuildIsNotTakenForMine()
    {
        // With another unit index as the current one, the hero's handle stands for somebody else.
        Me.CurrentUnitIdx = -5;
        Guild.SyncGuildSimpleData(Hero.getHandle(), new() { GIDX = 300 });
        // The same news twice must add one member, and the player's own guild data has to stay at
        // 0.
        Guild.SyncGuildSimpleData(Hero.getHandle(), new() { GIDX = 300 });
        Assert.Equal((0, 1), (MyHeroData.GuildSimpleData.GIDX, Me.GuildContainer.GetGuildMemberList().Count));
        // A guild other than 300 means that this hero is no longer a fellow member and leaves the
        // list.
        Guild.SyncGuildSimpleData(Hero.getHandle(), new() { GIDX = 9 });
        Assert.Empty(Me.GuildContainer.GetGuildMemberList());
    }

    /// <summary>
    /// Loading waits for these callbacks, so a failed enchant request must call its callback just
    /// as the successful quest list does. Neither answer may drop the member added at the start.
    /// </summary>
    [Fact]
    public void TheMapLoadGoesOnAndLosesNothing()
    {
        var steps = 0;
        Me.GuildContainer.AddGuildMemberList(Member(1));
        Guild.Req_GetGuildActiveEnchantDatas(() => steps++);
        Answer(
            "Req_GuildActiveEnchantDatas",
            GuildActiveEnchantMessage.GUILD_ACTIVE_ENCHANT_FAILED,
            0,
            ListOf<GuildActiveEnchantData>()
        );
        Guild.Req_GuildQuestList(true, () => steps++);
        Answer("Req_GuildQuestList", ListOf<GuildQuestData>(), 60, (byte)2, 0, (byte)0);
        Assert.Equal(
            (2, true, 2),
            (steps, Me.GuildContainer.IsGuildMember(1), Me.GuildContainer.GetGuildQuestRewardRemainCount())
        );
    }

    /// <summary>
    /// ChainCount starts at 0 and rises when the same donation is repeated, so the first kind ends
    /// at 1 and the second at 0. Three donations lead to one announcement, whose third argument is
    /// 300.
    /// </summary>
    [Fact]
    public void ALargeDonationIsBoastedToTheGuild()
    {
        Give(CurrencyType.Dia, 1000);
        foreach (
            var donation in new[]
            {
                _ID_GuildDonationInfo.Guild_Donation_Dia_01,
                _ID_GuildDonationInfo.Guild_Donation_Dia_01,
                _ID_GuildDonationInfo.Guild_Donation_Dia_02,
            }
        )
        {
            Guild.ReqDonateGuild((int)donation, null);
            Answer("ReqDonateGuild", ListOf<CostData>(), 0);
        }
        Assert.Equal([1, 0], Me.GuildContainer.GuildDonationInfo.Select(record => record.ChainCount));
        Assert.Equal(300L, Assert.Single(Said).Arguments[2]);
    }

    /// <summary>
    /// The hero is an administrator as master, even when missing from the administrator list, or as
    /// a member of that list. Being neither gives neither role.
    /// </summary>
    [Theory]
    [InlineData(HeroIdx, 0, true, true)]
    [InlineData(1, HeroIdx, false, true)]
    [InlineData(1, 2, false, false)]
    public void TheGuildMasterIsAnAdministratorToo(long master, long admin, bool isMaster, bool isAdmin)
    {
        var guild = Me.GuildContainer;
        guild.MyGuildData = new() { MasterHIDX = master, AdminHIDXs = [admin] };
        guild.SetIsAdministrator();
        Assert.Equal((isMaster, isAdmin), (guild.IsGuildMaster, guild.IsAdministrator));
    }

    [Fact]
    public void GuildNewsIsCappedAndNewestFirst()
    {
        // With room for two entries, adding Cy pushes out Ann, the oldest. The list is turned
        // round for display, and a line break follows the first entry but not the last.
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

    /// <summary>
    /// With the default of 0 seconds the member is no newcomer, so the waiting time for expulsion
    /// does not apply.
    /// </summary>
    private static GuildMemberData Member(long idx, int newcomerSeconds = 0) =>
        new()
        {
            GuildMemberState = GuildMemberState.Accepted,
            HeroDisplayData = new() { HIDX = idx, HeroName = "Bran" },
            BelongingRemainTime = newcomerSeconds,
        };
}
