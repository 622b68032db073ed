using Shared;
using ZV.Logic;

namespace ZV.Tests;

public sealed class DeathmatchTests : SocialTest
{
    [Theory]
    [InlineData(3, 1, 0, 100, 182)]
    [InlineData(0, 5, 0, 50, 55)]
    [InlineData(2, 1, 0, 10, 21)]
    [InlineData(0, 0, 0, 10, 10)]
    public void RankPointsGrowWithTheWinRate(int win, int lose, int draw, int winPoint, int expected) =>
        Assert.Equal(expected, Deathmatch.CalcRankPoint(win, lose, draw, winPoint));

    [Theory]
    [InlineData(24, 0)]
    [InlineData(25, 1)]
    [InlineData(300, 0)]
    public void TheNextRankingPageIsAskedForOnceAndOnlyIfThereCanBeOne(int rowsHeld, int requests)
    {
        Me.RankContainer.AddDeathmatchRankInfo([
            .. Enumerable.Range(1, rowsHeld).Select(rank => new DeathMatchRankData { Rank = rank }),
        ]);
        Deathmatch.LastRankItemUpdateCallback();
        Deathmatch.LastRankItemUpdateCallback();
        Assert.Equal(requests, Sent.Count);
        Assert.All(Sent, request => Assert.Equal(rowsHeld + 1, request.Arguments[0]));
    }
}
