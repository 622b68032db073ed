/*
 * Checks what raises a hero's stats and levels: experience, skills, passives, cards, the hall of
 * heroes and spell patterns. The stat tests note the attack value first, apply a bonus, and
 * compare with that base plus the expected sum; most then remove the bonus and expect the base
 * again, which catches anything counted twice or left behind. Server replies are played in through
 * Answer, and Sent shows whether a request really went out.
 */
using Shared;
using ZV.Logic;

namespace ZV.Tests;

public sealed class HeroGrowthTests() : ControllerTest()
{
    /// <summary>
    /// Plays in the server's level message for the current hero. The experience of 5 is what the
    /// level-up test reads back.
    /// </summary>
    private void Reach(int level, int beyond = 0) =>
        Heroes.ReceiveExpAndLevel(
            new()
            {
                ObjectIdx = Me.CurrentUnitIdx,
                HeroLevel = level,
                BeyondLevel = beyond,
                HeroExp = 5,
            },
            false
        );

    /// <summary>
    /// The layout's first four slots are compared in sorted order, because the set of skills
    /// matters here and not their places.
    /// </summary>
    [Fact]
    public void ALevelUpLearnsSkillsAndAsksOnceForTheirSlots()
    {
        Reach(20);
        Assert.Equal((20, 5, 20), (Hero.getLevel(), Hero.getExp(), (int)Me.CurrentHeroList[0].Level));
        Assert.True(Me.readFlag(DBFlagPerAccount.FLAG_Level20));
        Assert.True(ActiveSkill.IsSkillAler());
        Assert.False(ActiveSkill.AlertLock);

        var layout = Argument<List<int>>("ReqChangeSkillQuickSlot");
        Assert.Equal(Skills.GetFirstSkillIDList().Select(id => (int)id).Order(), layout[..4].Order());
        ActiveSkill.ResChangeSkillQuickSlot(layout);
        Assert.Equal(layout, MyHeroData.SkillQuickSlotZParamIDs);

        // Once the layout is confirmed, neither the same level, a lower one nor a repeated slot
        // setup may send a request, and a late message with level 19 must not pull the hero back.
        Sent.Clear();
        Reach(20);
        Reach(19);
        ActiveSkill.UpdateSkillAndQuickSlotByLevelup(20);
        ActiveSkill.InitSkillQuickSlot(20);
        Assert.Empty(Sent);
        Assert.Equal(20, Hero.getLevel());
    }

    /// <summary>
    /// Beyond levels are added to the hero level, 50 + 3 = 53, and not added again in the account's
    /// total. Level 59 is accepted and 60 is not.
    /// </summary>
    [Fact]
    public void BeyondLevelsCountOnceAndEndAtTheCap()
    {
        Reach(50, beyond: 3);
        Assert.Equal((53, 53), (Hero.getLevel(), Me.CurrentHeroTotalLevel));
        Assert.True(Heroes.heroLevelup(Me.CurrentUnitIdx, 59, false));
        Assert.False(Heroes.heroLevelup(Me.CurrentUnitIdx, 60, false));
    }

    /// <summary>
    /// A level starts where the one before ends: 50 ends at 500,000, and 51 adds 600,000 to reach
    /// 1,100,000. An end of -1 marks that there is no further level.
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
    /// Level 1 spans 200,000 and level 3 spans 300,000. Level 6 spans 200,000 again, as the table
    /// starts over while the sum runs on. The call with level 0 must leave the earlier result
    /// untouched.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 200_000)]
    [InlineData(3, 450_000, 750_000)]
    [InlineData(6, 1_500_000, 1_700_000)]
    public void AwakeningExperienceCyclesThroughItsTable(int level, long start, long end)
    {
        Logic.Account.CalculateAwakenExp(level);
        Logic.Account.CalculateAwakenExp(0);
        Assert.Equal((start, end), (Logic.Account.GetAwakenStartExp(), Logic.Account.GetAwakenEndExp()));
    }

