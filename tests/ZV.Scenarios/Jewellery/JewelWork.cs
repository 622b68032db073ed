/*
 * Works through the enchant, combine and box tabs of the jewellery window with one stock of
 * jewels. Play receives the stacks and hands their indexes on. Enchant runs first, as its checks
 * count from the opening 100,000 gold and 20 rubies; Combine then locks the rubies that are left,
 * and Keep puts one of them in the box. The checks use absolute numbers, so a change to the
 * opening amounts must be carried through to them.
 */
using ZV.Network;
using ZV.UI;
using static ZParam3.ZParamData_Ziv.AchievementMission;

namespace ZV.Scenarios;

/// <summary>Enchants jewels by chance and for certain, combines some and keeps one in the jewellery box.</summary>
public sealed class JewelWork : Scenario
{
    private static int Gold => Holdings.Gold;

    protected override void Play(Player player)
    {
        player.StartInField();
        player.SetFunds(CurrencyType.Gold, 100_000);
        var rubies = player.Receive("Ruby", 20);
        var emeralds = player.Receive("Emerald", 9);
        var topaz = player.Receive("Topaz", 2);
        var dust = player.Receive("Polishing Dust", 6);
        player.OpenFromMenu("buttonJewellery");
        player.Click("menuTabs1");
        player.Click("bagTabs3");
        Enchant(player, rubies, emeralds, dust);
        Combine(player, rubies, emeralds, topaz);
        Keep(player, rubies);
    }

    private static void Enchant(Player player, long rubies, long emeralds, long dust)
    {
        // Clicking the same stack again adds another ruby from it. The emerald comes last to draw
        // the refusal awaited below.
        foreach (var idx in new[] { rubies, rubies, rubies, rubies, rubies, emeralds })
            player.ClickItem(idx);
        player.WaitForText("cannot enchant this one");
        player.Click("leftSocket/slot");
        player.Picture("enchant", "Materials (3)");
        player.Click("btnEnchant");
        player.Shot("enchant-confirm");
        player.Click("beginButton");
        player.Picture("enchant-result", "Enchant Result");
        player.Click("btnOK");
        // Three attempts are made with three materials, at 2,000 gold each.
        Assert.Equal(100_000 - 6000, Gold);

        // The enchanted ruby has left its stack and has an index that Receive never returned, so
        // it is found by its level. Single also fails if there are two.
        var raised = Holdings.Bag.GetAllItems(item => item.EnchantLV == 3).Single().Idx;
        player.Click("confirmEnchantToggle");
        player.ClickItem(raised);
        player.ClickItem(rubies);
        player.Click("Button_Max");
        player.Click("ButtonOK");
        player.Click("checkCountToggle");
        // Gold drops to zero while the dust is placed and then returns to the 94,000 left from the
        // first run, so the window has to follow a change of funds with the materials already laid
        // out.
        player.SetFunds(CurrencyType.Gold, 0);
        player.ClickItem(dust);
        player.EarnGold(94_000);
        player.Shot("sure-enchant");
        player.Click("btnEnchant");
        player.Confirm();
        player.Confirm(text: "has been enchanted");
        // Of the 20 rubies the first run used four, the jewel itself and three materials, and this
        // one eight more.
        Assert.Equal(8, Holdings.Bag.GetItemByIdx(rubies)!.ItemStack);
        // Three attempts by chance and one for certain. The certain one counts once, although it
        // lifts the ruby from level 3 to 5.
        Assert.Equal(3 + 1, HeroJournal.Current.EverDone(AM_EnchantjewelCount));

        // Only the protected attempt is made, and only that one is paid for.
        player.Click("confirmEnchantToggle");
        // The order matters: the level 5 ruby goes in first as the one to enchant, then two rubies
        // as material, but dust for one attempt.
        foreach (
            var idx in new[]
            {
                Holdings.Bag.GetAllItems(item => item.EnchantLV == 5).Single().Idx,
                rubies,
                rubies,
                dust,
            }
        )
            player.ClickItem(idx);
        player.Click("btnEnchant");
        player.WaitForText("may break");
        Assert.True(player.Sees("6,000"));
        player.GoBack();

        // Offline nothing ever breaks.
        var wreck = Holdings.Bag.GetAllItems(item => item.EnchantLV == 5).Single().DBData;
        // The window's answer handler is therefore called directly with a failed result, built on
        // the ruby's own record so that the bag and the answer agree.
        wreck.BreakCount = 1;
        WorldScreen
            .Window<WinJewellery>()!
            .OnReceiveEnchantJewel(
                [(byte)Shared.Error_Jewel.FAILED_BROKEN_ENCHANT_JEWEL],
                new() { ResultItemData = wreck, IsBroken = true },
                MainHero.Power
            );
        player.Picture("broken", "A broken jewel cannot be enchanted");
        player.Click("btnOK");
        // After the result is closed the broken ruby must have left the window, which asks for a
        // jewel again.
        Assert.True(player.Sees("Choose a jewel"));
    }

    private static void Combine(Player player, long rubies, long emeralds, long topaz)
    {
        player.Click("menuTabs2");
        player.ClickItem(rubies);
        // The first click adds a ruby to the combination; the long press opens its details, where
        // it is locked. Locking must take it out again.
        player.ClickItem(rubies, heldSeconds: 1.5f);
        player.Tap("btnLock", "locked");
        player.GoBack();
        Assert.False(WorldScreen.Widget<WigJewelleryCompose>()!.IsAlreadyAddedItem(rubies));

        foreach (var idx in new[] { emeralds, topaz, emeralds, emeralds, emeralds })
            player.ClickItem(idx);
        player.Shot("combine");
        var jewels = Count();
        player.Click("BtnBeginCompose");
        player.Picture("combine-confirm", "Rare or enchanted");
        player.Click("beginButton");
        player.Confirm("combined", "Jewels Combined");
        // Stack sizes are summed because one stack holds many jewels. A loss of two is what three
        // jewels turned into one would give.
        Assert.Equal(jewels - 2, Count());

        static int Count() => Holdings.Bag.GetAllItems(item => item.IsJewel).Sum(item => item.ItemStack);
    }

    private static void Keep(Player player, long rubies)
    {
        player.Click("menuTabs3");
        player.Click("pageBtnList1");
        player.Confirm(text: "cannot be used yet");
        // The rubies are still locked from Combine, and the box must accept one all the same.
        player.ClickItem(rubies);
        player.ClickText("Place");
        player.WaitUntil(() => Holdings.Bag.JewelleryBoxSlotDatas.Count == 1);
        player.Wait(3);
        player.Click("sortButtonPopup");
        player.Shot("box");
        player.Click("sortButtons1");
        foreach (var drop in new[] { "dropButtons0", "dropButtons1" })
            player.Tap(drop, drop);
        player.Tap("dropButtons1");

        // Read before the purchase, so that the check asks for one more slot and not for a fixed
        // number.
        var slots = Holdings.Bag.JewelleryBoxEquipCount;
        player.SetFunds(CurrencyType.Dia, 1000);
        player.Click("boardSlotCntChargeBtn");
        player.Confirm("buy-slots");
        player.Confirm();
        Assert.Equal(slots + 1, Holdings.Bag.JewelleryBoxEquipCount);
        player.Click("equipSlotList0");
        player.ClickText("Take Off");
        player.WaitUntil(() => Holdings.Bag.JewelleryBoxSlotDatas.Count == 0);
    }
}
