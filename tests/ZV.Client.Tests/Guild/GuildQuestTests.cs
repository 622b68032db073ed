/*
 * Checks the message shown when a new guild member may not take a quest yet; the success callback
 * must not run.
 */
using Shared;
using ZV.Logic;

namespace ZV.Tests;

public sealed class GuildQuestTests : SocialTest
{
    [Fact]
    public void AQuestRefusalSaysHowLongToWait()
    {
        Guild.Req_GuildQuestRegist(1, 1, _ => Assert.Fail());
        Answer(
            "Req_GuildQuestRegist",
            GuildQuestMessage.GUILD_QUEST_FAILED_CAN_NOT_NEWBIE_GUILD_MEMBER,
            93780,
            ListOf<GuildQuestData>(),
            1
        );
        Confirm(T_DESC_GUILD_QUEST_OBTAIN_IMPOSSIBLE_02, 1, 2, 3);
    }
}