    /// <summary>
    /// Hero 1918 leads despite level 5, the others follow by falling level, and 1919, missing from
    /// the input, is added at the end as a placeholder.
    /// </summary>
    [Fact]
    public void CompanionsAreOrderedByLevelAndCompletedWithPlaceholders()
    {
        List<HeroSimpleData2> heroes =
        [
            new() { ZParamID = 132237, Level = 30 },
            new() { ZParamID = 1920, Level = 50 },
            new() { ZParamID = 1918, Level = 5 },
        ];
        Assert.Equal(
            [1918, 1920, 132237, 1919],
            Heroes.SortAndComplete(_ID_Hero.H_Warrior, heroes).Select(hero => hero.ZParamID)
        );
        // The revival cost rises to 100 at level 10 and stays there; level 0 is charged 100 as
        // well.
        Assert.Equal([10, 100, 100, 100], new[] { 1, 10, 11, 0 }.Select(Heroes._GetReviveCost));
    }

    /// <summary>
    /// The revival request waits for the list of restorable experience, even an empty one, and
    /// carries the flag of the first call with it.
    /// </summary>
    [Fact]
    public void ARevivalIsAskedForAfterTheRestorableExperience()
    {
        Heroes.RequestRevivalHero(true);
        Answer(
            "Req_RestoreBeyondExpList",
            ErrorResult.SUCCESS,
            ListOf<RestoreBeyondExpData>(),
            ListOf<AdvertiseData>()
        );
        Assert.True(Argument<bool>("ReqRevivalHero"));
    }

    /// <summary>
    /// The slot layout has to be confirmed before the class change, because the replacement is
    /// looked for in the hero's current slots.
    /// </summary>
    [Fact]
    public void ASecondClassSkillLevelsUnderTheIdOfItsSource()
    {
        var source = Id("SKILL_RuptureBash");
        var replacement = (_ID_Skill)Id("SKILL_SavageFeast");
        ZParam.CreateSecondClassSkillToSrcSkill();
        Reach(10);
        ActiveSkill.ResChangeSkillQuickSlot(Argument<List<int>>("ReqChangeSkillQuickSlot"));
        MyHeroData.SecondClassID = Id("SC_Berserker");
        ChangeClass.ChangeSecondClassSkill();
        Assert.Contains(replacement, Skills.getFirstSkillQuickslotIDList());

        ActiveSkill.SkillInfoID = replacement;
        ActiveSkill.ReqSkillLevelUp();
        Assert.Equal(source, Argument<int>("ReqSkillLevelUp"));
        ActiveSkill.SkillInfoID = 0;
        ActiveSkill.ResSkillLevelUp([], []);
        Assert.Equal(2, Skills.getProperty(replacement)!.getLevel());
        Assert.Equal(2, MyHeroData.SkillDataList.Single(skill => skill.ZParamID == source).Level);

        // A slot with a skill of the class before, which the new one does not replace, gets the first class's back.
        List<_ID_Skill> slots =
        [
            .. Skills.getFirstSkillQuickslotIDList(),
            .. Skills.getSecondarySkillQuickslotIDList(),
        ];
        ActiveSkill.ResChangeSkillQuickSlot(slots.ConvertAll(id => (int)id));
        MyHeroData.SecondClassID = Id("SC_Guardian");
        ChangeClass.ChangeSecondClassSkill();
        Assert.Contains((_ID_Skill)Id("SKILL_SubdueBrave"), Skills.getSecondarySkillQuickslotIDList());
    }

    /// <summary>
    /// Of the cells touched, 1, 2, 3, 4 and 9 remain; 5, touched twice, and 6 are not part of the
    /// board.
    /// </summary>
    [Fact]
    public void ThePassiveBoardIsComposedConfirmedLevelledAndReset()
    {
        var attack = Stat(STAT_AttackAdd);
        foreach (var cell in (int[])[5, 1, 2, 5, 3, 4, 9, 6])
            PassiveSkill.OnTouchPassiveItemCallback(PassiveType.Stat, Id($"W_PASSIVE_{cell}"));
        var chosen = MyHeroData.PassiveDataList.ConvertAll(passive => passive.ID);
        Assert.Equal(new[] { 1, 2, 3, 4, 9 }.Select(cell => Id($"W_PASSIVE_{cell}")), chosen);

        PassiveSkill.Confirm(chosen);
        Answer("ReqSetPassiveSkills", 2, ListOf(new PassiveData { ID = chosen[0], AddLevel = 2 }));
        Assert.Equal(attack + 4, Stat(STAT_AttackAdd));
        Assert.Equal(Id("SKILL_Rally"), (int)Skills.getPartyskillproperty()!.ID);

        // Another hero's notice must not touch the player's bonus levels.
        PassiveSkill.Send_UpdatePassiveSkills(Me.CurrentUnitIdx + 1, []);
        // The confirmed board gave 4 attack. After this level-up the cell counts its own 2 levels
        // plus the 2 bonus levels, so 4 * (2 + 2) = 16.
        PassiveSkill.ReqPassiveSkillLevelUp(chosen[0], null);
        Answer("ReqPassiveSkillLevelUp", 1);
        Assert.Equal(attack + 4 * (2 + 2), Stat(STAT_AttackAdd));
        Assert.Equal(10 - 6 - 1, PassiveSkill.CalcPurchaseablePoint());

        PassiveSkill.Reset(null);
        Answer("ReqResetPassiveSkills", 0, 5);
        Assert.Equal(attack, Stat(STAT_AttackAdd));
        Assert.Null(Skills.getPartyskillproperty());
    }

