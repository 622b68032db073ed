/*
 * Feeds two ranking replies by hand to check sorting and the handling of a null list.
 */
using Shared;
using ZV.Logic;

namespace ZV.Tests;

public sealed class RankingTests : SocialTest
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
            // The reply handler is the last argument of the last sent call, so the next line can
            // invoke it directly.
            Ranking.Req_GetViewRankInfo(33, 1, 100, () => answers++);
            ((Action<List<ViewRankData>?, int, long>)Sent[^1].Arguments[^1]!)(list, 2, 50);
        }
        Assert.Equal([1, 2], Me.RankContainer.GetRequstedRankDatas(33)!.Select(line => line.Rank));
        Assert.Equal(2, answers);
    }
}
