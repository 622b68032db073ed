using Shared;
using ZV.Logic;
using static ZParam3.ZParamData_Ziv.BMActiveType;

namespace ZV.Tests;

public sealed class ShopTests() : ControllerTest("BMPopup: [{ ID: 1, IAPGoodsIndex_Android: 301 }]")
{
    [Fact]
    public void WorldEntryGoesOnWhenTheShopAndTheOffersAreRefused()
    {
        var done = 0;
        Shop.SetupShopGoods(() => done++);
        Answer("ReqGetShopGoodsList", Error_Shop.FAILED_ETC, ListOf<ShopGoods>(), ListOf<AdvertiseData>());
        TakeError("ReqGetShopGoodsList Fail");
        BMPopupManager.Instance.InitBMPopupData(() => done++);
        Answer(
            "Req_BMPopupDataByStorage",
            BMPopupMessage.BMPOPUP_FAILED,
            ListOf<BMPopupGroupData>(),
            ListOf<BMPopupStorage>()
        );
        TakeError("BM");
        Assert.Equal(2, done);
    }

    [Fact]
    public void GrantsAreAppliedWithTheReplyAndOnlyOnce()
    {
        var goods = Goods(101);
        Shop.ReqPurchasShopGoods(goods, Shop.RelayShopIndex);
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

        Give(CurrencyType.Gold, 900);
        Shop.ResPurchasShopGoodsCash(Error_Shop.SUCCESS, goods);
        Assert.Equal(900, Holdings.Gold);
    }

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

    [Theory]
    [InlineData(600, null, PopupState.InList)]
    [InlineData(601, null, PopupState.CoolTime)]
    [InlineData(4201, null, PopupState.Ready)]
    [InlineData(100, 0, PopupState.CoolTime)]
    [InlineData(3701, 3601, PopupState.Ready)]
    [InlineData(100, 9000, PopupState.InList)]
    public void AnOfferRunsAndThenRests(int opened, int? bought, PopupState state)
    {
        BMPopupData offer = new()
        {
            bmPopupGroupData = new() { maintain = 10, coolTime = 60 },
            bmPopupStorage = new()
            {
                lastUpdateUnixTime = Utility.UnixNow - opened,
                lastPurchaseUnixTime = Utility.UnixNow - bought ?? 0,
            },
        };
        Assert.Equal(state, BMPopups.CurrentBMPopupState(offer));
    }

    [Fact]
    public void ATriggerOpensTheFirstMatchingOfferOfEachGroup()
    {
        var offers = BMPopupManager.Instance;
        offers.InitBMPopupData(null);
        Answer(
            "Req_BMPopupDataByStorage",
            BMPopupMessage.BMPOPUP_SUCCESS,
            ListOf(Entry(1, 7, 2), Entry(2, 7, 1), Entry(3, 4, 1), Entry(4, 4, 0, level: 11)),
            ListOf<BMPopupStorage>()
        );
        Answer("ReqGetShopGoodsListByIndex", Error_Shop.SUCCESS, ListOf(Goods(301)));

        (offers.CheckReserveBMPopupInfo.IsLevelUp, offers.CheckReserveBMPopupInfo.Level) = (true, 10);
        offers.CheckReserveBMPopup();
        offers.CheckReserveBMPopup();
        Assert.Equal(1, Count("Req_BMPopupOpen"));
        Assert.Equal([3, 2], Argument<List<int>>("Req_BMPopupOpen"));

        Answer(
            "Req_BMPopupOpen",
            BMPopupMessage.BMPOPUP_SUCCESS,
            ListOf(Opened(3, 5), Opened(2, 1)),
            ListOf(Goods(301))
        );
        EachFrame(_ => offers.Update());
        Host.Run(4);
        Assert.Equal([2, 3], offers.GetBMpopupDatasInList().Select(offer => offer.bmPopupGroupData.index));

        static BMPopupStorage Opened(int index, int ago) =>
            new() { index = index, lastUpdateUnixTime = Utility.UnixNow - ago };
        static BMPopupGroupData Entry(int index, int group, byte order, int level = 0) =>
            new()
            {
                index = index,
                popupID = 1,
                GroupID = group,
                order = order,
                activeType = (byte)BM_LevelUp,
                activeParam1 = level,
                levelMax = 50,
                maintain = 10,
                onOff = true,
            };
    }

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
        var gift = Assert.Single(shop.GetShopTabInfo(10)!.goodsInfoList);
        Assert.True(gift.IsFree);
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

    private static ShopGoods Goods(int index, int tab = 1) =>
        new()
        {
            Index = index,
            TabIndex = tab,
            BuyLimitValue1 = 1,
            GoodsInfo = new() { Type = (byte)CostType.CT_Item },
        };
}
