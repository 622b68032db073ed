using Shared;
using ZV.Network;

namespace ZV.Tests;

public sealed class OfflineGuildTests : OfflineTest
{
    private const int OpenGuild = 3;

    [Fact]
    public void AGuildsQuestEndsWithTheMembership()
    {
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

    [Fact]
    public void AGuildsQuestGoesOnOverTheWeeksEnd()
    {
        Ask<Error_Guild>(done => Server.ReqJoinToGuild(OpenGuild, (result, _) => done(result)));
        var id = (int)Design.GetAllData_GuildQuest_Verere().Keys.First();
        Ask<GuildQuestMessage>(done => Server.Req_GuildQuestRegist(id, 1, (result, _, _, _) => done(result)));
        HeroJournal.Current.Quests.RecordOf(id)!.ProgressCount = 3;
        Host.StartDate += TimeSpan.FromDays(Utility.DaysPerWeek);
        var quest = Ask<GuildQuestData>(done => Server.Req_GuildQuestList((quests, _, _, _, _) => done(quests[0])));
        Assert.Equal((GuildQuestState.Progress, 3), (quest.State, quest.ProgressCount));
    }

    [Fact]
    public void WhoeverIsAcceptedNoLongerAsksOtherGuilds()
    {
        const int Asking = 77;
        Ask<Error_Guild>(done => Server.ReqJoinToGuild(OpenGuild, (result, _) => done(result)));
        var guilds = OfflineAccount.AccountJournal.Guilds;
        guilds.ForEach(guild => guild.Applicants.Add(new() { HeroDisplayData = new() { HIDX = Asking } }));
        Ask<Error_Guild>(done => Server.ReqAcceptGuildApplication(Asking, done));
        Assert.Same(HeroJournal.Current.Guild, Assert.Single(guilds, guild => guild.Find(Asking) is not null));
    }

    [Fact]
    public void AGuildCountsItsExpulsionsForADay()
    {
        Ask<Error_Guild>(done => Server.ReqJoinToGuild(OpenGuild, (result, _) => done(result)));
        var member = Ask<List<GuildMemberData>>(Server.ReqGetMyGuildMemberList)[0].HeroDisplayData.HIDX;
        Ask<Error_Guild>(done => Server.ReqExpelGuildMember(member, (result, _, _) => done(result)));
        Assert.Equal(1, Counted());
        Host.StartDate += TimeSpan.FromDays(1);
        Assert.Equal(0, Counted());

        int Counted() => Ask<GuildData>(done => Server.ReqGetMyGuildInfo((_, guild, _) => done(guild))).ExpelCount;
    }

    [Fact]
    public void ABossOfTheTerritoryCanBeSummonedAgainOnTheNextDay()
    {
        Give(CurrencyType.Dia, 100);
        Ask<Error_Guild>(done => Server.ReqJoinToGuild(OpenGuild, (result, _) => done(result)));
        var boss = Bosses()[0].RaidBossID;
        Ask<Error_ForceSpawnGuildRaid>(done => Server.Req_ForceSpawnGuildRaidBoss(boss, done));
        Assert.Equal(0, Bosses()[0].ResetCount);
        Host.StartDate += TimeSpan.FromDays(1);
        Assert.Equal(1, Bosses()[0].ResetCount);

        List<Shared.GuildRaidBossInfo> Bosses() => Ask<List<Shared.GuildRaidBossInfo>>(Server.Req_GuildRaidBossInfo);
    }

    [Fact]
    public void GivingDayAfterDayEarnsMoreWarPoints()
    {
        Give(CurrencyType.Dia, 100);
        Me.CurrentHeroAllianceData = new() { ClassesZParamID = Design.GetAllData_WarPointByClass().Keys.First() };
        Ask<Error_Guild>(done => Server.ReqJoinToGuild(OpenGuild, (result, _) => done(result)));
        var first = Donate();
        Host.StartDate += TimeSpan.FromDays(1);
        Assert.True(Donate() > first);
        Host.StartDate += TimeSpan.FromDays(2);
        Assert.Equal(first, Donate());

        int Donate()
        {
            var before = HeroJournal.Current.Guild.Player!.WarPoint;
            Logic.Guild.ReqGetMyGuildDonateInfo(null);
            Logic.Guild.ReqDonateGuild((int)_ID_GuildDonationInfo.Guild_Donation_Dia_01, null);
            return HeroJournal.Current.Guild.Player!.WarPoint - before;
        }
    }

    [Fact]
    public void GreatGiftsAreAnnouncedAndLetAnotherMasterRaiseTheLevel()
    {
        Give(CurrencyType.Dia, 1000);
        Ask<Error_Guild>(done => Server.ReqJoinToGuild(OpenGuild, (result, _) => done(result)));
        Assert.Equal((11, 12), (LevelAfterGift(), LevelAfterGift()));
        Assert.Equal(GuildNewsType.DiaWarPointDonate, HeroJournal.Current.Guild.News[^1].GuildNewsType);

        int LevelAfterGift()
        {
            Ask<int>(done =>
                Server.ReqDonateGuild((int)_ID_GuildDonationInfo.Guild_Donation_Dia_03, (_, power) => done(power))
            );
            return HeroJournal.Current.Guild.Data.GuildLevel;
        }
    }

    [Fact]
    public void OfficersGoOnOpeningTheGuildsDungeon()
    {
        Ask<Error_Guild>(done => Server.ReqJoinToGuild(OpenGuild, (result, _) => done(result)));
        for (var hour = 0; hour < 24; hour++)
            Assert.Equal(1, Opened());

        // However far the guild has grown, it is one that the hero is up to.
        HeroJournal.Current.Guild.Data.GuildLevel = 13;
        Assert.Equal(1, Opened());
        MyHeroData.Level = 23;
        Assert.Equal(2, Opened());
        MyHeroData.Level = 40;
        Assert.Equal(3, Opened());

        int? Opened()
        {
            Host.StartDate += TimeSpan.FromHours(1);
            var dungeon = Ask<int>(done => Server.Req_GuildRaidDungeonInfo(false, (_, id, _, _, _, _) => done(id)));
            return Design.GetData_GuildDungeonInfo(dungeon)?.DungeonLv;
        }
    }

    [Fact]
    public void EveryGuildHasPeopleOfItsOwn()
    {
        var people = OfflineAccount
            .AccountJournal.Guilds.SelectMany(guild => guild.Members.Concat(guild.Applicants))
            .Select(member => member.HeroDisplayData)
            .ToList();
        Assert.Distinct(people.Select(hero => hero.HIDX));
        Assert.Distinct(people.Select(hero => hero.HeroName));
    }
}
