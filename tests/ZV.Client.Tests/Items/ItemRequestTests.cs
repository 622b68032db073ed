/*
 * Drives the item requests from both ends. A test gives the hero items with Own or Wear, calls a
 * request in Items, Jewellery or Logic_Exchange, and then plays the server by calling Answer or a
 * receive method directly. The result is read from the shared state behind it: the bag, the worn
 * stats, the currencies in Holdings, and Sent, which lists the requests that went out. Answers
 * carry whole records and new totals rather than differences, so the client has to work out by
 * itself what was gained, lost or replaced.
 */
using Shared;
using Items = ZV.Logic.Items;
using Jewellery = ZV.Logic.Jewellery;

namespace ZV.Tests;

public sealed class ItemRequestTests : ItemTest
{
    private const string Potion = "Consume_Potion_1";

    [Fact]
    public void TheBagArrivesInSlicesWithoutBadges()
    {
        // The potion is owned before the slices come in. The bag must end with the two rings
        // alone, so an arriving list replaces what was held instead of adding to it.
        Own(Potion);
        var done = 0;
        Items.RequestItemListInInventory(() => done++);
        Items.Receive_SendItemListInInventory_Slice([Record("Equip_ring01"), Record("Equip_ring02")], 0, 2, 2);
        Answer("ReqItemListInInventory");
        Assert.Equal([false, false], Bag.haveAllItemList.Select(item => item.IsNewItem()));
        Assert.Equal(1, done);
    }

    [Fact]
    public void SwappingAndRemovingArmourLeavesExactlyTheStatsOfWhatIsWorn()
    {
        var (helm, chest) = (Wear("Equip_Warrior_set01_head01"), Wear("Equip_Warrior_set01_chest01"));
        // The helm gives 8 and the chest 14. The other 8 holds only while both set01 pieces are
        // worn, which is why the swap below ends at 20 + 14 with nothing extra.
        Assert.Equal(8 + 14 + 8, Stat(STAT_DefenceAdd));

        var better = Own("Equip_Warrior_set02_head03");
        Items._resEquipItem(
            [Changed(better, record => record.IsEquipped = true), Changed(helm, record => record.IsEquipped = false)],
            null,
            true
        );
        Assert.Equal(20 + 14, Stat(STAT_DefenceAdd));
        // The helm's record leaves the list and the newcomer goes to the end, so the chest now
        // comes first.
        Assert.Equal([chest.Idx, better.Idx], MyHeroData.EquippedItemList.Select(record => record.ItemIdx));

        Items._receiveUnEquipItem([
            .. ListOf(chest, better).Select(item => Changed(item, record => record.IsEquipped = false)),
        ]);
        Assert.Equal((0, 0), (Stat(STAT_DefenceAdd), Stat(STAT_MaxHPAdd)));
        Assert.Empty(Bag.refEquipItemList);
    }

    [Fact]
    public void WhatCannotBeWornIsNotSent()
    {
        // Three refusals: a mage's weapon, a ring that is already worn, and a potion, which is no
        // equipment. The error taken names the main category IC_Main_UseItem, which fits the
        // potion alone.
        Items.RequestEquipItem(Own("Equip_Mage_set01_weapon01"));
        Items.RequestEquipItem(Wear("Equip_ring01"));
        Items.RequestEquipItem(Own(Potion));
        TakeError("IC_Main_UseItem");
        Assert.Empty(Sent);
    }

    [Fact]
    public void GrowingAWornItemReplacesItsStats()
    {
        var ring = Wear("Equip_ring06");
        var basic = Stat(STAT_AttackAdd);
        Items.RequestItemEnchant(ring.Idx, 1);
        Answer(
            "ReqEnchnatItem",
            ListOf<byte>(1),
            ListOf(Changed(ring, record => record.EnchantLevel = 1)),
            Total(CurrencyType.Gold, 5)
        );
        // The record holds the new level, not the difference, so the ring's old stats must come
        // off before the new ones go on. Otherwise the basic value would count twice.
        Assert.Equal((basic + 2, 5), (Stat(STAT_AttackAdd), Holdings.Gold));

        Items.Req_MakeUniqueItem(ring.Idx, 0, null);
        Answer("Req_MakeUniqueItem", Unique("Option_4_AttackRatio"), ListOf<CostData>());
        Items.Req_ChangeUniqueItemOption(ring.Idx, 0, null);
        Answer("Req_ChangeUniqueItemOption", Unique("Option_4_MaxHPRatio"), ListOf<CostData>());
        Assert.Equal((0, 100), (Stat(STAT_AttackRatio), Stat(STAT_MaxHPRatio)));
        // The equipped list and the item must share one record after three replacements. A stale
        // record in the list would be caught here.
        Assert.Same(ring.DBData, Assert.Single(MyHeroData.EquippedItemList));

        List<ItemData> Unique(string option) =>
            [Changed(ring, record => record.UniqueOptionDataList = [new() { ZParamID = Id(option) }])];
    }

