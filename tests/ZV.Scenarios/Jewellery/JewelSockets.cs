/*
 * Follows one sword through the life of its sockets in the jewellery window. The stages build on
 * each other: the refusal needs a bag without drills, the replacement a jewel already set, and the
 * extraction the jewel enchanted just before. The sword's index stays the same throughout, so each
 * check reads the sword afresh from Holdings.Bag.
 */
namespace ZV.Scenarios;

/// <summary>
/// Is refused a socket without drills, then opens three, sets and replaces a jewel, enchants it in place and extracts
/// it.
/// </summary>
public sealed class JewelSockets : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.SetFunds(CurrencyType.Gold, 100_000);
        var sword = player.Receive("Immortal Greatsword");
        var topaz = player.Receive("Topaz", 4);
        player.Receive("Ruby", 4);
        player.Receive("Sapphire", 2);
        player.OpenFromMenu("buttonJewellery");
        player.Wait(2);
        player.Shot("empty");
        player.ClickItem(sword);
        player.Click("ButtonRegister");
        // Two sockets are chosen before the unlock, so a single confirmation later opens both.
        player.Click("sockets0/iconBack");
        player.Click("sockets1/iconBack");
        player.Shot("closed");
        player.Tap("unlockButton", "no-drills");
        Assert.False(player.CanClick("Button_1"));
        player.GoBack();

        var drills = player.Receive("Weapon Drill", 5);
        player.Click("unlockButton");
        player.Confirm();
        player.Wait(3);
        Assert.Equal(2, Holdings.Bag.GetItemByIdx(sword)!.DBData.JewelLinkList.Count);
        // Three of the five drills are used, leaving 2, and the two sockets cost 5,750 and 11,500
        // gold, leaving 82,750.
        Assert.Equal(2, Holdings.Bag.GetItemByIdx(drills)!.ItemStack);
        Assert.Equal(100_000 - 5750 - 11_500, Holdings.Gold);

        player.Tap("switchButton");
        player.Click("sockets2/iconBack");
        player.WaitForText("The third socket comes to an item");
        player.Tap("switchButton");
        player.Click("sockets0/iconBack");
        player.ClickItem(topaz);
        player.ClickText("Place");
        player.Shot("pending");
        player.Click("equipButton");
        player.WaitUntil(() => Holdings.Bag.GetItemByIdx(sword)!.HasJewel);

        // Both jewels are topazes, so only the index tells them apart. After the replacement the
        // first must be gone from the bag, not returned to it.
        var replaced = Holdings.Bag.GetItemByIdx(sword)!.FilledSockets.Single().ItemIdx;
        player.Wait(2);
        player.Click("sockets0/jewelSlot");
        player.ClickItem(topaz);
        player.ClickText("Place");
        player.Click("equipButton");
        player.Confirm("replace");
        Assert.NotEqual(replaced, Holdings.Bag.GetItemByIdx(sword)!.FilledSockets.Single().ItemIdx);
        Assert.Null(Holdings.Bag.GetItemByIdx(replaced));

        // Written straight into the item's record, this grants the third socket that the window
        // refused above, so sockets2 can now be unlocked.
        Holdings.Bag.GetItemByIdx(sword)!.DBData.ExtraSocketCount = 1;
        player.Receive("Weapon Drill", 20);
        player.Click("switchButton");
        player.Click("sockets2/iconBack");
        player.Shot("back");
        player.Click("unlockButton");
        player.Confirm();
        player.Wait(3);
        Assert.Equal(3, Holdings.Bag.GetItemByIdx(sword)!.DBData.JewelLinkList.Count);

        player.Click("menuTabs1");
        player.Click("bagTabs0");
        player.ClickItem(sword);
        player.Shot("choose-socket");
        player.Click("socketSelectSlots0/btnRegistration");
        player.ClickItem(topaz);
        player.Click("btnEnchant");
        player.Click("beginButton");
        player.Click("btnOK");

        // The bag's popup leads here too, with the item registered.
        player.OpenFromMenu("buttonBag");
        player.ClickItem(sword);
        player.Click("sideButtons3");
        player.Click("sockets0/jewelSlot");
        player.Click("extractionButton");
        player.Confirm("extract");
        Assert.False(Holdings.Bag.GetItemByIdx(sword)!.HasJewel);
        // The pattern matches when exactly one jewel has level 1, so the enchantment must have
        // outlived the extraction, and that jewel must no longer count as equipped.
        Assert.True(
            Holdings.Bag.GetAllItems(item => item is { IsJewel: true, EnchantLV: 1 }) is [var freed]
                && !freed.IsEquipped()
        );
    }
}
