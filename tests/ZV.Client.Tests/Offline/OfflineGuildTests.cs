using Shared;
using ZV.Network;

namespace ZV.Tests;

public sealed class OfflineGuildTests : OfflineTest
{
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
}
