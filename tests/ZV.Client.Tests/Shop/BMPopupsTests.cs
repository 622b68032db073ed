/*
 * Follows timed shop offers from loading to display. InitBMPopupData asks for the groups and then
 * for the goods behind them, CheckReserveBMPopup turns a level-up into an open request, and the
 * reply to that supplies the start times. Update then runs each frame before the list is read. The
 * state rules for a single offer are tested apart, on a hand-made offer.
 */
using Shared;
using ZV.Logic;
using static ZParam3.ZParamData_Ziv.BMActiveType;

namespace ZV.Tests;

public sealed class BMPopupsTests() : ControllerTest("BMPopup: [{ ID: 1, IAPGoodsIndex_Android: 301 }]")
{
    [Fact]
    public void WorldEntryGoesOnWhenTheOffersAreRefused()
    {
        var done = false;
        // The callback has to run even when the reply is a failure, because the caller waits on it
        // to continue.
        BMPopupManager.Instance.InitBMPopupData(() => done = true);
        Answer(
            "Req_BMPopupDataByStorage",
            BMPopupMessage.BMPOPUP_FAILED,
            ListOf<BMPopupGroupData>(),
            ListOf<BMPopupStorage>()
        );
        TakeError("BM");
        Assert.True(done);
    }

    /// <summary>
    /// Both periods are in minutes: 10 gives 600 s of display, still open at exactly 600, and 60
    /// gives 3600 s of rest, so 4201 is ready. A purchase after the opening starts the rest at
    /// once, which is why 3601 s after buying is ready. One made 9000 s ago predates the opening
    /// and is ignored.
    /// </summary>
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
        List<ShopGoods> goods =
        [
            new()
            {
                Index = 301,
                TabIndex = 1,
                BuyLimitValue1 = 1,
                GoodsInfo = new(),
            },
        ];
        offers.InitBMPopupData(null);
        Answer(
            "Req_BMPopupDataByStorage",
            BMPopupMessage.BMPOPUP_SUCCESS,
            ListOf(Entry(1, 7, 2), Entry(2, 7, 1), Entry(3, 4, 1), Entry(4, 4, 0, level: 11)),
            ListOf<BMPopupStorage>()
        );
        Answer("ReqGetShopGoodsListByIndex", Error_Shop.SUCCESS, goods);

        (offers.CheckReserveBMPopupInfo.IsLevelUp, offers.CheckReserveBMPopupInfo.Level) = (true, 10);
        offers.CheckReserveBMPopup();
        // The second check must not send the request again.
        offers.CheckReserveBMPopup();
        Assert.Equal(1, Count("Req_BMPopupOpen"));
        Assert.Equal([3, 2], Argument<List<int>>("Req_BMPopupOpen"));

        Answer("Req_BMPopupOpen", BMPopupMessage.BMPOPUP_SUCCESS, ListOf(Opened(3, 5), Opened(2, 1)), goods);
        EachFrame(_ => offers.Update());
        Host.Run(4);
        // Offer 2 opened 1 s ago and offer 3 opened 5 s ago, so the newer one leads, against the
        // order of the reply.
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
}
