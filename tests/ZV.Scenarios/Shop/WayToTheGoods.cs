namespace ZV.Scenarios;

/// <summary>Whoever lacks diamonds is led to the shelf that has them, and shopping rewards lead to theirs.</summary>
public sealed class WayToTheGoods : Scenario
{
    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 20);
        player.OpenFromMenu("buttonRelic");
        player.Click("registerSlots1/spriteButtonBG");
        player.Confirm("slot");
        player.Confirm("too-poor");
        player.Picture("diamonds", "Handful of Diamonds");
        player.CloseAll();

        player.SetFunds(CurrencyType.Gold, 5000);
        player.OpenFromMenu("buttonEvent");
        player.ClickText("Shopping Rewards");
        player.Tap("shopMoveBtn");
        player.ClickGoods(0);
        player.Confirm();
        player.Confirm();
        player.OpenFromMenu("buttonEvent");
        player.ClickText("Shopping Rewards");
        player.WaitForText("Progress: 1/5");
    }
}
