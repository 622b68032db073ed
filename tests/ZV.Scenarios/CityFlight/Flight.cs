/*
 * Walks through two travel features in the interface. The channel window comes first: its button
 * must stay disabled until another channel is picked. Then the hero gets gold, books a flight with
 * the flier, and is followed through the air until he lands near the expected spot.
 */
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>Changes channel, and flies from the village once the fare is there.</summary>
public sealed class Flight : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.Tap("btnChannelInfo", "channels");
        Assert.False(player.CanClick("btnOk"));
        player.ClickText("Channel 2");
        player.Click("btnOk");
        // Both are needed: the window has closed and the screen names the new channel.
        player.WaitUntil(() => WorldScreen.IfOpen(WinID.Channel) is null && player.Sees("Channel 2"));
        player.Tap("btnChannelInfo");
        // Opened again with nothing picked, the window must offer nothing to confirm.
        Assert.False(player.CanClick("btnOk"));
        player.GoBack();

        player.SetFunds(CurrencyType.Gold, 300);
        player.StandBefore("Flier");
        player.Picture("master");
        player.Click("btnJobList0");
        player.Click("Point_3");
        // Choosing the point on the map does not suffice; a destination has to be picked as well.
        Assert.False(player.CanClick("ConfirmButton"));
        player.ClickText("Eastern meadow");
        player.Picture("routes");
        player.Click("ConfirmButton");
        player.Confirm(text: "Destination: Eastern meadow. Take off?");

        player.WaitUntil(() => Logic.CityFlight.IsMeCityFlying);
        // Of the 300 gold given above, 200 have gone on the fare by the time the hero is in the
        // air.
        Assert.Equal(100, Holdings.Gold);
        Assert.False(player.CanClick("buttonMainMenu"));
        player.WaitUntil(() => player.CanClick("btnFixedCam"));
        player.Shot("aloft");
        player.Tap("btnFixedCam", "free-camera");
        // Landing counts only once the main menu, which was blocked during the flight, can be used
        // again.
        player.WaitUntil(() => !Logic.CityFlight.IsMeCityFlying && player.CanClick("buttonMainMenu"));
        player.Picture("landed");
        Assert.InRange(Vector3.Distance(MyHero!.getPosition(), new(30, 0, 42)), 0, 3);
    }
}
