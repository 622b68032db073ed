/*
 * Checks the alliance window tab by tab, then the map's realm chart, where choosing a place in the
 * other realm brings up a notice. It ends by leaving the world and returning an hour later, to
 * prove that the menu badge stays hidden. That last check relies on the window having been opened
 * earlier in the run.
 */
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>The realm's window and chart.</summary>
public sealed class RealmWindow : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.OpenFromMenu("buttonAlliance");
        player.Wait(5);
        player.Picture("realm-standing", "This Week");
        player.Click("tabRank");
        player.Picture("realm-ranking", "Rank 1", "Sovereign", "Prince");
        player.Click("tabRewardRanker");
        player.Picture("realm-titles", "Ranks 2 to 10");
        player.Click("tabRewardNoneRanker");
        player.Picture("realm-ranks", "Knight");
        // The ranking tab did show this title, so its absence proves that the list was replaced.
        Assert.False(player.Sees("Sovereign"));
        player.Click("objCloseButton");
        WorldScreen.Menu!.CloseMainMenu();

        player.Click("MapOpenBtn");
        player.Click("tabs1");
        player.Picture("realm-chart", "Dawnmere Meadow");
        player.Click("mapButtons_verere0");
        player.Click("tabs2");
        player.Click("zivaradi");
        player.Click("mapButtons_zivaradi0");
        player.WaitForText("other realm's lands");
        player.ClickText("Confirm");
        player.Click("objCloseButton");

        // The next visit in the same week has no news of the realm.
        player.LeaveWorld();
        player.Host.StartDate += TimeSpan.FromHours(1);
        player.EnterWorld();
        player.Click("buttonMainMenu");
        player.Tap("mainButtonList4", "realm-seen");
        Assert.Equal(BadgeState.Hide, player.Find("buttonAlliance")!.GetComponentInChildren<BadgeItem>()!.State);
    }
}
