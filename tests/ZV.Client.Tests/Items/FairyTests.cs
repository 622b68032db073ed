/*
 * Checks that a fairy's stats follow its current grade and level, without the stats of earlier
 * levels piling up.
 */
using Shared;
using ZV.Logic;

namespace ZV.Tests;

public sealed class FairyTests : ItemTest
{
    [Fact]
    public void AFairyGivesTheStatsOfItsCurrentLevelOnly()
    {
        var wishes = Own("Fairy_Piece_01", 10);
        Fairy.ReqActiveFairy(Id("Fairy_Ember"));
        Answer("ReqActiveFairy", Ember(1, 1), Left(wishes, 0), ListOf<CostData>());
        Assert.Equal((2, 0), (Stat(STAT_AttackAdd), Bag.GetHaveItemCount()));

        Fairy.ResGetFairyList([Ember(2, 3)]);
        // The new hero starts without the fairy's stats, so 12 is what the current level gives by
        // itself.
        RebuildHero();
        Fairy.ApplyStatAfterMapLoading();
        Assert.Equal(12, Stat(STAT_AttackAdd));

        FairyData Ember(byte grade, short level) =>
            new()
            {
                FairyIdx = 1,
                ZParamID = Id("Fairy_Ember"),
                grade = grade,
                EnchantLevel = level,
            };
    }
}
