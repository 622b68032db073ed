/*
 * Checks how the player's rank container changes when ranking replies arrive and when the guild
 * changes.
 */
using Shared;
using ZV.Logic;

namespace ZV.Tests;

public sealed class RankingsTests : SocialTest
{
    [Fact]
    public void RankingsAreStoredInOrderAndAMissingListKeepsTheOldOne()
    {
        var answers = 0;
        foreach (
            var list in (List<ViewRankData>?[])
                [
                    [new() { Rank = 2 }, new() { Rank = 1 }],
                    null,
                ]
        )
        {
            Ranking.Req_GetViewRankInfo(33, 1, 100, () => answers++);
            // The first reply arrives as 2, 1 and is stored as 1, 2; the null one must leave that
            // list alone yet still run the callback.
            Answer("Req_GetViewRankDatas", list, 2, 50L);
        }
        Assert.Equal([1, 2], Me.RankContainer.GetRequstedRankDatas(33)!.Select(line => line.Rank));
        Assert.Equal(2, answers);
    }

    [Fact]
    public void ANewGuildDoesNotInheritThePlaceOfTheLast()
    {
        Me.RankContainer.SetGuilWarPointRankData([new()], new() { First = 14, Second = 26100 });
        // Guild data with GIDX 7 must empty both the guild war ranking and the own entry set just
        // above.
        Guild.Send_UpdateGuildData(new() { GIDX = 7 });
        Assert.Empty(Me.RankContainer.GetGuildWarPointRanking());
        Assert.Null(Me.RankContainer.GetMyGuildWarPointData());
    }
}
