/*
 * Checks the bag and what works on it: records from the server, stack limits, quick slots,
 * cooldowns, sorting, automatic equipping, relic slots and moves to the warehouse. Items are put
 * in with Own or Wear, or as records, and the tests then read the container or the requests in
 * Sent. Left and Changed turn an item into the record of its next state, which is how the server's
 * answers are played.
 */
using Shared;
using ZV.UI;

namespace ZV.Tests;

/// <summary>
/// With this single row an item's battle power rests on its attack alone, which makes the strongest
/// piece predictable.
/// </summary>
public sealed class ItemContainerTests()
    : ItemTest("BattlePower: [{ Index: 0, StatType: STAT_Attack, Coefficient: 1.0 }]")
{
    private const string Potion = "Consume_Potion_1";

    [Fact]
    public void RecordsAddReplaceAndRemoveItems()
    {
        var record = Record(Potion, 3);
        Assert.True(Bag.UpdateItem(record));
        var potion = Bag.GetItemByIdx(record.ItemIdx)!;
        // Adding an item whose index is already in the bag raises that stack, 3 + 4 = 7, and the
        // reference taken earlier sees the new count.
        Bag.AddItem(new(Left(potion, 4)[0]));
        Assert.Equal(7, potion.ItemStack);
        // A count of zero removes the item. The call then returns false, and the reference still
        // held is marked as no longer valid.
        Assert.False(Bag.UpdateItem(Left(potion, 0)[0]));
        Assert.Empty(Bag.haveAllItemList);
        Assert.False(potion.ValidDBData);

        // Without a design row the record is reported as an error and must not enter the bag.
        Bag.UpdateItem(
            new()
            {
                ItemIdx = 50,
                ZParamID = -5,
                ItemStack = 1,
            }
        );
        TakeError("no design row");
        Assert.Empty(Bag.haveAllItemList);
    }

    [Fact]
    public void JewelsTakeNoBagSlotAndAFullBagTakesOnlyWhatOneStackHolds()
    {
        Give(CurrencyType.InventorySize, 2);
        Own("Jewellery_Circle_01");
        Own(Potion, 994);
        Assert.Equal(1, Bag.GetRemainStorageCount(false));

        // The second stack fills the bag. The figures fit stacks of up to 999: the one at 994
        // takes 5 more and the other 4. New items may use just one stack, so 6 is refused, while a
        // move may spread over both, so 9 fits.
        Own(Potion, 995);
        Assert.True(Bag.IsEnableContaining(Id(Potion), 5));
        Assert.False(Bag.IsEnableContaining(Id(Potion), 6));
        Assert.True(Logic.WareHouse.HasRoomFor(ItemState.Inven, Bag.GetItemByZParam(Id(Potion))!, 9));
        Assert.False(Logic.WareHouse.HasRoomFor(ItemState.Inven, Bag.GetItemByZParam(Id(Potion))!, 10));
    }

    [Fact]
    public void APotionIsEquippedInItsOwnSlotAndAScrollInAny()
    {
        var (potion, scroll) = (Own(Potion), Own("Consume_Scroll_Might"));
        MyHeroData.ItemQuickSlotZParamIDs = [scroll.ZParamID, potion.ZParamID];
        // The potion lies in the second quick slot, which does not count for it, whereas the
        // scroll counts in the first.
        Assert.Equal((false, true), (potion.IsEquipped(), scroll.IsEquipped()));

        Logic.Items.EquipQuickSlotItem(potion, 0);
        // The repeat must not send a second request. The first call already took effect without a
        // reply and pushed the scroll out.
        Logic.Items.EquipQuickSlotItem(potion, 0);
        Assert.Equal((true, false), (potion.IsEquipped(), scroll.IsEquipped()));
        Assert.Single(Sent);
    }

    [Fact]
    public void ANewStackJoinsTheRunningCooldownAndCountsDownOnce()
    {
        Item first = new(Record(Potion));
        first.setReminderCooltime(4.5f);
        Bag.AddItem(first);
        var second = Own(Potion);
        Bag.lateUpdate(1);
        // Both stacks show 4.5 - 1 = 3.5. If the shared cooldown ran once per stack, it would be
        // down to 2.5.
        Assert.Equal((3.5f, 3.5f), (first.GetRemainCoolTime(), second.GetRemainCoolTime()));
    }

    [Theory]
    [InlineData(
        ItemSortType.Grade,
        false,
        "ring01 Warrior_set01_head02 Gunslinger_set01_weapon03 Warrior_set01_weapon05"
    )]
    [InlineData(
        ItemSortType.Grade,
        true,
        "Warrior_set01_weapon05 Gunslinger_set01_weapon03 Warrior_set01_head02 ring01"
    )]
    [InlineData(
        ItemSortType.Basic,
        true,
        "Warrior_set01_weapon05 Warrior_set01_head02 ring01 Gunslinger_set01_weapon03"
    )]
    [InlineData(
        ItemSortType.Weapon,
        false,
        "Warrior_set01_weapon05 Gunslinger_set01_weapon03 Warrior_set01_head02 ring01"
    )]
    [InlineData(
        ItemSortType.Armor,
        false,
        "Warrior_set01_head02 Warrior_set01_weapon05 ring01 Gunslinger_set01_weapon03"
    )]
    [InlineData(
        ItemSortType.OptionCount,
        false,
        "ring01 Gunslinger_set01_weapon03 Warrior_set01_weapon05 Warrior_set01_head02"
    )]
    public void ListsSort(ItemSortType sort, bool descending, string expected)
    {
        var list = ListOf("ring01", "Gunslinger_set01_weapon03", "Warrior_set01_weapon05", "Warrior_set01_head02")
            .ConvertAll(name => Own("Equip_" + name));
        // The list is passed by reference, so the order has to be read from the variable after the
        // call.
        Bag.GetSortBySortType(sort, descending, ref list);
        Assert.Equal(expected.Split().Select(name => Id("Equip_" + name)), list.Select(item => item.ZParamID));
    }

    [Fact]
    public void NewItemsGoLastUnlessTheyAreWorn()
    {
        List<Item> list = [Own("Equip_ring05"), Own("Equip_ring03"), Wear("Equip_ring01")];
        list[1].SetOldItem();
        Bag.GetSortBySortType(ItemSortType.Basic, false, ref list, newItemSort: true, equipItemSort: true);
        // The worn ring comes first although it is still new, then the one marked old, and the new
        // unworn ring goes last.
        Assert.Equal([1, 3, 5], list.Select(item => item.Data.Grade));
    }

    [Fact]
    public void AutoEquipProposesTheStrongestWearablePieceThatIsNotWorn()
    {
        Own("Equip_Warrior_set01_weapon01");
        var best = Own("Equip_Warrior_set01_weapon03");
        Own("Equip_Warrior_set01_weapon03");
        Own("Equip_Mage_set01_weapon08");
        Own("Equip_ring01");
        Wear("Equip_ring04");
        // Of the two equal swords one is proposed. The weaker sword, the mage's weapon and the
        // ring below the worn one drop out.
        Assert.Equal([best], Bag.GetAutoEquipItem());
    }

    [Fact]
    public void RelicSlotsFillCountDownAndOpenWithoutTheirWindow()
    {
        Logic.Items.ResGetTimeSlotDatas([new() { SlotIdx = 1 }]);
        var relic = Own("Random_Relic_01");
        Logic.Items.RequestSetTimeInItmeSlot(relic.Idx);
        // The server counts slots from 1, while the array and the open request below use index 0
        // for the same slot.
        Assert.Equal((byte)1, Sent[^1].Arguments[0]);
        Logic.Items.ResSetTimeInItemSlot(
            new()
            {
                SlotIdx = 1,
                ItemZParamID = relic.ZParamID,
                RemainTime = 3,
            },
            Left(relic, 0)
        );
        Assert.Equal(ItemContainer.NoRelicSlotBought, Bag.GetFirstEmptyRelicRegisterIndexForServer());

        // Ties the countdown to the host's frames with no window open, so three seconds bring the
        // remaining time to 0.
        EachFrame(Bag.lateUpdate);
        Host.Run(3);
        Assert.Equal(0, Bag.relicRegisterSlots[0].RemainTime);

        Logic.Items.RequestOpenTimeSlot(0, useDia: false);
        Logic.Items.ResOpenTimeSlot([Record(Potion, 2)], Total(CurrencyType.Gold, 70));
        // Opening frees the slot, puts the reward in the bag and sets gold to the reported total
        // of 70.
        Assert.Equal(
            (1, Id(Potion), 70),
            (Bag.GetFirstEmptyRelicRegisterIndexForServer(), Assert.Single(Bag.haveAllItemList).ZParamID, Holdings.Gold)
        );
    }

    [Fact]
    public void EquipmentMovesWholeAndStacksOnlyByTheirOwnRecords()
    {
        var (ring, potion) = (Own("Equip_ring01"), Own(Potion, 5));
        Logic.WareHouse.ReceivedMoveItem([
            .. ListOf(ring, potion).Select(item => Changed(item, record => record.ItemState = ItemState.Warehouse)),
        ]);
        // The ring leaves the bag with its record. The stack stays, although its record names the
        // warehouse, because a bag stack shrinks only through a record of its own.
        Assert.Equal([potion], Bag.haveAllItemList);
        Assert.Equal(2, Holdings.Warehouse.haveAllItemList.Count);
    }
}
