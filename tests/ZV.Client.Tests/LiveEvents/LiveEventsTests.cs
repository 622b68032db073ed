/*
 * Checks what the event containers make of the server's event data: badges, the list of current
 * events, shop limits, banner turns and collaboration changes. Some tests go through a request in
 * Events and its Answer, others fill the containers on Me directly. The badge and refresh tests
 * depend on that order, since an Answer needs a request that was sent before it.
 */
using Shared;
using ZV.Network;
using ZV.UI;
using static ZParam3.ZParamData_Ziv;
using static ZParam3.ZParamData_Ziv.EventType;
using Events = ZV.Logic.Events;

namespace ZV.Tests;

public sealed class LiveEventsTests : ControllerTest
{
    /// <summary>
    /// The one mission belongs to day 3, so two days of attendance leave nothing due. Once its
    /// reward is received, the day's own reward is still due until bit 3, worth 8, is set. After
    /// seven days 254 still lacks bit 0 and keeps the mark, while 255 clears it.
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

    [Fact]
    public void CollaborationsReportEachChangeOnceAndSurviveAMapChange()
    {
        var collabos = Me.CollaboEventContainer;
        List<string> heard = [];
        collabos.AddEventCallback(() =>
            heard.Add(string.Join(' ', collabos.Changed.Select(status => $"{status.EventIdx}{status.IsOpen}")))
        );
        collabos.SetCollaboEventList([1, 2]);
        // The reset must keep both the callback and the known states. The same list then still
        // calls back, but with no changes. Event 1 is later reported as closed and yet still
        // exists.
        Me.resetContainers();
        collabos.SetCollaboEventList([1, 2]);
        collabos.SetCollaboEventList([2]);
        Assert.Equal(["1True 2True", "", "1False"], heard);
        Assert.True(collabos.IsExist(1));
    }

    [Fact]
    public void OnlyEventsWithSomethingToOfferAreListed()
    {
        Assert.Empty(Me.EventContainer.GetCurrentEvents());

        var now = Utility.UnixNow;
        Me.EventContainer.CouponEvent_OnOff = true;
        Me.EventContainer.InitAllianceMoveEvent(new() { OnOff = true, MoveAlliance = (byte)AllianceType.Verere });
        // Shop events 1 and 2 meet goods for events 2 and 3, so only event 2 has both. Ranking 4
        // ended a second ago and drops out. The result has a fixed order: the shop comes first
        // although the coupon was switched on before it.
        Me.EventContainer.UpdateEvnetShopInfo(
            [new() { First = 1 }, new() { First = 2 }],
            [new() { EventID = 2 }, new() { EventID = 3 }]
        );
        Me.EventContainer.UpdateBattlePowerRankEventData([
            new() { EventID = 4, EndUnixTime = now - 1 },
            new() { EventID = 5, EndUnixTime = now + 9 },
        ]);
        Assert.Equal(
            [
                new(EventType.EventType_Shop, 2),
                new(EventType.EventType_Coupon),
                new(EventType.EventType_PowerRanking, 5),
            ],
            Me.EventContainer.GetCurrentEvents()
        );
    }

    /// <summary>
    /// The price has two parts of 600, so 1000 gold covers either part but not the whole.
    /// BLT_NoneType ignores the count of 9, BLT_Day allows the second purchase but not a third, and
    /// BLT_Mission refuses after one although the value is 2.
    /// </summary>
    [Theory]
    [InlineData(BuyLimitType.BLT_NoneType, 9, 1200, true)]
    [InlineData(BuyLimitType.BLT_NoneType, 0, 1000, false)]
    [InlineData(BuyLimitType.BLT_Mission, 1, 1200, false)]
    [InlineData(BuyLimitType.BLT_Day, 1, 1200, true)]
    [InlineData(BuyLimitType.BLT_Day, 2, 1200, false)]
    public void EventGoodsNeedTheirWholePriceAndAPurchaseLeft(BuyLimitType limit, int bought, int gold, bool buyable)
    {
        var price = CostSets.Of(CurrencyType.Gold, 600);
        Give(CurrencyType.Gold, gold);
        Me.EventContainer.UpdateEvnetShopInfo(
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
        Assert.Equal(buyable, Me.EventContainer.EventShopInfos[0].IsBuyAble);
    }

    [Fact]
    public void BannersTakeTurnsAndADisabledOneCostsASecond()
    {
        var banners = Me.EventContainer.GetEventBannerList();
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
        Me.EventContainer.ConnectedTime_Stop = true;
        Me.EventContainer.Update(1f);
        Me.EventContainer.StartEventBanner();

        // The first banner runs down from 2 to 0. On the next tick it is refilled while the
        // disabled one drops straight to 0, and a tick later the first has its turn again. The
        // disabled banner thus takes one second instead of its two.
        foreach (var remaining in new[] { (1, 2), (0, 2), (2, 0), (2, 2), (1, 2) })
        {
            Me.EventContainer.Update(1f);
            Assert.Equal(remaining, ((int)banners[0].RemainShowTime, (int)banners[1].RemainShowTime));
        }
    }

    [Fact]
    public void RefreshesAreThrottledButNoticesAreNot()
    {
        var answered = 0;
        Events.RefreshEventData(EventType_RegularAttend, _ => answered++);
        Answer("ReqGetEventAttendInfos", ListOf(new EventAttendData { EventType = 1, AttendAble = true }));
        // This asks for another event type, yet it falls under the same throttle: nothing is sent,
        // but the callback still runs.
        Events.RefreshEventData(EventType_NewUserAttend, _ => answered++);
        Assert.Equal((1, 2), (Sent.Count, answered));
        Assert.Equal(BadgeState.Always, Me.EventContainer.GetEventBadge(EventType_RegularAttend, 0));

        // A notice must bring a new request at once, despite the recent refresh. Its empty answer
        // clears the badges, and the reward request after it sends nothing, as no attendance is
        // left to claim.
        Events.Send_OnOffEvent(1, false);
        Answer("ReqGetEventAttendInfos", ListOf<EventAttendData>());
        Assert.Empty(Me.EventContainer.GetEventBadgeDic());
        Events.ReqReceiveEventAttendReward(EventType_RegularAttend, null);
        Assert.Equal(2, Sent.Count);
    }
}
