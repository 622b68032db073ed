namespace ZV.Scenarios;

/// <summary>Whoever lacks diamonds is led to the shelf that has them.</summary>
public sealed class WayToTheGoods : ShopScenario
{
    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 20);
        player.OpenFromMenu("buttonRelic");
        player.Click("registerSlots1/spriteButtonBG");
        Confirm(player, "slot");
        Look(player, "too-poor");
        player.Click("Button_1");
        player.WaitForText("Handful of Diamonds");
        Look(player, "diamonds");
    }
}
