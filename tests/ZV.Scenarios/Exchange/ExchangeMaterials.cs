namespace ZV.Scenarios;

/// <summary>Exchanges bloodstones up to a weekly limit, and is refused what it cannot pay for.</summary>
public sealed class ExchangeMaterials : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        var stones = player.Receive("Bloodstone", 35);
        player.OpenFromMenu("buttonExchange");
        player.ClickText("Materials");
        player.ClickText("35");
        player.ClickText("Weapon Dragon Blood");
        player.Shot("offers");
        player.Click("BtnBeginExchange");
        player.Shot("count");
        player.Click("btn_confirm");
        player.Picture("result", "Exchange Complete");
        player.Click("btnOK");
        Assert.Equal(5, Holdings.Bag.GetItemByIdx(stones)!.ItemStack);

        player.ClickText("5");
        player.WaitForText("Limit: 1/1");
        player.ClickText("Ancient Dragon Scale");
        player.Shot("refused");
        Assert.False(player.CanClick("BtnBeginExchange"));
    }
}
