namespace ZV.Scenarios;

/// <summary>A battle that needs other players finds nobody offline, says so and lets go.</summary>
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
            Assert.False(Me.MultiMatchContainer.HasMatching());
        }
    }
}
