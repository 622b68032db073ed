/*
 * Signs up for three battles by the same path of card and enter button, then tries a deathmatch,
 * which is searched for in its own way and broken off by travelling. Each attempt must end with no
 * matching left.
 */
namespace ZV.Scenarios;

/// <summary>
/// A battle that needs other players finds nobody offline, says so and lets go, as does a match whose hero travels on.
/// </summary>
public sealed class LonelySearches : Scenario
{
    private const float SearchPatience = 25;

    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 30);
        foreach (
            var (card, name) in new[]
            {
                ("Arena_TeamBattle", "Arena"),
                ("Arena_RVROccupy", "Occupation War"),
                ("HeadBattle", "Great Battle"),
            }
        )
        {
            player.OpenFromMenu("buttonRVR");
            player.Click(card);
            player.Click("enterButton");
            player.WaitForText($"Signed up: {name}");
            player.WaitForText($"{name}: no opponent was found", SearchPatience);
            player.Picture(name);
            // Checked in every round, so that a sign-up that lingers is blamed on its own battle
            // and not on the next.
            Assert.False(Me.MultiMatchContainer.HasMatching());
        }

        player.OpenFromMenu("buttonRVR");
        player.Click("DeathMatch_PVP");
        player.Click("SearchButton");
        player.WaitForText("Deathmatch is about to begin.");
        // Travels between the announcement and the entry, which is the moment the refusal depends
        // on.
        player.TravelTo(_ID_Map.WM_Wilds);
        player.WaitForText("You could not enter Deathmatch.");
        Assert.False(Me.MultiMatchContainer.HasMatching());
    }
}
