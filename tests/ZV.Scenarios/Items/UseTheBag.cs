/*
 * Takes one hero through the bag window, from sorting and wearing to selling and buying room. Play
 * receives the first items, checks the name order and then calls the steps in a fixed order,
 * because they lean on one another: Discard needs the sword that Wear put on, OpenChest the tab
 * that ChooseReward left open, and DrinkUnasked the quick slot that FillPocket filled. Items are
 * handed from step to step by the index Receive returns, and results are read back from the shared
 * Holdings.
 */
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>
/// Wears a set, locks, sells and dismantles spares, fills the pocket and drinks, and opens a choice box.
/// </summary>
public sealed class UseTheBag : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        // The offers to wear things would lie over the bag, and take its back key.
        Options.SetOptionValue(GameOptionType.Option_Game_AutoEquip, 0);
        // The ruby has to exist before the helm, whose socket list refers to it by index. It is
        // marked as equipped because it sits in that socket; the helm's second socket names no
        // item.
        var ruby = player.Receive("Ruby", change: jewel => jewel.IsEquipped = true);
        var sword = player.Receive("Runed Greatsword");
        var spare = player.Receive("Iron Greatsword");
        var scrap = player.Receive("Worn Greatsword");
        var helm = player.Receive(
            "Runed Helm",
            change: item =>
                item.JewelLinkList = [
                    new()
                    {
                        Socket = 1,
                        SocketType = 1,
                        ItemIdx = ruby,
                    },
                    new() { Socket = 2, SocketType = 2 },
                ]
        );
        // The set's pieces are picked from the design table by grade, set group and hero, so a
        // change in that table changes what the bag holds here.
        foreach (
            var row in Design
                .GetAllData_Item()
                .Values.Where(row => row is { Grade: 3, SetOptionGroup: 1, EquipHero: (int)_ID_Hero.H_Warrior })
        )
            player.Receive(Names.Item(row.ID));
        player.OpenFromMenu("buttonBag");
        player.Click("currentSort");
        player.Shot("bag");
        player.GoBack();
        player.Click("currentSort");
        player.ClickText("Name");
        var grid = player.Find("wig_haveItemArea")!.GetComponent<WigHaveItemArea>()!;
        // The three greatswords take cells 0, 1 and 2 as Worn, Runed, Iron, which is descending by
        // name, with the other things received behind them.
        Assert.Equal(
            [0, 1, 2],
            new[] { scrap, sword, spare }.Select(idx => grid.GetItemSlot(idx)!.RefItemCellData!.index)
        );

        Wear(player, sword, helm);
        Discard(player, sword, spare, scrap);
        ChooseReward(player);
        OpenChest(player);
        FillPocket(player);
        DrinkUnasked(player);
        player.OpenFromMenu("buttonBag");
        SellOneAndEnlarge(player);
        Restock(player);
    }

    private static void Wear(Player player, long sword, long helm)
    {
        // Read before the sword goes on, so that the wait below can demand a rise in power as well
        // as the equipped flag.
        long power = MainHero.Power;
        player.ClickItem(sword);
        player.Click("ItemDetailInfo_Have/ButtonEquip");
        player.WaitUntil(() => Holdings.Bag.GetItemByIdx(sword)!.IsEquipped() && MainHero.Power > power);
        // The helm is not clicked by hand; auto-equip must choose this very helm, the one with the
        // ruby, for the wait to end.
        player.Click("objButtonAutoEquip");
        player.WaitUntil(() => Holdings.Bag.GetItemByIdx(helm)!.IsEquipped());
        player.Wait(4);
        player.Tap("tabs1", "dressed");
        player.Click("viewButtons3");
        player.ClickItem(helm);
        player.Shot("set-and-sockets");
        player.Tap("SocketIcon", "jewel");
        player.Click("PotionDetailInfo_Equip/objButtonClose");
        var socket = player.PointOf("SocketIcon");
        player.Drag(socket, socket + new Vector2(0, 250));
        player.Picture("set-bonus");
        player.Click("ItemDetailInfo_Equip/objButtonClose");
        foreach (var sheet in new[] { "HeroInfo", "BattleInfo", "BattlePowerBonusInfo" })
            player.Tap(sheet, sheet);

        player.Click("BattleInfo");
        // Back to the first tab, since Wear moved to tabs1 and Discard starts by clicking a weapon
        // in the list.
        player.Click("tabs0");
    }

    private static void Discard(Player player, long worn, long spare, long scrap)
    {
        player.ClickItem(spare);
        player.Tap("btnLock");
        Assert.True(Holdings.Bag.GetItemByIdx(spare)!.IsLock);
        player.Shot("locked");
        // Locking took effect at once, but unlocking goes through a confirmation. The sword must
        // be unlocked here because it is sold further down.
        player.Click("btnLock");
        player.Confirm();
        player.Click("ItemDetailInfo_Have/objButtonClose");

        player.Click("objButtonMulitDecompose");
        player.Tap("wig_itemDecompose/buttonGrade", "grades");
        player.Click("objButtonYes");
        // The whole selection is compared, so choosing by grade fails the check if it also takes
        // the worn sword or the spare one.
        Assert.Equal([scrap], Holdings.Bag.listSelectItem);
        player.Click("wig_itemDecompose/buttonRun");
        player.Confirm("dismantle");
        player.Confirm("dismantled");
        Assert.Null(Holdings.Bag.GetItemByIdx(scrap));
        player.Click("btn_close");

        player.Click("objButtonMulitSell");
        // A worn item must not be selectable for sale. The click is expected to do nothing, which
        // holds because Wear has already put this sword on.
        player.ClickItem(worn);
        Assert.Empty(Holdings.Bag.listSelectItem);
        player.ClickItem(spare);
        player.Shot("selling");
        player.Click("wig_itemSell/buttonRun");
        player.Confirm("sell");
        player.Confirm("sold");
        Assert.Null(Holdings.Bag.GetItemByIdx(spare));
        player.Click("wig_itemSell/button_close");
    }

    private static void DrinkUnasked(Player player)
    {
        // The quick slot stores a ZParam and not an item index, so the stack is looked up anew at
        // each call. Some potions must remain, or the lookup has no item to read.
        int Left() => Holdings.Bag.GetItemByZParam(Holdings.QuickSlots[0])!.ItemStack;
        var before = Left();
        // The potion drunk in FillPocket may still be cooling down. Once that is over, health is
        // cut to a tenth and nothing is clicked, so a smaller stack shows that the game drank by
        // itself.
        player.WaitUntil(() => !CooltimeManager.Instance.HasCoolTime(Holdings.QuickSlots[0]));
        MyHero!.setHP(MyHero.getMaxHP() / 10);
        player.WaitUntil(() => Left() < before);
    }

    private static void Restock(Player player)
    {
        player.Click("tabs4");
        // This is a press held for two seconds. The picture after it looks for a scroll that this
        // scenario never receives.
        player.ClickAt(player.PointOf("useSlots2"), heldSeconds: 2);
        player.Picture("restock", "Scroll of Precision");
    }

    private static void ChooseReward(Player player)
    {
        var crate = player.Receive("Quartermaster's Crate");
        player.Click("tabs3");
        player.ClickItem(crate);
        player.ClickText("Use");
        player.Picture("choice");
        var potion = Player.IdOf("Consume_Potion_3");
        // Counted beforehand, so that the crate's 20 potions are checked as a gain, whatever the
        // hero already carried.
        var held = Holdings.CountOf(potion);
        player.Click("selectButton");
        player.Confirm("chosen", "Cancel");
        player.WaitUntil(() => Holdings.Bag.GetItemByIdx(crate) is null && !player.Sees("Choose Your Reward"));
        Assert.Equal(held + 20, Holdings.CountOf(potion));
        player.Confirm("opened");
    }

    private static void OpenChest(Player player)
    {
        // No tab is clicked first: the chest is looked for on tabs3, where ChooseReward left the
        // bag.
        player.ClickItem(player.Receive("Scout's Chest"));
        player.ClickText("Use");
        player.Click("button_allopen");
        player.Click("Card0");
        player.Picture("won", "Set Bonus");
        player.GoBack();
        player.Click("button_exit");
    }

    private static void FillPocket(Player player)
    {
        var potions = player.Receive("Small Healing Potion", 25);
        var scrolls = player.Receive("Scroll of Might", 3);
        var stones = player.Receive("Magic Stone", 500);
        player.Click("tabs4");
        foreach (var idx in new[] { potions, stones, scrolls })
        {
            player.ClickItem(idx);
            player.ClickText("Place");
        }

        player.Picture("pocket");
        player.Click("slotList0");
        player.WaitUntil(() => Holdings.Bag.GetItemByIdx(scrolls)!.IsEquipped());
        player.GoBack();

        var hero = MyHero!;
        // Three fifths of full health leaves room for the potion to heal, while the exact count of
        // 24 below allows for no second drink.
        var wounded = hero.getMaxHP() * 3 / 5;
        hero.setHP(wounded);
        player.Click("slotButtonList0");
        player.WaitUntil(() => Holdings.Bag.GetItemByIdx(potions)!.ItemStack == 24);
        player.Wait(1);
        // One potion of the 25 is gone by now. A click one second later falls within the cooldown
        // and must not take another, so the stack stays at 24.
        player.Click("slotButtonList0");
        player.Tap("slotButtonList1");
        Assert.Equal(24, Holdings.Bag.GetItemByIdx(potions)!.ItemStack);
        Assert.True(hero.getHP() > wounded);
        player.Shot("quick-slots");
        player.Tap("btnSlide", "quick-slots-folded");
    }

    private static void SellOneAndEnlarge(Player player)
    {
        // Discard sold the earlier Iron Greatsword, so a fresh one is needed for the sale from the
        // item's own popup.
        var sword = player.Receive("Iron Greatsword");
        var scrolls = player.Receive("Scroll of Warding", 4);
        player.Click("tabs4");
        player.ClickItem(scrolls);
        player.ClickText("Sell");
        player.Picture("sell-stack");
        player.ClickText("Max");
        player.ClickText("Confirm");
        player.Confirm();
        player.Confirm();
        Assert.Null(Holdings.Bag.GetItemByIdx(scrolls));

        player.Click("tabs0");
        player.ClickItem(sword);
        player.Click("ItemDetailInfo_Have/ButtonSell");
        player.Confirm("sell-one");
        player.Confirm();
        Assert.Null(Holdings.Bag.GetItemByIdx(sword));

        player.BuyRoom("ButtonSlotCharge");
    }
}
