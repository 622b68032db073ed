/*
 * Checks what a fairy gives and costs: hero stats, prices of the next level, skill rates and
 * cooldowns. The first test goes through the request and its answer with the regular design data.
 * The others call OwnFairy, which swaps in a small set of tables, initialises the container again
 * and returns the equipped fairy. Expected numbers in those tests come from the tables written
 * there.
 */
using Shared;
using ZV.Logic;

namespace ZV.Tests;

public sealed class FairyTests : ItemTest
{
    private const _ID_StatInfo Might = (_ID_StatInfo)1;

    [Fact]
    public void AFairyGivesTheStatsOfItsCurrentLevelOnly()
    {
        var wishes = Own("Fairy_Piece_01", 10);
        Fairy.ReqActiveFairy(Id("Fairy_Ember"));
        Answer("ReqActiveFairy", Ember(1, 1), Left(wishes, 0), ListOf<CostData>());
        Assert.Equal((2, 0), (Stat(STAT_AttackAdd), Bag.GetHaveItemCount()));

        // The new list raises the same fairy from grade 1, level 1 to grade 2, level 3. The total
        // must then be 12 and not 14, so the earlier 2 may not remain beneath it.
        Fairy.ResGetFairyList([Ember(2, 3)]);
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

    /// <summary>
    /// Prices stand on the row of the level to be reached. From grade 1, level 1, the row for level
    /// 2 asks 20, so 19 is too little. Level 2 is the last of its grade, so the next step is an
    /// evolution at the 30 of grade 2, level 1. At grade 2, level 2 nothing is left to buy,
    /// whatever the gold, and the final model is used.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 19, false, false, "Small")]
    [InlineData(1, 1, 20, true, false, "Small")]
    [InlineData(1, 2, 29, false, false, "Small")]
    [InlineData(1, 2, 30, false, true, "Small")]
    [InlineData(2, 2, 999, false, false, "Grand")]
    public void AFairyPaysThePriceOfTheLevelItReaches(
        byte grade,
        short level,
        int gold,
        bool enchantable,
        bool evolves,
        string model
    )
    {
        var fairy = OwnFairy(grade, level, energy: 0);
        Give(CurrencyType.Gold, gold);
        Assert.Equal(
            (enchantable, evolves, model),
            (fairy.IsEnchantable(1, false), fairy.IsEvolutionable, fairy.ModelPrefabName)
        );
        // The formula repeats the table's bonus column: 1 and 2 for the levels of grade 1, 3 and 4
        // for those of grade 2.
        Assert.Equal([(Might, grade * 2 + level - 2)], Stats(fairy.CalcFairyStat()));
    }

    /// <summary>
    /// Energy 50 lies in the first range and adds nothing, 51 lies in the second and adds 5, and
    /// 500, beyond both ranges, keeps the bonus of the last.
    /// </summary>
    [Theory]
    [InlineData(50, 1000)]
    [InlineData(51, 1005)]
    [InlineData(500, 1005)]
    public void EnergyRaisesTheSkillRateAndALaterSkillTellsItsGrade(int energy, int rate)
    {
        var fairy = OwnFairy(1, 1, energy);
        Assert.Equal((30, rate), (fairy.SkillInfo_00.SkillID, fairy.SkillInfo_00.SkillUseRate));
        // Grade 1 has no second skill, so the info shows skill 32 together with grade 2, where it
        // first appears.
        Assert.Equal((32, 2), (fairy.SkillInfo_01.SkillID, fairy.SkillInfo_01.Grade));
    }

    [Fact]
    public void AFairySkillCoolsDownWhateverRefreshesItsNumbers()
    {
        var (fairies, fairy) = (Me.FairyContainer, OwnFairy(1, 1, 0));
        // The cooldown is started through the local skill info but read through the other one, so
        // both must lead to the same timer. The second skill, which was not used, stays ready.
        fairies.SetSkillCooltime(fairy.SkillInfo_00_ForLocal, 2f);
        fairies.update(1.5f);
        Assert.Equal(
            (false, true),
            (fairies.IsEnd_CoolTime(fairy.SkillInfo_00), fairies.IsEnd_CoolTime(fairy.SkillInfo_01))
        );
        fairies.update(0.5f);
        Assert.True(fairies.IsEnd_CoolTime(fairy.SkillInfo_00));
    }

    private static FairyInfo OwnFairy(byte grade, short level, int energy)
    {
        // Grades and levels are listed out of order, so lookups must go by value and not by row
        // position. GradeInfo holds the grade itself, not the Index of a FairyGradeInfo row: here
        // those two are swapped.
        TestDesign.UseOnly(
            """
            Fairy: [{ ID: 1, PrefabName: Small, FinalPrefabName: Grand }]
            FairyGradeInfo:
              - { Index: 1, GroupID: 1, FairyGrade: 2, SkillID_01: 31, SkillID_02: 32, SkillUseRate_02: 500 }
              - { Index: 2, GroupID: 1, FairyGrade: 1, SkillID_01: 30, SkillUseRate_01: 1000 }
            FairyLevelInfo:
              - columns: [Index, GroupID, GradeInfo, FairyLevel, NeedEnchantGoldCost, BonusStatID_01, BonusStatValue_01]
              - [1, 1, 1, 2, 20, 1, 2]
              - [2, 1, 1, 1, 10, 1, 1]
              - [3, 1, 2, 1, 30, 1, 3]
              - [4, 1, 2, 2, 40, 1, 4]
            FairyEnergyInfo: [{ EnergyValueMin: 1, EnergyValueMax: 50 }, { EnergyValueMin: 51, EnergyValueMax: 100, AddSkillUseRate_01: 5 }]
            """
        );
        // Init follows the table swap, and the fairy is added as equipped, or EquippedFairyInfo
        // would have nothing to return.
        Me.FairyContainer.Init();
        Me.FairyContainer.UpdateFairy(
            new()
            {
                ZParamID = 1,
                IsEquipped = true,
                grade = grade,
                EnchantLevel = level,
                energy = energy,
            }
        );
        return Me.FairyContainer.EquippedFairyInfo!;
    }
}
