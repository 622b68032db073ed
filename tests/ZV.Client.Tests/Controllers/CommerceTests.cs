/*
 * Exercises the shop, timed offers, attendance and mission events, collaborations, agents and
 * achievement rewards against a scripted server. A typical test calls a request method, feeds the
 * reply through Answer and then checks holdings, badges or the requests recorded in Sent. Replies
 * are matched by request name, so the request has to go out before its answer. The offer tests
 * rely on the BMPopup row given to the base constructor, which ties popup 1 to goods 301.
 */
using Shared;
using ZV.Logic;
using ZV.UI;
using static ZParam3.ZParamData_Ziv.BMActiveType;
using static ZParam3.ZParamData_Ziv.EventType;
using Events = ZV.Logic.Events;

namespace ZV.Tests;

public sealed class CommerceTests() : ControllerTest("BMPopup: [{ ID: 1, IAPGoodsIndex_Android: 301 }]")
{
    private static ShopGoods Goods(int index, int tab = 1) =>
        new()
        {
            Index = index,
            TabIndex = tab,
            BuyLimitValue1 = 1,
            GoodsInfo = new() { Type = (byte)ZParamData_Ziv.CostType.CT_Item },
        };

    /// <summary>
    /// A refusal is logged, but the callback still has to run: world entry waits for both, and
    /// would stop there if a failed reply kept it back.
    /// </summary>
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

    /// <summary>
    /// The grants come in ahead of the purchase reply and are held until it reports success, which
    /// is why gold is still 0 in between.
    /// </summary>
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

