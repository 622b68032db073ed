using ZV.UI;

namespace ZV.Scenarios;

/// <summary>A way to a feature that is still locked says so and leads nowhere, and the menu goes on working.</summary>
public sealed class LockedWays : Scenario
{
    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 2);
        ContentsGate.InfoOf(ContentsVersionController.ContentsType.RelayShop)!.dataContentsControll.OpenLV = 3;
        player.OpenFromMenu("buttonBlacksmith");
        player.Register(Holdings.Bag.refEquipItemList.First(item => item.IsEquipment));
        player.Picture("smithy");
        player.Click("wig_enchant/btnPurchase");
        player.Picture("refused", "Merchants: opens at level 3.");
        Assert.NotNull(WorldScreen.IfOpen<WinItemWork>());

        player.GoBack();
        player.Tap("buttonMainMenu", "menu");
        Assert.True(WigMainMenu.IsMenuOpen);
    }
}
