/*
 * Shops twice with the same hero: in person at the merchant's and then from the menu, where
 * delivery costs extra. Funds are set to exact amounts before each part, so the gold left over
 * proves the price. In between, the hero's level is lowered for a moment to see a shop that is
 * locked.
 */
using static ZV.Scenarios.BagSteps;

namespace ZV.Scenarios;

/// <summary>Buys potions from the village's merchant, is refused without gold, and pays a fee for delivery.</summary>
public sealed class BuyAtTheMerchant : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.StandBefore("Merchant");
        player.SetFunds(CurrencyType.Gold, 300);
        player.Click("btnJobList0");
        player.Picture("merchant", "General Store");

        var potions = CountOf("Small Healing Potion");
        player.ClickGoods(0);
        player.Confirm("question");
        player.Confirm("receipt");
        // Ten potions cost 200, so 300 gold leaves 100. That is too little for the same goods
        // again, and the next buy button must be blocked.
        Assert.Equal((potions + 10, 100), (CountOf("Small Healing Potion"), Holdings.Gold));
        player.ClickGoods(0);
        player.Picture("too-dear");
        Assert.False(player.CanClick("Button_1"));
        player.GoBack();

        player.ClickText("Materials");
        player.ClickGoods(0, "descButtonObject");
        player.Picture("tooltip");
        player.GoBack();
        player.Click("buttonClose");
        player.Wait(2);

        player.SetFunds(CurrencyType.Gold, 5000);
        player.OpenFromMenu("buttonRelayShop");
        player.ClickText("General Store");
        // The level is kept so that it can be restored once the locked shop has been seen.
        var level = MyHeroData.Level;
        player.ReachLevel(7);
        player.ClickText("Jewels");
        player.Picture("locked");
        // At level 7 the message must name level 8, one more than the hero has.
        Assert.Contains("8", player.Find("closeMessage")!.GetComponent<Label>()!.Text);
        Assert.False(player.CanClick("buyButtonObject"));
        player.ReachLevel(level);
        player.ClickText("Armoury");
        player.Picture("armoury");
        player.ScrollShelf();
        // Changing tabs and coming back after a scroll checks that the first goods can be reached
        // again.
        player.ClickTab(1);
        player.ClickTab(0);
        player.ClickGoods(0);
        player.Confirm();
        player.Confirm();
        // The 330 covers both the goods and the delivery fee, leaving 4670.
        Assert.Equal(5000 - 330, Holdings.Gold);
    }
}
