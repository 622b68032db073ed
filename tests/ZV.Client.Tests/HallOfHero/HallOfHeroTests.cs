/*
 * Checks awakening experience and the Hall of Hero. Two tests turn levels into experience bounds
 * and experience back into levels, using a table that repeats every hundred levels. The other two
 * lend a stat bonus to the hero and pour stored bonus experience into another one.
 */
using Shared;
using ZV.Logic;
using ZV.UI;

namespace ZV.Tests;

public sealed class HallOfHeroTests : ControllerTest
{
    /// <summary>
    /// Level 101 spans 200,000 like level 1, but starts after a full round of 267,500,000.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 200_000)]
    [InlineData(3, 450_000, 750_000)]
    [InlineData(101, 267_500_000, 267_700_000)]
    public void AwakeningExperienceCyclesThroughItsTable(int level, long start, long end)
    {
        Logic.Account.CalculateAwakenExp(level);
        // Level 0 is out of range and must leave the bounds of the previous call as they were.
        Logic.Account.CalculateAwakenExp(0);
        Assert.Equal((start, end), (Logic.Account.GetAwakenStartExp(), Logic.Account.GetAwakenEndExp()));
    }

    [Fact]
    public void AwakeningLevelsAreCountedInRoundsOfAHundred()
    {
        long round = Logic.Account.GetAwakenRoundExp(),
            first = Design.GetAllData_AwakenExp().Values.First().Exp;
        // One point below the first threshold is still level 1, and reaching it gives level 2. One
        // round gives level 101, and two rounds plus the first threshold give 202.
        Assert.Equal(
            [1, 1, 2, 101, 202],
            new[] { 0, first - 1, first, round, 2 * round + first }.Select(Logic.Account.AwakenLevelOf)
        );
    }

    [Fact]
    public void TheHallTakesBackExactlyTheBonusThatItLent()
    {
        var attack = Stat(STAT_AttackAdd);
        HeroSimpleData2 leader = new()
        {
            HIDX = 5,
            ZParamID = (int)_ID_Hero.H_Mage,
            Level = 30,
        };
        Me.CurrentHeroList.Add(leader);
        HallOfHero.ApplyHallOfHeroBonusStat(MyHeroRef!, 0, 20, born: true);
        Assert.Equal(attack + 60, Stat(STAT_AttackAdd));

        // The leader's level changes between lending and taking back. A bonus worked out anew from
        // level 31 could differ from the 60 that were added, so the amount taken back must be the
        // amount lent.
        leader.Level = 31;
        HallOfHero.ApplyHallOfHeroBonusStat(MyHeroRef!, 20, 22, born: false);
        Assert.Equal(attack, Stat(STAT_AttackAdd));
    }

    /// <summary>
    /// Of the stock of 20, one press pours 16, so the portion is not a share of the stock. The
    /// second press comes before the answer and must not send again.
    /// </summary>
    [Fact]
    public void BonusExperienceIsPouredATenthAtATime()
    {
        HeroSimpleData2 mage = new()
        {
            HIDX = 5,
            ZParamID = (int)_ID_Hero.H_Mage,
            Level = 2,
        };
        Me.CurrentHeroList.Add(mage);
        Me.AwakenData.BonusExp = 20;
        WigHallOfHeroSlots.SelectedHeroID = _ID_Hero.H_Mage;
        HallOfHero.ReqUseAwakenBonusExp();
        HallOfHero.ReqUseAwakenBonusExp();
        Assert.Equal(16, Assert.Single(Sent).Arguments[1]);

        // The answer leaves 4 in the stock, and the 16 points lift the hero from level 2 to 3. The
        // next press asks for 4, as a portion cannot exceed what is left.
        Answer("ReqUseAwakenBonusExp", Error_HollOfHeros.SUCCESS, 4, true);
        Assert.Equal((3, 16), ((int)mage.Level, mage.Exp));
        HallOfHero.ReqUseAwakenBonusExp();
        Assert.Equal(4, Argument<int>("ReqUseAwakenBonusExp", 1));
    }
}
