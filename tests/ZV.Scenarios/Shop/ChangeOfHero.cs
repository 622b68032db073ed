namespace ZV.Scenarios;

/// <summary>A mirror and a deed from the shop let the lobby change a hero's looks and name; a megaphone is found from the chat.</summary>
public sealed class ChangeOfHero : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.Press(Key.Enter);
        player.Wait(1);
        if (!player.CanClick("ButtonMegaphoneEnable"))
            player.Tap("objChatInputButton");
        player.Picture("chat");
        player.Click("ButtonMegaphoneEnable");
        player.Confirm("no-megaphone");
        player.Picture("megaphones", "Megaphone x5");

        player.Buy(1704);
        Use(player, 1704);
        Assert.True(player.CanClick("btnShapeChange") && !player.CanClick("btnNameChange"));

        player.EnterWorld();
        player.Buy(1705);
        Use(player, 1705);
        player.Tap("btnNameChange", "name");
    }

    private static void Use(Player player, int goods)
    {
        player.OpenFromMenu("buttonBag");
        player.Click("tabs3");
        player.ClickItem(Holdings.Bag.GetItemByZParam(Design.GetData_ShopGoods(goods)!.GoodsParam)!.Idx);
        player.Click("actions5");
        player.Confirm();
        player.WaitForLobby();
        player.Wait(3);
    }
}