    [Fact]
    public void RefusedRequestsLeaveTheHoldingsAsTheyWere()
    {
        var potion = Own(Potion, 5);
        // Each refusal carries the same tempting payload: the potion's stack at 0 and gold at 9. A
        // handler that applied it before looking at the result would break the first assertion
        // below.
        var (items, costs) = (Left(potion, 0), Total(CurrencyType.Gold, 9));
        Items._Res_UseItem(items, ErrorResult.FAILED_HIGHGRADE_INUSE);
        Items.Res_GrowthItem(GrowthItemMessage.GROWTH_ITEM_INSUFFICIENT_COST, items, costs);
        Items.Res_ItemRandomOptionAllChange(ItemOptionChangeMessage.OPTION_CHANGE_FAILED, items, costs);
        Items.ReqEnchantPlusItem(1);
        Answer("Req_EnchantPlusItem", Error_Extra.FAILED_ETC, items, costs);
        Logic.Logic_Exchange.RequestExchangedPieceItem(1, 2, 1, () => Assert.Fail("called back"));
        Answer("Req_ExchangedPieceItem", Error_Exchange.FAILED_ITEM_EXCHANGE_COUNT, items, costs);
        Logic.Logic_Exchange.ReqExchangedPlusItem(1, _ => Assert.Fail("called back"));
        Answer("Req_ExchangedPlusItem", Error_Extra.FAILED_ETC, items, costs);
        Jewellery.ReqJewelItemExtract(1, 2, null);
        Answer("ReqJewelItemExtract", Error_Jewel.FAILED_ETC, items, costs);
        Jewellery.ReqEnchantJewel(1, 2, 0, 0, [], null);
        Answer("ReqEnchantJewel", ListOf<byte>(0, 2), items, costs);

        Assert.Equal((5, true, 0), (potion.ItemStack, potion.ValidDBData, Holdings.Gold));
        // Eight refusals leave four errors in all, so a refusal does not necessarily log one.
        Assert.Equal(4, TakeErrors().Count);
    }

    [Fact]
    public void ALargeSaleGoesInTensAndSetsTheGoldLast()
    {
        Items.RequestMultiSellItem([.. Enumerable.Range(0, 25).Select(_ => Own("Equip_ring01").Idx)], 7);
        foreach (var total in (int[])[100, 200, 250])
        {
            // The 25 rings go out as 10, 10 and 5, each batch following the answer to the one
            // before. The totals are running ones, and gold must stay at 0 until the last answer
            // sets 250.
            Assert.Equal(0, Holdings.Gold);
            Items.ReceiveMultiSellItem(
                total,
                ((List<long>)Sent[^1].Arguments[0]!).ConvertAll(idx => new ItemData { ItemIdx = idx })
            );
        }
        Assert.Equal([10, 10, 5], Sent.Select(request => ((List<long>)request.Arguments[0]!).Count));
        Assert.Equal((250, 0), (Holdings.Gold, Bag.GetHaveItemCount()));
    }

    [Fact]
    public void ASaleNeverSellsWhatAStalledAutoEquipHadQueued()
    {
        var (junk, keeper) = (Own("Equip_ring01"), Own("Equip_ring08"));
        // The mage's weapon is refused without a request, so no answer comes to move the
        // auto-equip on and the keeper stays queued. The answer to the sale must not send that
        // leftover as a further batch.
        Items.AutoEquipItemList([Own("Equip_Mage_set01_weapon01").Idx, keeper.Idx], null);
        Items.RequestSellItem(junk.Idx, 1, 0);
        Items.ReceiveMultiSellItem(10, Left(junk, 0));
        Assert.Equal([junk.Idx], (List<long>)Assert.Single(Sent).Arguments[0]!);
    }

