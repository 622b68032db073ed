/*
 * Pushes item records to the client while a window stands open and checks that the window takes
 * them in. Play goes through three stages: five windows that must show the new item's slot, an
 * enchant whose material and gold arrive after the sword is registered, and two lists that must
 * keep their scroll position or their selection. The local functions share the player: Find opens
 * a window through Open, then looks for the index that Arrive returns among the window's slots.
 */
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>
/// Gets things while a window that lists them is open, and finds them there without losing the place or the choice.
/// </summary>
public sealed class ThingsArrive : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        foreach (var window in new[] { WinID.Bag, WinID.Jewellery, WinID.ItemWork, WinID.WareHouse })
            Find(window, "Immortal Greatsword");
        Find(WinID.Relic, "Sealed Idol");

        // What the smith asks for comes only after the sword was placed.
        var sword = Holdings.Bag.GetItemByIdx(player.Receive("Iron Greatsword"))!;
        // Gold is emptied before the sword is registered, so the enchant has to be paid from the
        // 1,000,000 pushed afterwards.
        player.SetFunds(CurrencyType.Gold, 0);
        Open(WinID.ItemWork);
        player.Register(sword);
        player.Receiver.Send_UpdateItemDataList([player.Record("Rough Weapon Stone", 10)]);
        player.Receiver.Send_UpdateCostDataList(0, [new() { CostSet = CostSets.Of(CurrencyType.Gold, 1_000_000) }]);
        player.Wait(0.5f);
        player.Click("gobjBtnEnchant");
        player.WaitUntil(() => sword.EnchantLV > 0);

        for (var i = 0; i < 60; i++)
            player.Receive("Immortal Greatsword");
        Open(WinID.Bag);
        var view = player.Find("wig_haveItemArea")!.GetComponentInChildren<ScrollView>()!;
        view.SetDragAmount(0, 1, updateScrollbars: false);
        player.Wait(1);
        var place = view.Panel.ClipOffset.Y;
        // A zero offset would mean the list had not scrolled, and the comparison after the next
        // arrival would prove nothing.
        Assert.NotEqual(0, place);
        Arrive("Immortal Greatsword");
        Assert.Equal(place, view.Panel.ClipOffset.Y);

        player.Receive("Bloodstone", 35);
        Open(WinID.Exchange);
        player.ClickText("Materials");
        player.ClickText("35");
        player.ClickText("Weapon Dragon Blood");
        // Five more on top of the 35 make the 40 looked for below, and the exchange button must
        // still work without choosing again.
        Arrive("Bloodstone", 5);
        player.Picture("Exchange", "40");
        Assert.True(player.CanClick("BtnBeginExchange"));

        void Open(WinID window)
        {
            WorldScreen.Menu!.OpenMainMenu(window, 0);
            player.Wait(2);
        }

        long Arrive(string name, int count = 1)
        {
            var record = player.Record(name, count);
            player.Receiver.Send_UpdateItemDataList([record]);
            player.Wait(0.5f);
            return record.ItemIdx;
        }

        void Find(WinID window, string name)
        {
            Open(window);
            var idx = Arrive(name);
            player.Shot($"{window}");
            var slots = WorldScreen.IfOpen(window)!.GetComponentsInChildren<ItemSlot>();
            Assert.Contains(slots, slot => slot.GetItemIdx() == idx);
        }
    }
}
