using ZV.Network;

namespace ZV.Scenarios;

/// <summary>With a full bag, goods wait in the mailbox, and only what has room is taken out.</summary>
public sealed class FullBag : Scenario
{
    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 10);
        player.SetFunds(CurrencyType.Gold, 5000);
        while (Holdings.Bag.GetRemainStorageCount(makeZero: true) > 0)
            player.Receive("Worn Greatsword");
        var held = Holdings.Bag.haveAllItemList.Count;
        player.OpenFromMenu("buttonRelayShop");
        player.ClickText("General Store");
        player.ClickText("Armoury");
        player.ClickGoods(0);
        player.Confirm("question");
        player.Confirm("receipt");
        player.ClickGoods(0);
        player.Confirm();
        player.Confirm();
        Assert.Equal(held, Holdings.Bag.haveAllItemList.Count);

        Holdings.Bag.RemoveItem(Holdings.Bag.haveAllItemList[^1].Idx);
        player.OpenFromMenu("buttonMail");
        player.Picture("mail");
        player.Tap("allReceiveButton", "collected");
        Assert.Equal(held, Holdings.Bag.haveAllItemList.Count);
        player.CloseAll();

        Holdings.Bag.RemoveItem(Holdings.Bag.haveAllItemList[^1].Idx);
        player.SetFunds(CurrencyType.JewelBoxSize, 0);
        HeroJournal.Current.SendMail([CostSets.Of((int)CostType.CT_Item, Player.ItemCalled("Ruby"), 1)]);
        player.OpenFromMenu("buttonMail");
        player.Tap("receiveButton");
        player.Confirm("jewel", "Your jewel bag is full.");
        player.Tap("allReceiveButton");
        player.Tap("btnOk");
        Holdings.Bag.RemoveItem(Holdings.Bag.haveAllItemList[^1].Idx);
        player.Tap("allReceiveButton", "nothing-collected");
        Assert.False(player.Sees("You received the following."));
        Assert.True(player.Sees("Your jewel bag is full."));
        player.CloseAll();
        TakeTwoThingsWithRoomForOne(player);
    }

    /// <summary>What finds no room comes as a new letter, above the one that has been taken.</summary>
    private static void TakeTwoThingsWithRoomForOne(Player player)
    {
        while (Holdings.Bag.GetRemainStorageCount(makeZero: true) > 1)
            player.Receive("Worn Greatsword");
        HeroJournal.Current.SendMail([CostSets.Of((int)CostType.CT_Item, Player.ItemCalled("Traveller's Bundle"), 1)]);
        player.OpenFromMenu("buttonMail");
        player.Tap("receiveButton");
        player.Confirm();
        player.Picture("taken", "Collected", "6d 23h");
        Assert.False(player.Sees("No time limit"));
    }
}
