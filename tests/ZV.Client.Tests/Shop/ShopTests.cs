/*
 * Tests the shop at the levels of requests, expiry rules and tab contents. The first two tests
 * send through Shop and script the replies, so the order of grant, reply and cash completion is
 * under their control. The tab test works on the hero's ShopDataContainer directly, with its own
 * design tables, and feeds it lists as the server would.
 */
using Shared;
using ZV.Logic;

namespace ZV.Tests;

public sealed class ShopTests : ControllerTest
{
    [Fact]
    public void WorldEntryGoesOnWhenTheShopIsRefused()
    {
        var done = false;
        // A refused goods list is logged as an error but must still run the callback, or the
        // caller would wait forever.
        Shop.SetupShopGoods(() => done = true);
        Answer("ReqGetShopGoodsList", Error_Shop.FAILED_ETC, ListOf<ShopGoods>(), ListOf<AdvertiseData>());
        TakeError("ReqGetShopGoodsList Fail");
        Assert.True(done);
    }

    [Fact]
    public void GrantsAreAppliedWithTheReplyAndOnlyOnce()
    {
        var goods = Goods(101);
        Shop.ReqPurchasShopGoods(goods, Shop.RelayShopIndex);
        // The grants arrive before the purchase is answered. They are held back, so gold is still
        // 0 here, and the successful reply below applies them.
        Shop.SetResultPurchasItems(
            Total(CurrencyType.Gold, 800),
            [Record("Consume_Potion_1", 10)],
            null,
            null,
            null,
            null,
            null
        );
        Assert.Equal(0, Holdings.Gold);

        Answer("ReqPurchasShopGoods", Error_Shop.SUCCESS, false, goods);
        Assert.Equal((800, 10), (Holdings.Gold, Holdings.CountOf(Id("Consume_Potion_1"))));

        // Gold is moved to 900 so that a second use of the old grants would show: it would put
        // back 800.
        Give(CurrencyType.Gold, 900);
        Shop.ResPurchasShopGoodsCash(Error_Shop.SUCCESS, goods);
        Assert.Equal(900, Holdings.Gold);
    }

    /// <summary>
    /// BuyLimitValue1 is 3 throughout. With limit type 2, two bought is still open and three is
    /// expired; type 5 expires after a single purchase, and type 0 ignores nine. For sales, type 1
    /// stays open with 0 left, while type 2 at -1 and type 3 at 0 have ended.
    /// </summary>
    [Theory]
    [InlineData(2, 2, 0, 0, false)]
    [InlineData(2, 3, 0, 0, true)]
    [InlineData(5, 1, 0, 0, true)]
    [InlineData(0, 9, 1, 0, false)]
    [InlineData(0, 0, 2, -1, true)]
    [InlineData(0, 0, 3, 0, true)]
    public void GoodsExpireByLimitOrBySale(byte limit, int bought, byte sale, int left, bool expired) =>
        Assert.Equal(
            expired,
            Shop.IsExpire(
                new()
                {
                    BuyLimitType = limit,
                    BuyLimitValue1 = 3,
                    BuyLimitUserCount = bought,
                    SellLimitType = sale,
                    SellLimitValue2 = left,
                }
            )
        );

    [Fact]
    public void TabsHoldKnownGoodsInOrderWithTheirMissions()
    {
        TestDesign.UseOnly(
            """
            ShopGoods: [{ Index: 1 }, { Index: 2 }]
            InAppPurchaseGoods: [{ Index: 3, GroupIndex: 7, ProductID: pass }]
            ShopTab: [{ Index: 20, TabType: STT_Mission }]
            PrimiumShopMissionList:
              - columns: [Index, InAppPurchaseGoodsGroupIndex, Order]
              - [1, 7, 2]
              - [2, 7, 1]
              - [3, 8, 1]
            """
        );
        var shop = Me.ShopDataContainer;
        IEnumerable<int> Listed() => shop.GetShopTabInfo(10)!.goodsInfoList.Select(goods => goods.ShopGoods.Index);
        // The last argument decides between merging and replacing: true adds to the goods already
        // held, false further down starts the tab afresh. Goods 99 has no design row and is
        // dropped.
        shop.UpdateShopGoodsList(
            [
                new()
                {
                    TabIndex = 10,
                    Index = 1,
                    Priority = 2,
                },
                new() { TabIndex = 10, Index = 99 },
                new()
                {
                    TabIndex = 20,
                    Index = 3,
                    ProductID = "pass",
                },
            ],
            true
        );
        shop.UpdateShopGoodsList(
            [
                new()
                {
                    TabIndex = 10,
                    Index = 2,
                    Priority = 1,
                },
                new()
                {
                    TabIndex = 10,
                    Index = 2,
                    IsOfferwall = true,
                },
            ],
            true
        );
        // Goods 2 comes first by its Priority of 1, and the second record with the same index adds
        // no further entry. Missions follow Order in the same way, and mission 3 stays out because
        // it belongs to group 8.
        Assert.Equal([2, 1], Listed());
        Assert.Equal([2, 1], shop.GetZparamDataShopMissions(7).Select(mission => mission.Index));
        Assert.Equal(3, shop.GetIAPShopGoods("pass")!.Index);

        shop.UpdateShopGoodsList(
            [
                new()
                {
                    TabIndex = 10,
                    Index = 1,
                    BuyLimitValue1 = 1,
                },
            ],
            false
        );
        // A single entry is left, which shows that goods 2 went with the replaced list.
        var gift = Assert.Single(shop.GetShopTabInfo(10)!.goodsInfoList);
        Assert.True(gift.IsFree);
        // The entry fetched above must see this update, so it has to change in place. With its one
        // purchase used up, it no longer counts as free.
        shop.UpdateShopGoods(
            new()
            {
                TabIndex = 10,
                Index = 1,
                BuyLimitValue1 = 1,
                BuyLimitUserCount = 1,
            }
        );
        Assert.False(gift.IsFree);
    }

    /// <summary>
    /// Smallest goods record the purchase test needs: one purchase allowed and a cost type of item.
    /// </summary>
    private static ShopGoods Goods(int index) =>
        new()
        {
            Index = index,
            TabIndex = 1,
            BuyLimitValue1 = 1,
            GoodsInfo = new() { Type = (byte)CostType.CT_Item },
        };
}