    [Fact]
    public void TheLastMagicStoneSwitchesItselfOff()
    {
        var (first, second) = (Own("Consume_MagicStone_1"), Own("Consume_MagicStone_1"));
        Me.UseMagicStone = true;
        // A second stone is still held, so nothing is sent. Only when that one is gone too does
        // the client ask for the switch to be turned off.
        Items.ReceiveItemList(Left(first, 0));
        Assert.Empty(Sent);

        Items.ReceiveItemList(Left(second, 0));
        Answer("ReqUseItem_MagicStone");
        Assert.Empty(Bag.haveAllItemList);
        Assert.False(Me.UseMagicStone);
    }

    [Fact]
    public void ACurrencyAtItsCapCanOnlyFall()
    {
        UseDesign("CostTypeInfo: [{ ID: CTI_Gold, MainType: CT_Gold, Max: 100 }]");
        Give(CurrencyType.Gold, 100);
        // The amount is a total, not a change: at the cap of 100, a total of 150 leaves 100, while
        // 40 sets exactly 40.
        Items.updateCurrency(Total(CurrencyType.Gold, 150), XRL_ACTION_NONE);
        Assert.Equal(100, Holdings.Gold);
        Items.updateCurrency(Total(CurrencyType.Gold, 40), XRL_ACTION_NONE);
        Assert.Equal(40, Holdings.Gold);
    }

    [Fact]
    public void GainsAreDifferencesAndOnlyStackableItemsShareALine()
    {
        // Potions rise from 3 to 5 and a new stack brings 4, which makes one line of 6. The box
        // falls to 0 and gives no line, the two rings keep a line each, and gold rises from 30 to
        // 50, which gives 20 at the end.
        Give(CurrencyType.Gold, 30);
        List<ItemData> items =
        [
            .. Left(Own(Potion, 3), 5),
            .. Left(Own("Random_Box_Jewel"), 0),
            Record(Potion, 4),
            Record("Equip_ring01"),
            Record("Equip_ring01"),
        ];
        Assert.Equal(
            [6, 1, 1, 20],
            Items
                .AddUpEqual(Items.ConvertToCostSetForUIResult(items, Total(CurrencyType.Gold, 50)))
                .Select(gain => gain.Amount)
        );
    }

    [Theory]
    [InlineData("Random_Box_Equipment", true)]
    [InlineData("Random_Box_Jewel", false)]
    [InlineData("Random_Box_Talisman", false)]
    public void ABoxOpensOnlyWithRoomWhereItsContentsGo(string box, bool isSent)
    {
        Items.RequestOpenUnknownBox(0, Own(box).Idx, 1, null);
        Assert.Equal(isSent, Sent.Count == 1);
    }

    [Fact]
    public void DecomposingAddsUpItsYield()
    {
        // The same stones are reported twice, as 15 and then as 12. The lower record must not undo
        // the higher: the gain is 15 - 10 = 5 and the stack stays at 15. The ring, left at 0,
        // leaves the bag and is no gain.
        var (ring, stones) = (Own("Equip_ring01"), Own("Material_enchant_stone_L_Acc", 10));
        List<ItemData> gains = [];
        Items.CollectYield(
            [.. Left(stones, 15), Record("Material_BloodStone", 2), .. Left(stones, 12), .. Left(ring, 0)],
            gains
        );
        Assert.Equal([5, 2], gains.Select(gain => gain.ItemStack));
        Assert.Equal([15, 2], Bag.haveAllItemList.Select(item => item.ItemStack));
    }

    [Fact]
    public void LockedAndWornItemsAreNotDecomposed()
    {
        var locked = Own("Equip_ring02");
        locked.SetLock(true);
        Bag.AddSelectItem([locked.Idx, Wear("Equip_ring01").Idx]);
        List<bool> answers = [];
        Items.RequestItemDecompose(answers.Add);
        Assert.False(Bag.IsContainSelectItemList(locked.Idx));
        // Two calls bring one answer between them, so a caller cannot count on being called back
        // each time.
        Items.RequestItemDecompose(answers.Add);
        Assert.Equal([false], answers);
    }
}
