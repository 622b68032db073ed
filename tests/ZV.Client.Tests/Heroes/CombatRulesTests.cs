using static ZParam3.ZParamData_Ziv;
using static ZParam3.ZParamData_Ziv.SkillDamageType;

namespace ZV.Tests;

public sealed class CombatRulesTests : AccountTest
{
    [Theory]
    [InlineData(SDT_Const, 150, 450, 450)]
    [InlineData(SDT_DestValueAdd, 150, 190, 190)]
    [InlineData(SDT_DestValueRatio, 150, 60, 60)]
    [InlineData(SDT_MaxHPRatio, 0, 0, 1)]
    [InlineData(SDT_MaxHPRatio, 25, 500, 500)]
    [InlineData(SDT_HPConstAdd, 150, 0, 0)]
    [InlineData(SDT_AttackAdd, 250, 1125, 1250)]
    [InlineData(SDT_AttackRatio, 500, 3750, 5000)]
    public void EachKindOfValueHasItsRule(SkillDamageType type, int value, int damage, int healing)
    {
        UnitStat attacker = Stat((_ID_StatInfo.STAT_Attack, 1000)),
            defender = Stat((_ID_StatInfo.STAT_MaxHP, 2000));
        Assert.Equal(damage, Hit(attacker, defender, type, value).Damage, 1f);
        Assert.Equal(healing, DamageCalculator.heal(attacker, defender, type, value, 40, 0, 3, false, out _), 1f);
    }

    [Fact]
    public void BonusesDefenceAndElementsAddUp()
    {
        var attacker = Stat(
            (_ID_StatInfo.STAT_Attack, 2000),
            (_ID_StatInfo.STAT_SkillAttack, 5000),
            (_ID_StatInfo.STAT_BasicsAttack, 9000),
            (_ID_StatInfo.STAT_CriticalAttack, 20000),
            (_ID_StatInfo.STAT_Critical, 10000),
            (_ID_StatInfo.STAT_PenetrateAttack, 5000),
            (_ID_StatInfo.STAT_IgnoreAttack, 25),
            (_ID_StatInfo.STAT_DmgBoost, 2000),
            (_ID_StatInfo.STAT_FireAttack, 1250)
        );
        var defender = Stat(
            (_ID_StatInfo.STAT_Defence, 2000),
            (_ID_StatInfo.STAT_ShortRangeDefence, 5000),
            (_ID_StatInfo.STAT_CriticalDefence, 5000),
            (_ID_StatInfo.STAT_DmgResist, 5000),
            (_ID_StatInfo.STAT_WaterDefence, 2000)
        );

        // 5000 against 2000 gives 2437.5; with the 25 that ignore defence and a tenth more, 2708.75. Fire adds 1125 and
        // water takes 375.
        Assert.Equal((3458, true, false), Hit(attacker, defender));
    }

    [Fact]
    public void ABuffsTickIsNeverEvadedNorCriticalAndAHitTakesAtLeastOne()
    {
        UnitStat attacker = Stat((_ID_StatInfo.STAT_Critical, 10000)),
            defender = Stat((_ID_StatInfo.STAT_Dodge, 10000), (_ID_StatInfo.STAT_Defence, 5000));
        Assert.Equal((0, false, true), Hit(attacker, defender));
        Assert.Equal((1, true, false), Hit(attacker, defender, cannotMiss: true));
        Assert.Equal((1, false, false), Hit(attacker, defender, isBuff: true));
    }

