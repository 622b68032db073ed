/*
 * Checks that a war application cannot be withdrawn right after it was made. The wait is kept by
 * the PacketChecker, whose clock is moved by its own update.
 */
using Shared;
using ZV.Logic;

namespace ZV.Tests;

public sealed class GuildWarTests : SocialTest
{
    [Fact]
    public void AWarApplicationCannotBeWithdrawnAtOnce()
    {
        GuildWar.Req_Apply_Guild_Contents(Guild_Contents.Occupy, true);
        Answer("Req_Apply_Guild_Contents", Error_GuildWar.SUCCESS);
        // Dropped without a request, although the application itself has been answered. After 61
        // seconds the same call goes through and makes the second request.
        GuildWar.Req_Apply_Guild_Contents(Guild_Contents.Occupy, false);
        Assert.Single(Sent);
        Network.PacketChecker.Instance.update(61);
        GuildWar.Req_Apply_Guild_Contents(Guild_Contents.Occupy, false);
        Assert.Equal(2, Sent.Count);
    }
}
