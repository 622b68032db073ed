/*
 * Opens the channel window from its button and the flight window directly from code. Both are
 * checked for a confirm button that stays blocked without a valid choice, and the scenario ends at
 * the flight's question without answering it.
 */
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>Looks at the channels, where the hero's own cannot be chosen, and picks a flight.</summary>
public sealed class TravelWindows : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.Click("btnChannelInfo");
        player.Wait(1);
        player.Shot("channels");
        Assert.False(player.CanClick("btnOk"));
        player.Click("btnCancel");

        int master = ZParam.Instance.GetAllData_CityFlightPathInfo().Values.First().NpcID;
        // No one is spoken to here, so the flight master from the first path is put in focus by
        // hand before the window opens.
        NpcManager.Instance.FocusedNpc = NpcManager.Instance.FindNpc((_ID_Npc)master)!;
        WorldScreen.Window<WinCityFlight>(WinID.CityFlight)!.Open();
        Assert.False(player.CanClick("ConfirmButton"));
        player.Click("Point_2");
        player.Wait(0.5f);
        player.Shot("flights");
        player.Click("ConfirmButton");
        player.WaitForText("Fly to Eastern meadow?");
    }
}
