/*
 * Checks how levels, experience and skill slots grow, from ordinary levels into the beyond levels
 * and the awakening. Some tests bring the hero to a level with Reach and then look at its state,
 * the account and the requests collected in Sent. The theories feed figures straight into the
 * calculations and compare ranges or progress. In these ranges -1 marks a bound or an experience
 * that does not apply.
 */
using Shared;
using ZV.Logic;

namespace ZV.Tests;

public sealed class HeroGrowthTests : ControllerTest
{
    [Fact]
    public void ALevelUpLearnsSkillsAndAsksOnceForTheirSlots()
    {
        Reach(20);
        Assert.Equal((20, 5, 20), (Hero.getLevel(), Hero.getExp(), (int)Me.CurrentHeroList[0].Level));
        Assert.True(Me.readFlag(DBFlagPerAccount.FLAG_Level20));
        Assert.True(ActiveSkill.IsSkillAler());
        Assert.False(ActiveSkill.AlertLock);

        var layout = Argument<List<int>>("ReqChangeSkillQuickSlot");
        // The first four slots must hold the first skills, in any order, hence the sorting on both
        // sides.
        Assert.Equal(Skills.GetFirstSkillIDList().Select(id => (int)id).Order(), layout[..4].Order());
        ActiveSkill.ResChangeSkillQuickSlot(layout);
        Assert.Equal(layout, MyHeroData.SkillQuickSlotZParamIDs);

        // Emptied so that the final check sees just the repeats: the same level, a lower one and
        // two direct calls. None may send a request again or lower the level from 20.
        Sent.Clear();
        Reach(20);
        Reach(19);
        ActiveSkill.UpdateSkillAndQuickSlotByLevelup(20);
        ActiveSkill.InitSkillQuickSlot(20);
        Assert.Empty(Sent);
        Assert.Equal(20, Hero.getLevel());
    }

    [Fact]
    public void BeyondLevelsCountOnceAndEndAtTheCap()
    {
        // Three beyond levels on top of 50 give 53, both for the hero and for the account's total.
        Reach(50, beyond: 3);
        Assert.Equal((53, 53), (Hero.getLevel(), Me.CurrentHeroTotalLevel));
        Assert.True(Heroes.heroLevelup(Me.CurrentUnitIdx, 59, false));
        Assert.False(Heroes.heroLevelup(Me.CurrentUnitIdx, 60, false));
    }

    /// <summary>
    /// Steps add up: level 50 ends at 500,000, and the next step of 600,000 ends at 1,100,000.
    /// Level 61 has a start but no end.
    /// </summary>
    [Theory]
    [InlineData(50, 0, 500_000)]
    [InlineData(51, 500_000, 1_100_000)]
    [InlineData(61, 11_000_000, -1)]
    public void BeyondExperienceIsARunningSum(int level, long start, long end)
    {
        Heroes.GetBeyondStartAndEndExp(level, out var from, out var to);
        Assert.Equal((start, end), (from, to));
    }

    /// <summary>
    /// Progress is counted from the start of the level. At level 51, 600,000 less the start of
    /// 500,000 leaves 100,000, out of a step of 600,000.
    /// </summary>
    [Theory]
    [InlineData(1, 25, 25, 100)]
    [InlineData(2, 150, 50, 160)]
    [InlineData(50, 20_000, 20_000, 500_000)]
    [InlineData(51, 600_000, 100_000, 600_000)]
    public void ProgressTurnsFromOneExperienceToTheNext(int level, int exp, int progress, int bound)
    {
        // The experience goes into the ordinary or the beyond argument, never both, and the other
        // receives -1.
        var isBeyond = level >= Heroes.TopOrdinaryLevel;
        var (actual, span) = LevelProgress.At(level, isBeyond ? -1 : exp, isBeyond ? exp : -1, -1);
        Assert.Equal((progress, bound), (actual, span));
    }

    [Fact]
    public void TheHighestLevelShowsTheAwakening()
    {
        Logic.Account.CalculateAwakenExp(2);
        var (start, end) = Logic.Account.RangeOfAwakening(2);
        Assert.Equal(0.5, LevelProgress.At(Logic.Account.GetHeroMaxLevel(), -1, -1, (start + end) / 2).Share, 3);
    }

    [Fact]
    public void CompanionsAreOrderedByLevelAndCompletedWithPlaceholders()
    {
        List<HeroSimpleData2> heroes =
        [
            new() { ZParamID = (int)_ID_Hero.H_Gunslinger, Level = 30 },
            new() { ZParamID = (int)_ID_Hero.H_Mage, Level = 50 },
            new() { ZParamID = (int)_ID_Hero.H_Warrior, Level = 5 },
        ];
        // The chosen warrior leads despite its level of 5, the others follow from 50 down to 30,
        // and the assassin missing from the list is appended.
        Assert.Equal(
            [_ID_Hero.H_Warrior, _ID_Hero.H_Mage, _ID_Hero.H_Gunslinger, _ID_Hero.H_Assassin],
            Heroes.SortAndComplete(_ID_Hero.H_Warrior, heroes).Select(hero => (_ID_Hero)hero.ZParamID)
        );
        Assert.Equal([10, 100, 100, 100], new[] { 1, 10, 11, 0 }.Select(Heroes._GetReviveCost));
    }

    /// <summary>
    /// The two beyond demands are summed, so level 4 runs from 100 to 100 + 250 = 350. Level 3 is
    /// the turning point: it has an ordinary start of 30 but no ordinary end, and a beyond end but
    /// no beyond start.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 10, 0, -1)]
    [InlineData(2, 10, 30, 0, -1)]
    [InlineData(3, 30, -1, -1, 100)]
    [InlineData(4, -1, -1, 100, 350)]
    public void ExpBoundsRunOnIntoTheBeyondLevels(int level, int start, int end, long beyondStart, long beyondEnd)
    {
        TestDesign.UseOnly(
            "ExpTable: [{ Level: 1, Exp: 10 }, { Level: 2, Exp: 30 }]\nBeyondLevel: [{ Level: 1, DemandBeyondExp: 100 }, { Level: 2, DemandBeyondExp: 250 }]"
        );
        Hero.setLevel(level, calc: false);
        Assert.Equal(
            (start, end, beyondStart, beyondEnd),
            (Hero.getStartExp(), Hero.getEndExp(), Hero.getStartBeyondExp(), Hero.getEndBeyondExp())
        );
    }
}
