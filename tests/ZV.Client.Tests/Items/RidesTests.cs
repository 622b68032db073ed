/*
 * Takes one ride from ownership through mounting to dismounting, with Horse building the record
 * that the server would send.
 */
using Shared;
using ZV.Logic;

namespace ZV.Tests;

public sealed class RidesTests : ItemTest
{
    [Fact]
    public void RidingAddsSpeedButNoBattlePowerAndEndsAtOnceWhenAsked()
    {
        var walking = Hero.getMoveSpeed();
        Ride.UpdateRideDataList([Horse(false)]);
        // The same record comes twice, yet its bonus must count once: 55, not 110.
        Ride.UpdateRideDataList([Horse(false)]);
        Assert.Equal(30 + 25, Stat(STAT_MaxHPAdd));

        Ride.ReqLoadRide(3);
        Assert.Equal(Ride.RideLimitFlag.PacketProcess, Ride.RideLimit);
        Answer("ReqLoadRide", ListOf(Horse(true)));
        Assert.Equal(walking + 3, Hero.getMoveSpeed(), 0.01f);
        Assert.Equal(
            (0, Ride.RideLimitFlag.None),
            (Hero._StatForBattlePower!.getStat(STAT_MoveSpeedAdd), Ride.RideLimit)
        );

        Ride.ReqUnLoadRideImmediate(3);
        // No answer has been played yet, so the speed must drop on the request itself.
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
}
