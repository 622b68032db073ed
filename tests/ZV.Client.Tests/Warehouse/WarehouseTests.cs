/*
 * Sends move requests to the server object and then reads the bag and the warehouse to see where
 * items ended up. Own puts items into the bag first; each request names the destination before the
 * source. The cases cover split stacks, locks, socketed jewels and enchanted jewels.
 */
using Shared;

namespace ZV.Tests;

public sealed class WarehouseTests : OfflineTest
{
    [Theory]
    [InlineData(3, 3, 6)]
    [InlineData(7, 0, 9)]
    [InlineData(0, 0, 9)]
    [InlineData(20, 0, 9)]
    public void AStackMoveMovesTheAmountAsked(int amount, int inBag, int inWarehouse)
    {
        var potion = Own("Consume_Potion_1", 5).ZParamID;
        Own("Consume_Potion_1", 4);
        // The stacks of 5 and 4 hold 9, and the request is sent twice. Asking for 3 moves 6;
        // asking for 7 moves 7 and then the 2 left; 0 moves everything, as does 20, which exceeds
        // the holding.
        for (var time = 0; time < 2; time++)
            Server.ReqMoveItem_Stackable(ItemState.Warehouse, ItemState.Inven, potion, 0, 0, amount);

        Assert.Equal(inBag, Bag.GetItemTotalCount(potion));
        Assert.Equal(inWarehouse, Assert.Single(Holdings.Warehouse.haveAllItemList).ItemStack);
    }

    [Fact]
    public void TheSmallestStackIsStoredAndALargerLockedOneStays()
    {
        var locked = Own("Consume_Potion_1", 5);
        locked.SetLock(true);
        Own("Consume_Potion_1", 4);
        Server.ReqMoveItem_Stackable(ItemState.Warehouse, ItemState.Inven, locked.ZParamID, 0, 0, 4);

        // The request for 4 is met by the unlocked stack alone, so the locked 5 stays whole.
        Assert.Equal((locked, 5), (Assert.Single(Bag.haveAllItemList), locked.ItemStack));
    }

    [Fact]
    public void JewelsTravelWithTheirEquipment()
    {
        var (sword, ruby) = (Own("Equip_Warrior_set01_weapon03").Idx, Own("Jewellery_Quadrangle_02").Idx);
        Bag.UpdateItems(
            Ask<List<ItemData>>(done => Server.ReqJewelInsertSocket(sword, 1, ruby, (_, items) => done(items)))
        );

        Server.ReqAccountMoveItem(ItemState.AcountWarehouse, ItemState.Inven, sword, 1);
        Assert.Empty(Bag.haveAllItemList);
        Server.ReqAccountMoveItem(ItemState.Inven, ItemState.AcountWarehouse, sword, 1);
        // The jewel is looked up through the socket of the returned sword, which shows that the
        // link survived both trips.
        var jewel = Bag.GetItemByIdx(Assert.Single(Bag.GetItemByIdx(sword)!.FilledSockets).ItemIdx);
        Assert.Equal(ItemState.JewelBox, jewel?.State);
    }

    [Fact]
    public void AnEnchantedJewelIsStoredAsItIs()
    {
        var jewel = Own("Jewellery_Quadrangle_01", 2);
        jewel.DBData.EnchantLevel = 3;
        Own("Jewellery_Quadrangle_01");
        // Both jewels share one ZParamID, so the enchant level of 3 in the request is what picks
        // the enchanted pair and leaves the plain one in the bag.
        Server.ReqMoveItem_Stackable(ItemState.JewelWarehouse, ItemState.JewelBox, jewel.ZParamID, 3, 0, 2);

        var stored = Assert.Single(Holdings.Warehouse.haveAllItemList);
        Assert.Equal((2, 3, ItemState.JewelWarehouse), (stored.ItemStack, stored.EnchantLV, stored.State));
        Assert.Equal(0, Assert.Single(Bag.haveAllItemList).EnchantLV);
    }
}
