/*
 * Starts a newcomer at a set level with a set purse, then raises a sword, a jewel, a talisman, a
 * relic, a costume, a mount and a fairy. Everything needed is bought on the way, so the purse has
 * to last for all the steps together. Forge must come before SetJewel, which looks for the
 * promoted sword by its new name. Each step opens its own window from the menu and ends by
 * checking the item or waiting for the message of success.
 */
using static ZV.Scenarios.BagSteps;

namespace ZV.Scenarios;

/// <summary>A new hero who has nothing but gold buys and raises one thing of every kind.</summary>
public sealed class GrowFromGold : Scenario
{
    /// <summary>
    /// How many talisman cases are bought, and so how many talismans must come out.
    /// </summary>
    private const int Cases = 8;
    private const int Purse = 2_000_000;
    private const short Level = 13;

    protected override void Play(Player player)
    {
        player.StartAsNewcomer();
        player.ReachLevel(Level);
        player.SetFunds(CurrencyType.Gold, Purse);

        Forge(player);
        SetJewel(player);
        LayTalisman(player);
        RegisterRelic(player);
        MakeCostume(player);
        RaiseMount(player);
        RaiseFairy(player);
    }

    /// <summary>
    /// Takes the sword to level 5, breaks its limit, goes on to level 6 and then promotes it. The
    /// level work is split because the limit break lies between the two.
    /// </summary>
    private static void Forge(Player player)
    {
        player.Buy("Steel Greatsword");
        player.Buy("Fine Weapon Stone x10", 4);
        player.Buy("Weapon Promotion x5", 2);
        player.Buy("Steel Weapon Limit Breaker", 2);
        var sword = Owned("Steel Greatsword");
        player.OpenFromMenu("buttonBlacksmith");
        Enchant(player, sword, 5);

        player.Click("workTabs1");
        player.Register(sword);
        player.Register(Owned("Steel Weapon Limit Breaker"));
        player.Work("break", "objRunButton", "Button_1", "button");
        Assert.Equal(1, sword.BreakLimitCount);

        // Back to the first tab, where the sword has to be placed anew before the sixth level.
        player.Click("workTabs0");
        Enchant(player, sword, 6);
        player.Click("workTabs2");
        player.Register(sword);
        player.Work("promotion", "runButton", "button");
        player.Shot("promoted");
        // The same Item object now carries another ZParamID, so its name has changed while the
        // reference still holds.
        Assert.Equal("Runed Greatsword", Names.Item(sword.ZParamID));
    }

    /// <summary>Step by step. An attempt may fail, and is made again: the sword stays on the anvil.</summary>
    private static void Enchant(Player player, Item sword, int level)
    {
        // Placed once, outside the loop. If the level is already reached, nothing more is pressed.
        player.Register(sword);
        while (sword.EnchantLV < level)
            player.Work("enchant", "gobjBtnEnchant", "btnOK");
    }

    /// <summary>
    /// Drills a socket, sets a jewel that fits it and combines two of those left over.
    /// </summary>
    private static void SetJewel(Player player)
    {
        // Two of each shape are bought because the socket's shape is known only after drilling.
        // With one of the six set, five remain, enough for the two to be combined.
        foreach (var goods in new[] { "Chipped Ruby", "Chipped Sapphire", "Chipped Emerald" })
            player.Buy(goods, 2);
        player.Buy("Weapon Drill");
        var sword = Owned("Runed Greatsword");
        player.OpenFromMenu("buttonJewellery");
        player.Register(sword);
        player.Click("sockets0/iconBack");
        player.Click("unlockButton");
        player.Confirm();
        player.Wait(3);

        // Single also checks that drilling made exactly one socket.
        var shapeOfSocket = sword.DBData.JewelLinkList.Single().SocketType;
        var jewel = Holdings.Bag.haveAllItemList.First(item => item.IsJewel && Fits(item, shapeOfSocket));
        player.Click("sockets0/iconBack");
        player.ClickItem(jewel.Idx);
        player.ClickText("Place");
        player.Click("equipButton");
        player.WaitUntil(() => sword.HasJewel);
        player.Shot("jewel");

        // Taken after the jewel is in place, so that the one in the sword is not offered for
        // combining.
        var loose = Holdings.Bag.haveAllItemList.Where(item => item.IsJewel && !item.IsEquipped()).Take(2).ToList();
        player.Click("menuTabs2");
        loose.ForEach(item => player.ClickItem(item.Idx));
        player.Click("BtnBeginCompose");
        player.Click("beginButton");
        player.Confirm("combined", "Jewels Combined");
    }

