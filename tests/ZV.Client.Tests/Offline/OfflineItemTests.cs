using Shared;

namespace ZV.Tests;

public sealed class OfflineItemTests : OfflineTest
{
    private const string Sword = "Equip_Warrior_set01_weapon03";
    private const string Potion = "Consume_Potion_1";

    [Fact]
    public void EnchantingKeepsTheWholeItemAndNeedsItsStones()
    {
        var sword = Own(Sword);
        sword.DBData.IsEquipped = true;
        sword.OptionList.Add(new() { ZParamID = 4, Ratio = 77 });
        List<ItemData> changed = [];
        Server.ReqEnchnatItem(sword.Idx, 1, (_, items, _) => changed = items);
        Await();
        Assert.Empty(changed);

        Bag.UpdateItem(
            new()
            {
                ItemIdx = 500,
                ZParamID = ItemHelper.GetMatchEnchantStoneID(sword),
                ItemStack = 99,
                ItemState = ItemState.Inven,
            }
        );
        changed = Ask<List<ItemData>>(done => Server.ReqEnchnatItem(sword.Idx, 1, (_, items, _) => done(items)));
        Assert.Equal(
            (1, true, 77),
            (changed[0].EnchantLevel, changed[0].IsEquipped, changed[0].itemOptionDataList[^1].Ratio)
        );
        Assert.InRange(changed[1].ItemStack, 1, 98);
    }

    [Fact]
    public void TheFinestPiecesGainSocketsWithTheirEnchantment()
    {
        var sword = Own("Equip_Warrior_set01_weapon07");
        sword.DBData.EnchantLevel = 9;
        Give(CurrencyType.Gold, 9_999_999);
        Bag.UpdateItem(
            new()
            {
                ItemIdx = 500,
                ZParamID = ItemHelper.GetMatchEnchantStoneID(sword),
                ItemStack = 999,
                ItemState = ItemState.Inven,
            }
        );
        var enchanted = Ask<ItemData>(done => Server.ReqEnchnatItem(sword.Idx, 4, (_, items, _) => done(items[0])));

        Assert.Equal(enchanted.EnchantLevel > 9 ? 1 : 0, enchanted.ExtraSocketCount);
    }

    [Fact]
    public void DecomposingOverwritesNoOtherItem()
    {
        var swords = Enumerable.Range(0, 12).Select(_ => Own(Sword)).ToList();
        Bag.UpdateItems(Ask<List<ItemData>>(done => Server.ReqDecomposeItem([swords[0].Idx], done)));

        Assert.Equal((11, 12), (Bag.GetAllItemByZParam(Compiled.Names[Sword]).Count, Bag.haveAllItemList.Count));
    }

    [Theory]
    [InlineData(3, 6, 3)]
    [InlineData(7, 2, 7)]
    [InlineData(0, 0, 9)]
    [InlineData(20, 0, 9)]
    public void AStackMoveMovesTheAmountAsked(int amount, int inBag, int inWarehouse)
    {
        MainUI.SceneObject.DestroyNow();
        var potion = Own(Potion, 5).ZParamID;
        Own(Potion, 4);
        Server.ReqMoveItem_Stackable(ItemState.Warehouse, ItemState.Inven, potion, 0, 0, amount);

        Assert.Equal(
            (inBag, inWarehouse),
            (Bag.GetItemTotalCount(potion), Me.WareHouseContainer.GetItemTotalCount(potion))
        );
    }

    [Theory]
    [InlineData(100, Error_Shop.SUCCESS, 1)]
    [InlineData(99, Error_Shop.FAILED_LACK_COST_USE_CONTENTS, 0)]
    public void APurchaseMustBePaid(int gold, Error_Shop expected, int bought)
    {
        Give(CurrencyType.Gold, gold);
        ShopGoods goods = new()
        {
            GoodsInfo = new()
            {
                Type = 8,
                Param = Compiled.Names[Potion],
                Amount = 2,
            },
            PriceInfo = new() { Type = 3, Amount = 100 },
        };

        Assert.Equal(
            expected,
            Ask<Error_Shop>(done => Server.ReqPurchasShopGoods(goods, 0, (result, _, _) => done(result)))
        );
        Assert.Equal(bought, goods.BuyLimitUserCount);
    }

    [Fact]
    public void TheHallEchoesTheAwakening() => Assert.Equal(3, Ask<HollOfHerosData>(Server.ReqHollOfHeros).AwakenLevel);
}
