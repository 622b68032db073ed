namespace ZV.Scenarios;

/// <summary>Whoever lacks diamonds is led to the shelf that has them.</summary>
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
    }
}