    /// <summary>
    /// Numbers the shapes 0, 1 and 2 and compares that with the socket's distance from
    /// SocketType.Quadrangle. A triangle, being 1, fits the type one above it; any subcategory not
    /// named counts as 2.
    /// </summary>
    private static bool Fits(Item jewel, int socket) =>
        jewel.SubCategory switch
        {
            IC_Sub_jewellery_Quardrangle => 0,
            IC_Sub_jewellery_Triangle => 1,
            _ => 2,
        }
        == socket - (int)SocketType.Quadrangle;

    /// <summary>
    /// Opens all the cases at once, puts one talisman on and feeds it a second.
    /// </summary>
    private static void LayTalisman(Player player)
    {
        player.Buy("Talisman Case", Cases);
        player.Buy("Clay Talisman Ink x10");
        player.OpenFromMenu("buttonBag");
        player.Click("tabs3");
        player.ClickItem(Owned("Talisman Case").Idx);
        player.ClickText("Use");
        player.Click("Button_Max");
        player.Click("ButtonOK");
        player.Confirm("talismans");
        var talismans = Me.TalismanContainer.GetInvenList();
        Assert.Equal(Cases, talismans.Count);

        // A talisman feeds on those of its own grade.
        var plain = talismans.FindAll(talisman => Design.GetData_Item(talisman.ZParamID)!.Grade == 1);
        // At least two of the eight must be of grade 1. Their indexes are kept, since the second
        // is used up and the first is looked up again at the end.
        var (first, second) = (plain[0].ItemIdx, plain[1].ItemIdx);
        player.OpenFromMenu("buttonTalisman");
        // The first is put on by dragging it from the list to the slot, which is then tapped to
        // select it for strengthening.
        player.Drag(player.SlotOf("item_area", first), player.PointOf("list_slot6"));
        player.Wait(1);
        player.Tap("list_slot6");
        player.Tap("ButtonEnchant");
        player.ClickAt(player.SlotOf("item_area", second));
        player.Tap("ButtonMaterialRegist");
        player.Tap("gobjBtnEnchant");
        player.Wait(4);
        player.Tap("EnchantResult/button", "talisman");
        Assert.Equal(1, Me.TalismanContainer.GetTalismanDataByIdx(first)!.EnchantLevel);
    }

    private static void RegisterRelic(Player player)
    {
        player.Buy("Sealed Urn");
        player.OpenFromMenu("buttonRelic");
        // The urn is found with SlotOf, which takes any kind of list, and not with ClickItem,
        // which needs a WigHaveItemArea.
        player.ClickAt(player.SlotOf("RelicBag", Owned("Sealed Urn").Idx));
        player.ClickText("Place");
        player.Picture("relic");
        Assert.True(Holdings.Bag.relicRegisterSlots[0].ItemZParamID > 0);
    }

    private static void MakeCostume(Player player)
    {
        player.Buy("Parade Dress Pattern x5", 2);
        player.OpenFromMenu("buttonCostume");
        player.Tap("Card0");
        player.Tap("btnActive");
        player.Wait(5);
        player.Tap("btnEquip", "costume");
        // Exactly one costume may be worn, and it must be at level 1.
        Assert.True(Me.CostumeContainer.GetEquippedCostumeData() is [{ EnchantLevel: 1 }]);
    }

    /// <summary>
    /// Relies on the message alone: Confirm is given the text that must appear.
    /// </summary>
    private static void RaiseMount(Player player)
    {
        player.Buy("Roan Courser");
        player.Buy("Spirit Spark x5");
        player.OpenFromMenu("buttonRide");
        player.Click("enableEnchantButton");
        player.Click("essenceItemUIInfos0");
        player.Click("btnMax");
        // The path picks this button out from the one of the same name that opened the panel.
        player.Click("left_transform/enableEnchantButton");
        player.Confirm("mount", "Enchantment Complete");
        player.Click("closeButton");
    }

    private static void RaiseFairy(Player player)
    {
        player.Buy("Ember");
        // Bought twice, for ten pollen in all.
        player.Buy("Faint Sun Pollen x5", 2);
        player.OpenFromMenu("buttonPet");
        player.Click("enableEnchantButtonObject");
        player.Click("enableEnchantButton");
        player.Confirm("fairy", "Enchantment Complete");
    }
}
