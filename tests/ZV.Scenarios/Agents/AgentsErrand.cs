namespace ZV.Scenarios;

/// <summary>An agent comes back after an hour with the first of its chests, and can be sent out again. A second one costs diamonds.</summary>
public sealed class AgentsErrand : ShopScenario
{
    private const float SecondsBetweenReports = 5;

    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 12);
        player.OpenFromMenu("buttonAgent");
        player.Click("agents0/btnRequest");
        Confirm(player);
        Look(player, "sent");
        player.Click("agents1/btnAdditionalRequest");
        Confirm(player, "second-agent");
        player.WaitForText("Not Enough Funds");
        player.Shot("no-diamonds");
        player.Click("Button_2");
        player.Click("objCloseButton");

        player.Host.StartDate += TimeSpan.FromHours(1);
        player.Wait(SecondsBetweenReports);
        player.OpenFromMenu("buttonAgent");
        Look(player, "back");
        player.Click("agents0/touchArea");
        Confirm(player, "question");
        player.Wait(1);
        Confirm(player, "chest");
        Look(player, "collected");
        Assert.Equal(3, Holdings.CountOf(QuestSteps.Id("Material_enchant_stone_L_Wea")));
        player.Click("agents0/btnRequest");
        Confirm(player);
        Assert.False(player.CanClick("agents0/btnRequest"));
    }
}
