/*
 * Puts a mount into the ride data without buying one, then tries the ride button when riding is
 * forbidden, allowed and waiting for an answer. From the dismount on, LateServer stands in for the
 * server's reply, so the scenario itself decides when ResUnLoadRide arrives. The last part sends
 * mounting and dismounting back to back to see which of them wins.
 */
using Shared;
using ZV.Logic;
using ZV.Network;

namespace ZV.Scenarios;

/// <summary>
/// The ride button comes with an equipped mount, refuses where riding is forbidden, mounts and dismounts.
/// </summary>
public sealed class RideButton : Scenario
{
    private const string Button = "RideButton/icon";

    protected override void Play(Player player)
    {
        player.StartInField();
        Assert.False(player.CanClick(Button));
        var rides = Me.RideContainer;
        var mount = Design.GetAllData_RideInfo().Values.First().ID;
        Ride.UpdateRideDataList([
            new()
            {
                Idx = 1,
                ZParamID = mount,
                IsEquipped = true,
            },
        ]);

        // Only the Map flag is set, and the message must name the map as the reason. ResetRideFlag
        // lifts it again below.
        Ride.EnableRide(false, Ride.RideLimitFlag.Map);
        player.Click(Button);
        player.WaitForText("You cannot ride on this map.");

        Ride.ResetRideFlag();
        player.Click(Button);
        player.WaitUntil(() => rides.EquippedRideData!.IsLoad);
        player.Wait(Config.RideCoolTime + 1);
        player.Shot("riding");
        // This must come before the click, or the dismount would be answered before the scenario
        // can look at the time in between.
        StagedServer.Take(new LateServer());
        player.Click(Button);
        var isOnFoot = false;
        // The click has already asked to dismount, so this second request has to wait for the same
        // answer; its callback may not run before that.
        Ride.AskToDismount(() => isOnFoot = true);
        player.Wait(1);
        Assert.False(isOnFoot);
        // IsLoad is left out and so is false, which is what tells the client that the mount has
        // been put away.
        player.Receiver.ResUnLoadRide([
            new()
            {
                Idx = 1,
                ZParamID = mount,
                IsEquipped = true,
            },
        ]);
        Assert.True(isOnFoot && !rides.EquippedRideData!.IsLoad);

        // Off again before the mount's model has loaded.
        foreach (var isRidden in new[] { true, false })
            player.Receiver.Send_EquippedRide(Me.CurrentUnitIdx, new() { ZParamID = mount, IsLoad = isRidden });
        // Gives the model time to finish loading; even then it must not put the hero back in the
        // saddle.
        player.Wait(2);
        Assert.Equal(UnitState.RideMode.Off, MyHero!.GetRideMode());
    }

    /// <summary>Lets one request through, as the connection does, and leaves the answer to the scenario.</summary>
    private sealed class LateServer
    {
        public static void ReqUnLoadRide(long rideIdx, Action<List<RideData>>? callback)
        {
            // The callback is kept only if Lock returns false. Otherwise this one is dropped, and
            // the one stored earlier stays.
            if (!ResponseLock.Lock(GameS2C.Common.Res_UnLoadRide))
                GameReceiver.ResUnLoadRideCallback = callback;
        }
    }
}
