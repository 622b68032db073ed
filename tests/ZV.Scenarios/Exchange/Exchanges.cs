namespace ZV.Scenarios;

/// <summary>Exchanges armour, dragon blood and fairy wishes, and is refused while materials are short.</summary>
public sealed class Exchanges : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.SetFunds(CurrencyType.Gold, 500_000);
        var helm = player.Receive("Dragonbone Helm", change: record => record.EnchantLevel = 5);
        Me.EventContainer.UpdateEventProbData(
            new() { EventType = ProbControlType.ProbControlType_ImmortalDragonBloodSynthesis_1 }
        );
        var grown = player.Receive(
            "Dragonbone Gauntlets",
            change: record => record.GrowthAttributeDataList = [new() { GrowthLevel = 2 }]
        );
        player.OpenFromMenu("buttonExchange");
        player.Wait(2);
        player.ClickItem(grown);
        player.Click("ButtonRegister");
        player.WaitForText("growth and jewels will be lost");
        player.GoBack();
        player.ClickItem(helm);
        player.Click("ButtonRegister");
        player.Confirm("armour-losses", "jewels will be lost");
        player.Shot("armour");
        Assert.False(player.CanClick("BtnBeginExchange"));
        player.Receive("Ancient Dragon Scale", 4);
        player.Receive("Bloodstone", 20);
        player.Click("exchangeItemSlotList0");
        player.ClickItem(helm);
        player.Click("ButtonRegister");
        player.Confirm();
        player.Click("BtnBeginExchange");
        player.Picture("armour-result", "Elder Dragonbone Helm");
        player.Click("button");
        Assert.True(Holdings.Bag.GetItemByIdx(helm) is null);

        player.Receive("Dragon Orb", 2);
        long[] bloods = [.. Enumerable.Range(0, 4).Select(_ => player.Receive("Immortal Weapon Blood I"))];
        player.ClickText("Dragon Blood");
        player.Click("bagTabs0");
        foreach (var blood in bloods)
        {
            player.ClickItem(blood);
            player.ClickText("Exchange");
        }
        player.Shot("blood");
        player.Click("BtnBeginSynthesis");
        player.Confirm();
        player.Picture("blood-result", "Synthesis Result");
        player.GoBack();
        Assert.Equal(300_000, Holdings.Gold);

        player.ClickText("Materials");
        player.Picture("materials");

        var wishes = player.Receive("Dewdrop Wish", 7);
        player.ClickText("Fairies");
        player.Shot("pieces-empty");
        player.ClickText("Ember Wish");
        player.ClickItem(wishes, "haveItemArea");
        player.Shot("pieces");
        player.Click("BtnBeginExchange");
        player.Click("btnMax");
        player.Shot("pieces-count");
        player.Click("btnRunExchange");
        player.Picture("pieces-result", "Exchange Complete");
        Assert.True(player.Sees("You receive 3"));
        player.Click("btnOK");

        player.ClickItem(wishes, "haveItemArea");
        player.Click("BtnBeginExchange");
        player.Click("btnRunExchange");
        player.WaitForText("not have enough materials");
        Assert.Equal(1, Holdings.Bag.GetItemByIdx(wishes)!.ItemStack);
        player.Click("btnClose");

        // A piece's popup in the bag opens the exchange with that piece as the one to get.
        var last = player.Receive("Sunspark Wish");
        player.OpenFromMenu("buttonBag");
        player.Click("tabs3");
        player.ClickItem(last);
        player.ClickText("Exchange");
        player.Picture("from-bag", "Choose the piece to give");
    }
}
