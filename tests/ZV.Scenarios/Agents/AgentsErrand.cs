namespace ZV.Scenarios;

/// <summary>
/// An agent comes back after an hour with the first of its chests, and can be sent out again. A second one costs
/// diamonds.
/// </summary>
public sealed class AgentsErrand : Scenario
{
    private const float SecondsBetweenReports = 5;

    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 12);
        player.OpenFromMenu("buttonAgent");
        player.Click("agents0/btnRequest");
        player.Confirm();
        player.Picture("sent");
        player.Click("agents1/btnAdditionalRequest");
        player.Confirm("second-agent");
        player.Picture("no-diamonds", "Not Enough Funds");
        player.Click("Button_2");
        player.Click("objCloseButton");

        player.Host.StartDate += TimeSpan.FromHours(1);
        player.Wait(SecondsBetweenReports);
        player.OpenFromMenu("buttonAgent");
        player.Picture("back");
        player.Click("agents0/touchArea");
        player.Confirm("question");
        player.Confirm("chest");
        player.Picture("collected");
        Assert.Equal(3, Holdings.CountOf(Player.IdOf("Material_enchant_stone_L_Wea")));
        player.Click("agents0/btnRequest");
        player.Confirm();
        Assert.False(player.CanClick("agents0/btnRequest"));
    }
}
