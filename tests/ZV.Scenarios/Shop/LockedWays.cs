using ZV.UI;

namespace ZV.Scenarios;

/// <summary>A way to a feature that is still locked says so and leads nowhere, and the menu goes on working.</summary>
public sealed class LockedWays : BagScenario
{
    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 2);
        player.OpenFromMenu("buttonBlacksmith");
        ClickItem(player, Holdings.Bag.refEquipItemList.First(item => item.IsEquipment).Idx);
        player.Click("ButtonRegister");
        player.Wait(1);
        player.Shot("smithy");
        player.Click("wig_enchant/btnPurchase");
        player.WaitForText("Merchants: opens at level 3.");
        player.Shot("refused");
        Assert.NotNull(WorldScreen.IfOpen<WinItemWork>());

        player.Press(Key.Escape);
        player.Wait(1);
        player.Click("buttonMainMenu");
        player.Wait(1);
        player.Shot("menu");
        Assert.True(WigMainMenu.IsMenuOpen);
    }
}
