using ZV.UI;

namespace ZV.Scenarios;

/// <summary>Exchanges armour, dragon blood and fairy wishes, and is refused while materials are short.</summary>
public sealed class Exchanges : BagScenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        Me.CurrencyContainer.SetCurrency(CurrencyType.Gold, 500_000, 0, 0);
        var helm = Give("Dragonbone Helm");
        Me.EventContainer.UpdateEventProbData(
            new() { EventType = ProbControlType.ProbControlType_ImmortalDragonBloodSynthesis_1 }
        );
        WorldScreen.Menu!.OpenMainMenu(WinID.Exchange, 0);
        player.Wait(2);
        ClickItem(player, helm);
        player.Click("ButtonRegister");
        player.Shot("armour");
        Assert.False(player.Find("BtnBeginExchange")!.GetComponent<ButtonHandler>()!.IsEnabled);
        Give("Ancient Dragon Scale", 4);
        Give("Bloodstone", 20);
        player.Click("exchangeItemSlotList0");
        ClickItem(player, helm);
        player.Click("ButtonRegister");
        player.Click("BtnBeginExchange");
        player.Picture("armour-result", "Elder Dragonbone Helm");
        player.Click("button");
        Assert.True(Bag.GetItemByIdx(helm) is null);

        Give("Dragon Orb", 2);
        long[] bloods = [.. Enumerable.Range(0, 4).Select(_ => Give("Immortal Weapon Blood I"))];
        player.ClickText("Dragon Blood");
        player.Click("bagTabs0");
        foreach (var blood in bloods)
        {
            ClickItem(player, blood);
            player.Click("actions8");
        }
        player.Shot("blood");
        player.Click("BtnBeginSynthesis");
        player.Confirm();
        player.Picture("blood-result", "Synthesis Result");
        player.Press(Key.Escape);
        Assert.Equal(300_000, Me.getCurrency(CurrencyType.Gold));

        player.ClickText("Materials");
        player.Picture("materials");

        var wishes = Give("Dewdrop Wish", 7);
        player.ClickText("Fairies");
        player.Shot("pieces-empty");
        player.ClickText("Ember Wish");
        ClickItem(player, wishes, "haveItemArea");
        player.Shot("pieces");
        player.Click("BtnBeginExchange");
        player.Click("btnMax");
        player.Shot("pieces-count");
        player.Click("btnRunExchange");
        player.Picture("pieces-result", "Exchange Complete");
        Assert.True(player.Sees("You receive 3"));
        player.Click("btnOK");

        ClickItem(player, wishes, "haveItemArea");
        player.Click("BtnBeginExchange");
        player.Click("btnRunExchange");
        player.WaitForText("not have enough materials");
        Assert.Equal(1, Bag.GetItemByIdx(wishes)!.ItemStack);
        player.Click("btnClose");

        // A piece's popup in the bag opens the exchange with that piece as the one to get.
        var last = Give("Sunspark Wish");
        OpenBag(player);
        player.Click("tabs3");
        ClickItem(player, last);
        player.Click("actions6");
        player.Picture("from-bag", "Choose the piece to give");
    }
}
