/*
 * Checks that spell patterns add their bonuses to the hero's stats and take them off again, and
 * that an experience total is split into a level and a remainder.
 */
using Shared;
using ZV.Logic;

namespace ZV.Tests;

public sealed class SpellPatternsTests : ControllerTest
{
    [Fact]
    public void SpellPatternsAddTheirStonesAndGradeSum()
    {
        var attack = Stat(STAT_AttackAdd);
        SpellPatternStone stone = new() { Index = 1, ZParamID = Id("SpellPattern_001_003") };
        SpellPattern.SetSpellPatternDatas([
            new()
            {
                PageNum = 1,
                HighestGradeSum = 10,
                Stones = [stone, new() { ZParamID = 1 }],
            },
        ]);
        SpellPattern.IncreaseStat();
        // The stone adds 6 and the grade sum of 10 adds another 10; the stone with ZParamID 1 adds
        // no attack.
        Assert.Equal(attack + 6 + 10, Stat(STAT_AttackAdd));

        SpellPattern.ReqLockSpellPatternData(1, 1, true, null);
        Answer("ReqLockSpellPattern", Error_SpellPattern.SUCCESS);
        Assert.True(stone.IsLock);
        SpellPattern.DecreaseStat();
        Assert.Equal(attack, Stat(STAT_AttackAdd));
    }

    /// <summary>
    /// On page 1, 19 is still level 1 and 20 is exactly level 2 with 0 left. On page 3, level 10
    /// uses 900 of 5000, and the surplus of 4100 is kept at the maximum.
    /// </summary>
    [Theory]
    [InlineData(1, 19, 1, 19, false)]
    [InlineData(1, 20, 2, 0, false)]
    [InlineData(2, 65, 3, 5, false)]
    [InlineData(3, 5000, 10, 4100, true)]
    public void APatternsExperienceMakesItsLevel(int page, int total, int level, int within, bool isMax)
    {
        var progress = PatternProgress.Of(page, total)!;
        Assert.Equal((level, within, isMax), (progress.Row.Level, progress.Exp, progress.IsMax));
    }
}
