using ZV.UI;
using static ZV.Scenarios.QuestSteps;

namespace ZV.Scenarios;

/// <summary>Walks by the area map, and teleports once there is a scroll and the level for it.</summary>
public sealed class MapWalk : Scenario
{
    private const float ScrollCooldown = 10;

    protected override void Play(Player player)
    {
        player.StartInField();
        player.Click("MapOpenBtn");
        player.ClickText("World");
        player.Picture("world");
        player.Click("verere");
        player.Picture("realm");
        player.ClickText("The Wilds");
        player.WaitForText("Grey Wolf");
        player.Picture("wilds");
        player.ClickText("Teleport");
        player.Picture("teleport");
        player.Click("Wilds");
        player.Agree("You need a teleport scroll.");

        player.ClickText("Realm");
        player.Click("mapButtons_verere0");
        player.WaitForText("Sporeling");
        player.Picture("monsters");
        player.ClickText("People");
        player.Picture("people");
        player.ClickText("Merchant Poppy");
        player.WaitUntil(() => !WorldScreen.Main!.IsActiveWindow(WinID.Map));
        player.WaitUntil(() => !AutoPlay!.IsEnabledNavMove());
        player.Wait(1);
        player.Shot("visit");

        player.ReceiveMaterial((int)_ID_Item.Consume_Scroll_Teleport_1, 3);
        player.Click("MapOpenBtn");
        player.ClickText("Teleport");
        player.ClickText("View the Abyss");
        player.WaitForText("The Drowned Mere");
        player.Picture("abyss");
        ReachLevel(9);
        player.Click("Home");
        player.WaitForText("That land opens at level 10");
        ReachLevel(20);
        player.Click("Home");
        player.Agree("Use a teleport scroll", "question");
        player.WaitForMap(_ID_Map.WM_Swamp_Dark);
        player.Picture("arrived");
        player.Wait(ScrollCooldown);

        player.Click("MapOpenBtn");
        player.ClickText("Teleport");
        player.Click("Outlaw");
        player.Agree("You may stay for", "outlaw-question");
        player.WaitForMap(_ID_Map.WM_Battlefield_02);
        player.Click("MapOpenBtn");
        player.Picture("outlaw");
        Assert.False(player.Sees("Teleport"));
    }
}
