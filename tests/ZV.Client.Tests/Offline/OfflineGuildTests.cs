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