    /// <summary>
    /// The grade counts include the grades above them, so three cards can give 1, 2 and 2. Of the
    /// cards' own values just the 18 of the used one counts; the 8 and 4 come on top from the sets,
    /// and switching the stats off removes the whole 30.
    /// </summary>
    [Fact]
    public void CardGradesAreCumulativeAndUnlockSets()
    {
        var attack = Stat(STAT_AttackAdd);
        Logic.PassiveCard.UpdateUI([Card(1, 3, 18, 24, used: true), Card(2, 3, 16, 20), Card(3, 2, 12, 16)], 0);
        Logic.PassiveCard.CalculateGrade(out var superior, out var higher, out var middle);
        Assert.Equal((1, 2, 2), (superior, higher, middle));
        Assert.Equal(attack + 18 + 8 + 4, Stat(STAT_AttackAdd));

        Logic.PassiveCard.ApplyPassiveCardStat(false);
        Assert.Equal(attack, Stat(STAT_AttackAdd));

        static Shared.PassiveCard Card(int order, int level, int first, int second, bool used = false) =>
            new()
            {
                CardOrder = order,
                Direction = 1,
                Lv = level,
                Stat1 = (int)STAT_AttackAdd,
                Value1 = first,
                Stat2 = (int)STAT_CriticalAdd,
                Value2 = second,
                IsUsed = used,
            };
    }

    /// <summary>
    /// The leader's level and the hall values change between lending and taking back. The attack
    /// still returns to its base, so the amount removed is the 60 lent and not one worked out from
    /// the new values.
    /// </summary>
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

        leader.Level = 31;
        HallOfHero.ApplyHallOfHeroBonusStat(MyHeroRef!, 20, 22, born: false);
        Assert.Equal(attack, Stat(STAT_AttackAdd));
    }

    /// <summary>
    /// The first call asks for 16 of the 20 bonus points, and the second sends nothing while that
    /// request is open. With 4 left after the reply, the next request is cut to 4.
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
        UI.WigHallOfHeroSlots.SelectedHeroID = _ID_Hero.H_Mage;
        HallOfHero.ReqUseAwakenBonusExp();
        HallOfHero.ReqUseAwakenBonusExp();
        Assert.Equal(16, Assert.Single(Sent).Arguments[1]);

        Answer("ReqUseAwakenBonusExp", Error_HollOfHeros.SUCCESS, 4, true);
        Assert.Equal((3, 16), ((int)mage.Level, mage.Exp));
        HallOfHero.ReqUseAwakenBonusExp();
        Assert.Equal(4, Argument<int>("ReqUseAwakenBonusExp", 1));
    }

    /// <summary>
    /// The known stone gives 6 and the grade sum 10; the stone with id 1 adds nothing. The lock
    /// reply carries just a result code, so the flag is set on the stone object already held, and
    /// the stats can still be taken off in full.
    /// </summary>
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
        Assert.Equal(attack + 6 + 10, Stat(STAT_AttackAdd));

        SpellPattern.ReqLockSpellPatternData(1, 1, true, null);
        Answer("ReqLockSpellPattern", Error_SpellPattern.SUCCESS);
        Assert.True(stone.IsLock);
        SpellPattern.DecreaseStat();
        Assert.Equal(attack, Stat(STAT_AttackAdd));
    }
}
