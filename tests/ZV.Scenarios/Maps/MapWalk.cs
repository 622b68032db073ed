/*
 * Uses the area map for everything it offers: looking at regions, walking to a person and
 * teleporting. Each condition for a teleport is first shown to refuse and then met: no scroll, too
 * low a level, and a scroll still cooling down. AskForOutlaws sends the same request twice, and
 * Play decides from the time between them which outcome to expect.
 */
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>Walks by the area map, and teleports once there is a scroll and the level for it.</summary>
public sealed class MapWalk : Scenario
{
    /// <summary>
    /// How long Play waits before reading another scroll; a shorter wait could meet the refusal
    /// again.
    /// </summary>
    private const float ScrollCooldown = 10;

    protected override void Play(Player player)
    {
        player.StartInField();
        player.Click("MapOpenBtn");
        player.ClickText("World");
        player.Picture("world");
        player.Tap("verere", "realm");
        player.ClickText("The Wilds");
        player.Picture("wilds", "Grey Wolf");
        player.ClickText("Teleport");
        player.Picture("teleport");
        player.Click("Wilds");
        player.Confirm(text: "You need a teleport scroll.");

        player.ClickText("Realm");
        player.Click("mapButtons_verere0");
        player.Picture("monsters", "Sporeling");
        player.ClickText("People");
        player.Picture("people");
        player.ClickText("Merchant Poppy");
        player.WaitUntil(() => WorldScreen.IfOpen(WinID.Map) is null);
        // The map closes as the walk begins, so the end of the automatic movement is awaited
        // separately; otherwise the picture would show the hero on the way.
        player.WaitUntil(() => !AutoPlay!.IsEnabledNavMove());
        player.Picture("visit");

        // Two journeys follow, so more than one scroll is needed.
        player.Receive((int)_ID_Item.Consume_Scroll_Teleport_1, 3);
        player.Click("MapOpenBtn");
        player.ClickText("Teleport");
        player.ClickText("View the Abyss");
        player.Picture("abyss", "The Drowned Mere");
        // Level 9 is just below the limit of 10, which tests the edge of the rule.
        player.ReachLevel(9);
        player.Click("Home");
        player.WaitForText("That land opens at level 10");
        player.ReachLevel(20);
        player.Click("Home");
        player.Confirm("question", "Use a teleport scroll");
        player.WaitForMap(_ID_Map.WM_Swamp_Dark);
        player.Picture("arrived");

        // No party is left for a scroll that cannot be read yet.
        AskForOutlaws(player);
        // This request follows the first teleport too closely. It must be refused, and the hero's
        // party must survive it.
        player.WaitForText(T_REFUSED_WAIT.Text());
        Assert.True(Me.PartyDataContainer.IsPartyMember());
        player.Wait(ScrollCooldown);
        AskForOutlaws(player);
        player.WaitForMap(_ID_Map.WM_Battlefield_02);
        player.Tap("MapOpenBtn", "outlaw");
        Assert.False(player.Sees("Teleport"));
    }

    /// <summary>
    /// Goes as far as confirming the question and does not wait for a map, because the first call
    /// is refused and only the second one travels.
    /// </summary>
    private static void AskForOutlaws(Player player)
    {
        player.Click("MapOpenBtn");
        player.ClickText("Teleport");
        player.Click("Outlaw");
        player.Confirm("outlaw-question", "You may stay for");
    }
}
