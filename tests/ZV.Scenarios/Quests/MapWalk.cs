/*
 * Works through the world and area tabs of one map window. The refused teleport must be dismissed
 * before the area tab can be used, and the scenario ends as soon as the walk closes the map,
 * without waiting for the hero to arrive.
 */
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>Is refused a teleport for want of a scroll, and walks by the area map instead.</summary>
public sealed class MapWalk : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.Click("MapOpenBtn");
        player.ClickText("World");
        player.Wait(0.5f);
        player.Shot("world");
        player.ClickText("Teleport");
        player.Wait(0.5f);
        player.Shot("teleport");
        player.Click("Abroad");
        player.WaitForText("You need a teleport scroll.");
        player.Click("Button_1");

        player.ClickText("Area");
        player.ClickText("Monsters");
        player.Wait(0.5f);
        player.Shot("area");
        player.ClickText("People");
        player.Click("objectRoot/objectNavigator");
        player.WaitUntil(() => !WorldScreen.Main!.IsActiveWindow(WinID.Map));
    }
}