        // Gold moves on to 900 before a second success arrives. Were the held grants applied
        // again, the old total of 800 would overwrite it.
        Give(CurrencyType.Gold, 900);
        Shop.ResPurchasShopGoodsCash(Error_Shop.SUCCESS, goods);
        Assert.Equal(900, Holdings.Gold);
    }

    /// <summary>
    /// The purchase limit is 3. Type 2 expires once 3 are bought, type 5 already at 1, and type 0
    /// ignores the count. For sales, type 1 stays open at 0 left, while types 2 and 3 expire in the
    /// rows shown.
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

    /// <summary>
    /// The offer runs 10 minutes and rests 60. Unbought, it is listed up to 600 seconds, rests from
    /// 601 and is ready past 600 + 3600 = 4200. A purchase ends the run at once and starts the rest
    /// from its own time, so 3601 seconds later the offer is ready even though only 3701 have
    /// passed since it opened. A purchase older than the opening, 9000 against 100, belongs to an
    /// earlier run and is ignored.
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
        // Subtraction binds tighter than ??, so a null purchase makes the whole difference null
        // and the stored time 0, meaning not bought.
        BMPopupData offer = new()
        {
            bmPopupGroupData = new() { maintain = 10, coolTime = 60 },
            bmPopupStorage = new()
            {
                lastUpdateUnixTime = BMPopups.UnixNow - opened,
                lastPurchaseUnixTime = BMPopups.UnixNow - bought ?? 0,
            },
        };
        Assert.Equal(state, BMPopups.CurrentBMPopupState(offer));
    }

    /// <summary>
    /// At level 10, group 7 yields offer 2, whose order 1 comes before the 2 of offer 1. In group
    /// 4, offer 4 has the lowest order but needs level 11, so offer 3 is taken.
    /// </summary>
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
        // The second check finds the trigger used up and sends nothing more.
        offers.CheckReserveBMPopup();
        offers.CheckReserveBMPopup();
        Assert.Equal(1, Count("Req_BMPopupOpen"));
        Assert.Equal([3, 2], Argument<List<int>>("Req_BMPopupOpen"));

        // Offer 2 opened one second ago and offer 3 five seconds ago. The list puts 2 ahead of 3,
        // although the request named 3 first.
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
            new() { index = index, lastUpdateUnixTime = BMPopups.UnixNow - ago };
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

    /// <summary>
    /// The second refresh follows too soon to be sent, but its callback still runs, hence one
    /// request and two answers.
    /// </summary>
    [Fact]
    public void RefreshesAreThrottledButNoticesAreNot()
    {
        var answered = 0;
        Events.RefreshEventData(EventType_RegularAttend, _ => answered++);
        Answer("ReqGetEventAttendInfos", ListOf(new EventAttendData { EventType = 1, AttendAble = true }));
        Events.RefreshEventData(EventType_NewUserAttend, _ => answered++);
        Assert.Equal((1, 2), (Sent.Count, answered));
        Assert.Equal(BadgeState.Always, Me.EventContainer.GetEventBadge(EventType_RegularAttend, 0));

        // A notice that an event was switched off gets past the throttle and asks again. The empty
        // reply clears the badges, after which claiming an attendance reward sends nothing, so the
        // count stays at 2.
        Events.Send_OnOffEvent(1, false);
        Answer("ReqGetEventAttendInfos", ListOf<EventAttendData>());
        Assert.Empty(Me.EventContainer.GetEventBadgeDic());
        Events.ReqReceiveEventAttendReward(EventType_RegularAttend, null);
        Assert.Equal(2, Sent.Count);
    }

    /// <summary>
    /// The mission belongs to day 3, so nothing is due on day 2. From day 3 a completed mission is
    /// due, and once it is received the day's own reward is, until bit 3 of the flags (8) is set.
    /// With 254, bits 1 to 7 are set and bit 0 is still open, so on day 7 a last reward is due; 255
    /// closes that too.
    /// </summary>
    [Theory]
    [InlineData(2, 0, AchievementState.Completed, false)]
    [InlineData(3, 0, AchievementState.Completed, true)]
    [InlineData(2, 0, AchievementState.Received, false)]
    [InlineData(3, 0, AchievementState.Received, true)]
    [InlineData(3, 8, AchievementState.Received, false)]
    [InlineData(7, 254, AchievementState.Received, true)]
    [InlineData(7, 255, AchievementState.Received, false)]
    public void AMissionEventIsMarkedWhileARewardIsDue(byte days, byte claimed, AchievementState state, bool marked)
    {
        Events.ReqGetEventMissionInfo(null);
        Answer(
            "ReqGetEventMissionInfo",
            ListOf(
                new EventMissionData
                {
                    EventID = 9,
                    Attend = days,
                    RewardPerDayFlags = claimed,
                    Missions =
                    [
                        new()
                        {
                            EventID = 9,
                            Day = 3,
                            State = state,
                        },
                    ],
                }
            )
        );
        Assert.Equal(marked, Me.EventContainer.GetEventBadge(EventType_MissionType, 9) == BadgeState.Always);
    }

    /// <summary>
    /// The callback runs for each list, but Changed holds just the differences: an identical list
    /// after the container reset gives an empty text, not a second opening. A collaboration that
    /// closes is kept with IsOpen false, so IsExist still finds it.
    /// </summary>
    [Fact]
    public void CollaborationsReportEachChangeOnceAndSurviveAMapChange()
    {
        var collabos = Me.CollaboEventContainer;
        List<string> heard = [];
        collabos.AddEventCallback(() =>
            heard.Add(string.Join(' ', collabos.Changed.Select(status => $"{status.EventIdx}{status.IsOpen}")))
        );
        collabos.SetCollaboEventList([1, 2]);
        Me.resetContainers();
        collabos.SetCollaboEventList([1, 2]);
        collabos.SetCollaboEventList([2]);
        Assert.Equal(["1True 2True", "", "1False"], heard);
        Assert.True(collabos.IsExist(1));
    }

    /// <summary>
    /// After 3.5 seconds the first agent has lost three whole seconds. The second is not marked
    /// IsDone and keeps its 100, and the third stops at 0 instead of going negative.
    /// </summary>
    [Fact]
    public void AgentsCountDownToZeroOnlyWhileOut()
    {
        Logic.Agent.ReqAgentDatas(null);
        Answer(
            "ReqAgentDatas",
            ListOf<AgentData>(
                new()
                {
                    Type = 1,
                    Level = 1,
                    IsDone = true,
                    RemainTime = 100,
                },
                new() { Type = 2, RemainTime = 100 },
                new()
                {
                    Type = 3,
                    IsDone = true,
                    RemainTime = 1,
                }
            )
        );
        EachFrame(Logic.Agent.Update);
        Host.Run(3.5f);
        Assert.Equal(
            [97, 100, 0],
            Enumerable.Range(1, 3).Select(type => Logic.Agent.GetAgentRemainTime((ZParamData_Ziv.AgentType)type))
        );
        // The bound for this type and level is 10800 seconds, three hours, and counts as inside;
        // one second more is refused.
        Assert.True(
            Logic.Agent._checkCompleteTime(
                new()
                {
                    Type = 1,
                    Level = 1,
                    RemainTime = 10800,
                }
            )
        );
        Assert.False(
            Logic.Agent._checkCompleteTime(
                new()
                {
                    Type = 1,
                    Level = 1,
                    RemainTime = 10801,
                }
            )
        );
    }

    /// <summary>
    /// A mailed reward leaves the rubies at 0, since it is not paid into the holdings directly. The
    /// claimed entry leaves the list unless it is a daily one, which stays.
    /// </summary>
    [Theory]
    [InlineData("Ach_Kills", false, 20, 0)]
    [InlineData("Ach_Kills", true, 0, 0)]
    [InlineData("Ach_Day_Kills", false, 20, 1)]
    public void AClaimPaysUnlessMailedAndOnlyOneDayEntriesStay(string name, bool toMail, int rubies, int entries)
    {
        Achievement.Received_AchievementList([new() { ZParamID = Id(name), State = AchievementState.Completed }]);
        Achievement.Req_AchievementReward(Id(name), false, null);
        Answer("ReqGetAchievementReward", toMail, Total(CurrencyType.Ruby, 20), ListOf<ItemData>(), 0);
        Assert.Equal((rubies, entries), (Holdings.Of(CurrencyType.Ruby), Me.AchievementContainer.GetList().Count));
    }
}
