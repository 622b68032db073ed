/*
 * Checks mounts from two sides: the hero's speed while riding, and the lines, evolution and stat
 * totals built from design rows. The first test goes through Ride, where a request sets a limit
 * flag and the scripted Answer finishes it. The other three begin with UseTwoLines, which swaps
 * the design tables and rebuilds the hero's containers, so Me.RideContainer must be read after
 * that call.
 */
using Shared;
using ZV.Logic;

namespace ZV.Tests;

public sealed class RidesTests : ItemTest
{
    private const _ID_StatInfo Might = (_ID_StatInfo)1;
    private const _ID_StatInfo Guard = (_ID_StatInfo)2;

    [Fact]
    public void RidingAddsSpeedButNoBattlePowerAndEndsAtOnceWhenAsked()
    {
        var walking = Hero.getMoveSpeed();
        Ride.UpdateRideDataList([Horse(false)]);
        // Applying the same record twice must leave the total at 55; adding its stats again on a
        // repeat would push it higher.
        Ride.UpdateRideDataList([Horse(false)]);
        Assert.Equal(30 + 25, Stat(STAT_MaxHPAdd));

        Ride.ReqLoadRide(3);
        // The flag holds from the request until the reply below, after which it is expected to be
        // None again.
        Assert.Equal(Ride.RideLimitFlag.PacketProcess, Ride.RideLimit);
        Answer("ReqLoadRide", ListOf(Horse(true)));
        Assert.Equal(walking + 3, Hero.getMoveSpeed(), 0.01f);
        // Riding raises the real speed by 3, yet the stat set used for battle power keeps 0 for
        // the same stat.
        Assert.Equal(
            (0, Ride.RideLimitFlag.None),
            (Hero._StatForBattlePower!.getStat(STAT_MoveSpeedAdd), Ride.RideLimit)
        );

        // No Answer follows, so the speed has to drop at the request itself and not wait for the
        // server.
        Ride.ReqUnLoadRideImmediate(3);
        Assert.Equal(walking, Hero.getMoveSpeed());
        Assert.Equal("ReqUnLoadRide", Sent[^1].Name);

        RideData Horse(bool isRidden) =>
            new()
            {
                Idx = 3,
                ZParamID = Id("Ride_01_1"),
                IsEquipped = true,
                IsLoad = isRidden,
            };
    }

    [Fact]
    public void AMountLineListsEachStatAtTheGradeThatOpensIt()
    {
        UseTwoLines();
        // Row 10 names 11 as its evolution, which makes a line of two, while 20 stands alone. Row
        // 11 is listed first in the table, so the line's order cannot come from row order.
        Assert.Equal([2, 1], Me.RideContainer.RideInfos.Select(line => line.EvolutionDataRideInfos.Count));

        var line = Me.RideContainer.RideInfos[0];
        // Might opens at grade 1 with row 10's value 5, and the later 9 does not replace it. Guard
        // first appears in row 11, so it opens at grade 2 with 4.
        Assert.Equal([new(Might, 5, 1), new(Guard, 4, 2)], line.possessionStatOpenInfos);
        Assert.Equal([new(Might, 1, 1), new(Guard, 2, 2)], line.equipStatOpenInfos[0]);
    }

    [Fact]
    public void AMountEvolvesOnceItsEssencesAreCompleteAndItIsPaidFor()
    {
        UseTwoLines();
        var line = Me.RideContainer.RideInfos[0];
        Assert.Equal(100, line.NeedEvolutionGold);

        // The cost comes from the step to be reached: 100 before the mount is owned, then row 11's
        // 200 once 10 is owned. So 199 gold is one short, and a middle essence still at 1 blocks
        // evolution even with enough gold.
        foreach (var (essence, gold, able) in new[] { (1, 200, false), (2, 199, false), (2, 200, true) })
        {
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

        // The preview keeps the owned Idx but shows row 11 with its essences unfinished. Reading
        // it must not move the line on, hence the index of 0.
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
        UseTwoLines();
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

        // Possession counts row 11 alone, not 9 + 5. Essences 1, 2, 2 give Might 1 + 3 + 3 = 7 and
        // Guard 2 + 2 = 4.
        Assert.Equal([(Might, 9), (Guard, 4)], Stats(rides.TotalPossessionStat));
        Assert.Equal([(Might, 7), (Guard, 4)], Stats(rides.EquipStat));
        Assert.Equal(riding ? [(STAT_MoveSpeedAdd, 70)] : [], Stats(rides.LoadStat));
    }

    private static void UseTwoLines()
    {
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
            """
        );
        // The containers are dropped and prepared again so that they are built from the rows just
        // set.
        Me.removeContainers(false);
        Me.prepareContainers(false);
        Me.RideContainer.Init();
    }
}