    [Fact]
    public void BattlePowerCountsUniqueArmourByItsGradeAndMarksOnlyAChange()
    {
        TestDesign.UseOnly(
            """
            BattlePower: [{ Index: 0, StatType: STAT_Attack, Coefficient: 1.0, Deduct: 100 }]
            Item: [{ ID: Plate 7001, MiddleCategory: IC_Middle_Armor }]
            ImmortalDragonBloodArmOption: [{ ReferenceID: 1, Lv: 3, MainOption1: 55 }]
            """
        );
        var stat = new UnitStat();
        stat.overriding(_ID_StatInfo.STAT_Attack, 5000);
        List<Shared.ItemData> worn =
        [
            new()
            {
                ZParamID = 7001,
                SubGrade = (byte)EquipmentSubGrade.ESG_Celestial_Unique,
                UniqueOptionDataList = [new() { ZParamID = 55 }],
            },
        ];

        BattlePower.CalculateBattlePower(stat, null, worn);
        Assert.Equal((5200, true), (stat.getStat(_ID_StatInfo.STAT_BattlePower), stat.DirtyBattlePower));

        stat.DirtyBattlePower = false;
        BattlePower.CalculateBattlePower(stat, null, worn);
        Assert.False(stat.DirtyBattlePower);

        BattlePower.CalculateBattlePower(_ID_Hero.H_Warrior, 1, stat, [], worn);
        Assert.Equal(4900, stat.getStat(_ID_StatInfo.STAT_BattlePower));
    }

    [Fact]
    public void AComboStartsWithTheSecondHitCountsEachOnceAndTimesOut()
    {
        List<string> log = [];
        Combo.init(() => log.Add("start"), count => log.Add($"end {count}"), count => log.Add($"{count}"));
        foreach (var (attack, hit) in ((int, int)[])[(1, 0), (1, 0), (1, 1), (2, 1)])
        {
            Combo.setAttackID(attack);
            Combo.increase(hit);
            Combo.update(SharedConstants.COMBO_INIT_TIME / 4f);
        }

        Combo.update(SharedConstants.COMBO_INIT_TIME);
        Combo.update(SharedConstants.COMBO_INIT_TIME);

        Assert.Equal(["start", "1", "2", "end 2"], log);
    }

    [Fact]
    public void HealthPotionsCoolDownTogether()
    {
        TestDesign.UseOnly(
            """
            Skill: [{ ID: Sip 11, CoolTimeGroup: 5 }, { ID: Gulp 12, CoolTimeGroup: 5 }, { ID: Read 13, CoolTimeGroup: 6 }, { ID: Scan 14, CoolTimeGroup: 6 }]
            Item: [{ ID: Small 1, SubCategory: IC_Sub_HpPotion, SkillID: 11 }, { ID: Large 2, SkillID: 12 }, { ID: Scroll 3, SkillID: 13 }, { ID: Tome 4, SkillID: 14 }]
            """
        );
        var cooltimes = new CooltimeManager();
        cooltimes.RefreshCooltime(11, 1, 2);
        cooltimes.RefreshCooltime(13, 3, 5);
        cooltimes.RefreshCooltime(13, 3, 0);
        Assert.Equal([1, 2, 3], cooltimes.GetCoolTimeCountingIDList());

        cooltimes.update(2);

        Assert.Equal((false, 3), (cooltimes.HasCoolTime(2), cooltimes.GetCoolTime(3)));
    }

    private static UnitStat Stat(params (_ID_StatInfo Stat, int Value)[] values)
    {
        var stat = new UnitStat();
        Array.ForEach(values, entry => stat.overriding(entry.Stat, entry.Value));
        return stat;
    }

    /// <summary>A close skill attack of three stacks, with an input value of 40.</summary>
    private static (int Damage, bool Critical, bool Evaded) Hit(
        UnitStat attacker,
        UnitStat defender,
        SkillDamageType type = SDT_AttackRatio,
        int value = 100,
        bool isBuff = false,
        bool cannotMiss = false
    ) =>
        (
            DamageCalculator.damage(
                attacker,
                defender,
                type,
                value,
                40,
                0,
                0,
                1,
                0,
                0,
                0,
                0,
                1,
                0,
                3,
                isBuff,
                cannotMiss,
                new(),
                out var critical,
                out var evaded
            ),
            critical,
            evaded
        );
}
