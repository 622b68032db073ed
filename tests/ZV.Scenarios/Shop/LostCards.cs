using Shared;
using ZV.Network;
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>The wish for more cards of a box is lost with the connection, and the player finds the way back.</summary>
public sealed class LostCards : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.SetFunds(CurrencyType.Dia, 2000);
        player.OpenFromMenu("buttonCashShop");
        player.ClickText("Treasures");
        player.ClickGoods(3);
        player.Click("Button_1");
        player.WaitUntil(() => player.CanClick("button_allopen"));
        while (player.CanClick("button_allopen"))
            player.Tap("button_allopen");
        StagedServer.Take(new DeafServer());
        player.Click("button_again");
        player.Confirm();
        player.Wait(1);
        LostConnection.Lose(player);
        Assert.False(RandomOpenUI.IsOpen);
        player.CloseAll();
    }

    private sealed class DeafServer
    {
        public static void ReqPurchasShopGoods(
            ShopGoods goods,
            int group,
            GameReceiver.ResPurchasShopGoodsCallbackDelegate? callback
        ) { }
    }
}
