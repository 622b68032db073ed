/*
 * Checks how mounts, wings and fairies turn design rows and owned entries into lines, prices,
 * stats and skills. The constructor installs a small set of tables and only then initialises the
 * three containers. Each test feeds owned entries through a container's update method and reads
 * the computed result back from the same account. xUnit constructs the class anew for each case,
 * so the tables are installed again each time.
 */
namespace ZV.Tests;

public sealed class CompanionsTests : AccountTest
{
    private const _ID_StatInfo Might = (_ID_StatInfo)1;
    private const _ID_StatInfo Guard = (_ID_StatInfo)2;

    public CompanionsTests()
    {
        // Mount 11 stands before 10 and fairy grade 2 before grade 1, so results must follow the
        // links and grades, not the row order.
        TestDesign.UseOnly(
            """
            RideInfo:
              - defaults: { StartEssenceID1: 1, StartEssenceID2: 1, StartEssenceID3: 2 }
              - { ID: 11, RideStar: 2, PossessionStat_1: 1, PossessionStatValue_1: 9, PossessionStat_2: 2, PossessionStatValue_2: 4, EvolutionNeedGold: 200, MoveSpeed: 70 }
              - { ID: 10, RideStar: 1, PossessionStat_1: 1, PossessionStatValue_1: 5, EvolutionNeedGold: 100, EvolutionRideID: 11 }
              - { ID: 20, RideStar: 1 }
            RideEssence:
              - { ID: 1, EssenceStar: 1, BasicStat1: 1, BasicStatValue1: 1, PromotionEssenceID: 2 }
              - { ID: 2, EssenceStar: 2, BasicStat1: 1, BasicStatValue1: 3, BasicStat2: 2, BasicStatValue2: 2 }
            WingInfo:
              - { ID: 1, ListGroup: 1, Grade: 1, MaxLevel: 10, TranscendenceResultID: 2, BasicOption: 1, BasicOptionValue: 100, BasicOptionValueAdd: 20 }
              - { ID: 3, ListGroup: 2, Grade: 1 }
              - { ID: 2, ListGroup: 1, Grade: 2, SubOption_1: 2, SubOptionValue_1: 7, SubOptionValueAdd_1: 1 }
            WingLevel: [{ Level: 1, Ether: 100 }]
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
        Me.RideContainer.Init();
        Me.WingContainer.InitAllWingData();
        Me.FairyContainer.Init();
    }

    [Fact]
    public void AMountLineListsEachStatAtTheGradeThatOpensIt()
    {
        // Rows 10 and 11 form one line through EvolutionRideID and row 20 stands alone, hence
        // steps of 2 and 1.
        Assert.Equal([2, 1], Me.RideContainer.RideInfos.Select(line => line.EvolutionDataRideInfos.Count));

        var line = Me.RideContainer.RideInfos[0];
        // The third number is the RideStar at which a stat first appears. Might opens with 5 at
        // star 1, so its 9 at star 2 adds no second entry.
        Assert.Equal([new(Might, 5, 1), new(Guard, 4, 2)], line.possessionStatOpenInfos);
        Assert.Equal([new(Might, 1, 1), new(Guard, 2, 2)], line.equipStatOpenInfos[0]);
    }

    [Fact]
    public void AMountEvolvesOnceItsEssencesAreCompleteAndItIsPaidFor()
    {
        var line = Me.RideContainer.RideInfos[0];
        // No mount is owned yet, so this is the price in row 10.
        Assert.Equal(100, line.NeedEvolutionGold);

        // Essence 2 has no promotion left and counts as complete, while 1 can still become 2. With
        // mount 10 owned, the price is the 200 of row 11. Give has to set the balance, since 199
        // after 200 must still be too little.
        foreach (var (essence, gold, able) in new[] { (1, 200, false), (2, 199, false), (2, 200, true) })
        {
            // The unknown ID 999 must be passed over without disturbing the owned mount.
            Me.RideContainer.UpdateRideDataList([
                new()
                {
                    Idx = 5,
                    ZParamID = 10,
                    RideEssenceZParamIDs = [2, essence, 2],
                },
                new() { ZParamID = 999 },
            ]);
            Give(CurrencyType.Gold, gold);
            Assert.Equal(able, line.IsAbleEvolution);
        }

        // The preview keeps the owned Idx 5 but shows mount 11 with its essences incomplete again,
        // and the line itself stays at step 0.
        var preview = line.NextEvolutionRideInfo!;
        Assert.Equal(
            (5L, 11, false),
            (preview.rideData!.Idx, preview.rideData.ZParamID, preview.IsAllEssenceEnchantComplete)
        );
        Assert.Null(preview.NextEvolutionRideInfo);
        Assert.Equal(0, line.currentDataRideInfoIdx);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void MountStatsComeFromTheCurrentStepItsEssencesAndRidingIt(bool riding)
    {
        var rides = Me.RideContainer;
        rides.UpdateRideDataList([
            new()
            {
                ZParamID = 11,
                IsEquipped = true,
                IsLoad = riding,
                RideEssenceZParamIDs = [1, 2, 2],
            },
        ]);
        rides.CalcTotalPossessionStat();
        rides.CaleEquipStat();
        rides.CaleLoadStat();

        // Possession counts row 11 alone, so 9 and not 5 + 9. Essences 1, 2, 2 give Might 1 + 3 +
        // 3 = 7 and Guard 2 + 2 = 4.
        Assert.Equal([(Might, 9), (Guard, 4)], Stats(rides.TotalPossessionStat));
        Assert.Equal([(Might, 7), (Guard, 4)], Stats(rides.EquipStat));
        Assert.Equal(riding ? [(STAT_MoveSpeedAdd, 70)] : [], Stats(rides.LoadStat));
    }

    [Fact]
    public void AWingShowsLaterStatsClosedAndNeverLosesAGrade()
    {
        var wings = Me.WingContainer;
        var wing = wings.GetWingDataByGroupID(1)!;
        // With no wing owned, the group's stats are listed as closed: 100 + 20 = 120 from wing 1,
        // and 7 + 10 × 1 = 17 from wing 2, which fits the MaxLevel of 10 before it.
        Assert.Equal(
            [(Might, 120, 1, false), (Guard, 17, 2, false)],
            wing.GetWingEquipStatInfoList().Select(stat => (stat.StatType, stat.Value, stat.OpenGrade, stat.IsOpen))
        );
        Assert.Equal(0, wings.GetTotalWingLevel());

        // Both wings belong to group 1. The lower grade arrives last and must not replace wing 2,
        // so the group counts as one possession.
        wings.UpdateWingData([new() { WingIdx = 8, ZParamID = 2 }, new() { WingIdx = 9, ZParamID = 1 }]);
        wings.SetDisplayWingByItemIdx(8);
        Assert.Equal((2, 2, 1), (wing.ZParamID, (int)wings.DISPLAY_WING_ID, wings.PossessionCount()));
        Assert.True(Assert.Single(wing.GetWingEquipStatInfoList()).IsOpen);
    }

    /// <summary>
    /// The price sits in the row of the level reached: level 2 costs 20, and grade 2 level 1 costs
    /// 30. After grade 2 level 2 no row is left, so 999 gold buys nothing.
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
        Assert.Equal([(Might, grade * 2 + level - 2)], Stats(fairy.CalcFairyStat()));
    }

    /// <summary>
    /// Energy 51 enters the second band, which adds 5 to the base rate of 1000. 500 lies past that
    /// band's maximum of 100 and still gets its bonus.
    /// </summary>
    [Theory]
    [InlineData(50, 1000)]
    [InlineData(51, 1005)]
    [InlineData(500, 1005)]
    public void EnergyRaisesTheSkillRateAndALaterSkillTellsItsGrade(int energy, int rate)
    {
        var fairy = OwnFairy(1, 1, energy);
        Assert.Equal((30, rate), (fairy.SkillInfo_00.SkillID, fairy.SkillInfo_00.SkillUseRate));
        // Grade 1 has no second skill, so this slot shows skill 32 and the grade that brings it.
        Assert.Equal((32, 2), (fairy.SkillInfo_01.SkillID, fairy.SkillInfo_01.Grade));
    }

    [Fact]
    public void AFairySkillCoolsDownWhateverRefreshesItsNumbers()
    {
        var (fairies, fairy) = (Me.FairyContainer, OwnFairy(1, 1, 0));
        // The cool-down is started through one property and read through another, so both must
        // lead to the same timer. It ends exactly when 1.5 + 0.5 reaches 2.
        fairies.SetSkillCooltime(fairy.SkillInfo_00_ForLocal, 2f);
        fairies.update(1.5f);
        Assert.Equal(
            (false, true),
            (fairies.IsEnd_CoolTime(fairy.SkillInfo_00), fairies.IsEnd_CoolTime(fairy.SkillInfo_01))
        );
        fairies.update(0.5f);
        Assert.True(fairies.IsEnd_CoolTime(fairy.SkillInfo_00));
    }

    /// <summary>
    /// IsEquipped must be set, because the fairy is fetched back through EquippedFairyInfo.
    /// </summary>
    private static FairyInfo OwnFairy(byte grade, short level, int energy)
    {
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
