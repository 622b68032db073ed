using ZV.Network;

namespace ZV.Scenarios;

/// <summary>
/// A growth pass pays by mail for the levels that its buyer has reached, and for each later one as it comes.
/// </summary>
public sealed class GrowthPass : Scenario
{
    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 12);
        player.SetFunds(CurrencyType.Dia, 200);
        player.OpenFromMenu("buttonPremiumShop");
        player.ClickText("Passes");
        player.Picture("pass");
        player.ClickText("Buy");
        player.Confirm("question");
        player.Picture("bought");
        Assert.Equal(0, Holdings.Of(CurrencyType.Dia));
        Assert.Equal((true, false), (IsPaid(1), IsPaid(2)));
        while (player.CanClick("Button_1"))
            player.Confirm();
        player.GoBack();

        OfflineLevels.Gain(Logic.Heroes.GetHeroExp(19) - MyHeroData.Exp);
        Assert.True(IsPaid(2));
        player.OpenFromMenu("buttonMail");
        player.Wait(1);
        var gold = Holdings.Gold;
        player.Picture("mail");
        player.Click("allReceiveButton");
        player.Picture("collected", "Mail Collected");
        Assert.Equal(gold + 30_300, Holdings.Gold);
    }

    private static bool IsPaid(int mission) =>
        Me.ShopDataContainer.GetShopMissionsData(mission)?.State == Shared.AchievementState.Received;
}
