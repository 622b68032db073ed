/*
 * Runs UnitStat against a small set of design tables and checks how levels, ratios, limits,
 * corrections and tower floors turn into final values. The constructor loads the tables, then the
 * static correction data, then sets up a level 1 mage, in that order because each step builds on
 * the one before. Every test starts from that mage: attack 1000, health 1000, strength 10.
 */
namespace ZV.Tests;

public sealed class UnitStatTests : ClientTest
{
    private readonly UnitStat _stat = new();

    public UnitStatTests()
    {
        TestDesign.UseOnly(
            """
            ExpTable: [{ Level: 1 }, { Level: 2 }, { Level: 3 }]
            StatInfo: [{ ID: STAT_Critical, MinValue: 10, LimitValue: 500 }]
            BaseStat: [{ ID: BS_Mage, CorrentionGroup: 1, AttackBase: 1000, MaxHPBase: 1000, StrengthBase: 10, StrengthPerLevel: 5 }]
            StatCorrection: [{ Group: 1, SourceStatID: STAT_Strength, TargetStatID: STAT_DefenceBase, CorrectionValue: 1.5 }]
            BeyondBonusStat: [{ Level: 2, Class: H_Mage, BonusStat01: STAT_AttackAdd, BonusStat01Value: 7, BonusStat02: STAT_None }]
            InfinityBalance:
              - { StartStage: 10, EndStage: 0, HpBase: 5000, BossHpBase: 9000, BossHpAdd: 10 }
              - { StartStage: 2, EndStage: 20, HpBase: 100, HpAdd: 10 }
            """
        );
        UnitStat.initCorrectionData();
        _stat.setup(1, _ID_BaseStat.BS_Mage, with_calc: true);
    }

    [Theory]
    [InlineData(1, 10, 15, 1000)]
    [InlineData(2, 15, 22, 1000)]
    [InlineData(5, 20, 30, 1007)]
    public void AttributesGrowToTheLastLevelAndFeedOtherStats(int level, long strength, long defence, long attack)
    {
        // Level 2 gives strength 10 + 5 = 15 and defence 15 × 1.5 = 22.5, cut to 22. Level 5 stops
        // growing at level 3, the last in ExpTable, for strength 20; the 2 levels beyond it match
        // the BeyondBonusStat row and add 7 attack.
        _stat.setup(level, _ID_BaseStat.BS_Mage, with_calc: true);
        Assert.Equal(
            [strength, defence, attack, 1000],
            new[] { STAT_Strength, STAT_Defence, STAT_Attack, STAT_HP }.Select(_stat.getStat)
        );
    }

    [Fact]
    public void ARatioScalesBaseAndAdditionTogether()
    {
        _stat.setStat(STAT_AttackAdd, 200);
        _stat.setStatAndCalculate(STAT_AttackRatio, 1500);
        // (1000 + 200) × 1.15 = 1380, so a ratio of 1500 means 15 percent. Scaling the base alone
        // would give 1350.
        Assert.Equal(1380, _stat.getStat(STAT_Attack));
    }

    [Theory]
    [InlineData(1200, 1100)]
    [InlineData(950, 900)]
    [InlineData(800, 800)]
    public void HealthFollowsItsMaximum(long maximum, long expected)
    {
        // Health starts 100 below its maximum. Raising the maximum by 200 raises health by 200;
        // lowering it to 950 leaves 900 alone; lowering it to 800 cuts health to 800.
        _stat.setStat(STAT_HP, 900);
        _stat.setStatAndCalculate(STAT_MaxHPBase, maximum);
        Assert.Equal(expected, _stat.getStat(STAT_HP));
    }

    [Fact]
    public void AnOverrideBeatsACorrectionWhichBeatsTheLimitedValue()
    {
        Assert.Equal(10, _stat.getStat(STAT_Critical));
        _stat.setStat(STAT_Critical, 9999);
        Assert.Equal(500, _stat.getStat(STAT_Critical));
        // The correction of 700 is returned as it is, past the limit of 500.
        _stat.Correction(STAT_Critical, 700);

        var copy = _stat.clone();
        copy.overriding(STAT_Critical, 1);
        copy.ClearCorrection();
        // The copy's override of 1 reads as the minimum, 10. The original keeps 700, so changes to
        // the clone do not reach it.
        Assert.Equal((700, 10), (_stat.getStat(STAT_Critical), copy.getStat(STAT_Critical)));
    }

    [Fact]
    public void ThePreviousBattlePowerIsWhatItRoseFrom()
    {
        // Rises report the value before them. The fall to 5100 reports 5200, while the further
        // fall to 4000 reports 4000 itself.
        foreach (var (power, previous) in new[] { (5000, 0), (5200, 5000), (5100, 5200), (4000, 4000) })
        {
            _stat.setStat(STAT_BattlePower, power);
            Assert.Equal(previous, _stat.GetPrvBattlePower());
        }
    }

    [Theory]
    [InlineData(MonsterType.MONSTER_NORMAL, 15, 250, 0)]
    [InlineData(MonsterType.MONSTER_NORMAL, 21, 5000, 0)]
    [InlineData(MonsterType.MONSTER_BOSS, 30, 9300, 0)]
    [InlineData(MonsterType.MONSTER_ELITE, 30, 1000, 0)]
    [InlineData(MonsterType.MONSTER_NORMAL, 1, 1000, 1)]
    public void ATowerFloorScalesAMonster(MonsterType type, int floor, long health, int errors)
    {
        // Floor 15 uses the row for 2 to 20: 100 + 10 × 15 = 250. An EndStage of 0 leaves a row
        // open upwards, so floor 21 gives 5000 and a boss on floor 30 gives 9000 + 10 × 30 = 9300.
        // An elite keeps its 1000 without an error; floor 1 has no row and records one.
        _stat.CalculateInfinityStat(type, floor);
        Assert.Equal((health, errors), (_stat.getStat(STAT_HP), TakeErrors().Count));
    }
}
