/*
 * Checks which events are offered, when event goods can be bought, how banners rotate and how shop
 * tabs are filled. The constructor installs goods, a tab and mission rows, against which the shop
 * matches the goods it receives. Tests push data into the event and shop containers of the shared
 * account and read the derived lists and flags back. The banner test also drives time by hand, one
 * second per update.
 */
using Shared;
using static ZParam3.ZParamData_Ziv;

namespace ZV.Tests;

public sealed class ShopAndEventTests : AccountTest
{
    public ShopAndEventTests() =>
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

    private static EventContainer Events => Me.EventContainer;

    [Fact]
    public void OnlyEventsWithSomethingToOfferAreListed()
    {
        Assert.Empty(Events.GetCurrentEvents());

        // The time is read once, so that one ranking has just ended and the other is still open
        // relative to the same moment.
        var now = Utility.UnixNow;
        Events.CouponEvent_OnOff = true;
        Events.InitAllianceMoveEvent(new() { OnOff = true, MoveAlliance = (byte)AllianceType.Verere });
        // Events 1 and 2 are announced while goods exist for 2 and 3. Only 2 has both, so only 2
        // is listed.
        Events.UpdateEvnetShopInfo(
            [new() { First = 1 }, new() { First = 2 }],
            [new() { EventID = 2 }, new() { EventID = 3 }]
        );
        Events.UpdateBattlePowerRankEventData([
            new() { EventID = 4, EndUnixTime = now - 1 },
            new() { EventID = 5, EndUnixTime = now + 9 },
        ]);
        // The alliance move event is switched on above and is still expected to be absent, as is
        // ranking 4, whose end has passed.
        Assert.Equal(
            [
                new(EventType.EventType_Shop, 2),
                new(EventType.EventType_Coupon),
                new(EventType.EventType_PowerRanking, 5),
            ],
            Events.GetCurrentEvents()
        );
    }

    /// <summary>
    /// Without a limit type, 9 purchases do not matter. A mission is used up by one purchase
    /// despite the limit value of 2, while a daily limit of 2 allows a second purchase but not a
    /// third.
    /// </summary>
    [Theory]
    [InlineData(BuyLimitType.BLT_NoneType, 9, 1200, true)]
    [InlineData(BuyLimitType.BLT_NoneType, 0, 1000, false)]
    [InlineData(BuyLimitType.BLT_Mission, 1, 1200, false)]
    [InlineData(BuyLimitType.BLT_Day, 1, 1200, true)]
    [InlineData(BuyLimitType.BLT_Day, 2, 1200, false)]
    public void EventGoodsNeedTheirWholePriceAndAPurchaseLeft(BuyLimitType limit, int bought, int gold, bool buyable)
    {
        // The same price is charged twice, so the goods cost 1200. 1000 gold covers either part
        // alone and must still be refused.
        var price = new CostSet { Type = (byte)CostType.CT_Gold, Amount = 600 };
        Give(CurrencyType.Gold, gold);
        Events.UpdateEvnetShopInfo(
            [new()],
            [
                new()
                {
                    PriceInfos = [price, price],
                    BuyLimitType = (byte)limit,
                    BuyLimitValue1 = 2,
                    BuyLimitUserCount = bought,
                },
            ]
        );
        Assert.Equal(buyable, Events.EventShopInfos[0].IsBuyAble);
    }

    [Fact]
    public void BannersTakeTurnsAndADisabledOneCostsASecond()
    {
        // This is the container's own list, so banners added to it join the rotation.
        var banners = Events.GetEventBannerList();
        banners.AddRange(
            Enumerable
                .Range(1, 2)
                .Select(index => new EventBannerInfo(
                    new()
                    {
                        Index = index,
                        ShowTime = 2,
                        EventType = 1,
                    }
                )
                {
                    IsEnabled = index == 1,
                })
        );
        Events.ConnectedTime_Stop = true;
        // A second that passes before the start must use up no show time, since the first pair
        // after it is (1, 2).
        Events.Update(1f);
        Events.StartEventBanner();

        // Banner 1 runs down in two seconds. In the third it is refilled and the disabled banner 2
        // drops straight to 0; in the fourth banner 2 is refilled, and in the fifth banner 1
        // counts again.
        foreach (var remaining in new[] { (1, 2), (0, 2), (2, 0), (2, 2), (1, 2) })
        {
            Events.Update(1f);
            Assert.Equal(remaining, ((int)banners[0].RemainShowTime, (int)banners[1].RemainShowTime));
        }
    }

    [Fact]
    public void TabsHoldKnownGoodsInOrderWithTheirMissions()
    {
        var shop = Me.ShopDataContainer;
        // A local function queries the tab at each call, so it shows the state after the latest
        // update.
        IEnumerable<int> Listed() => shop.GetShopTabInfo(10)!.goodsInfoList.Select(goods => goods.ShopGoods.Index);
        // Goods 99 has no design row and must not appear in the tab.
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
        // Passing true keeps the goods from earlier calls. The offerwall entry repeats index 2 and
        // must not add a second one.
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
        // Goods follow Priority, not arrival; missions follow Order within group 7, which leaves
        // out row 3 of group 8.
        Assert.Equal([2, 1], Listed());
        Assert.Equal([2, 1], shop.GetZparamDataShopMissions(7).Select(mission => mission.Index));
        Assert.Equal(3, shop.GetIAPShopGoods("pass")!.Index);

        // Passing false replaces the earlier goods, so one remains in tab 10.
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
        var gift = Assert.Single(shop.GetShopTabInfo(10)!.goodsInfoList);
        Assert.True(gift.IsFree);
        // The update must reach the goods object already handed out, because the same reference is
        // checked again. Its single free purchase is now used.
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
}
