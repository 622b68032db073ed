using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    private const int CouponRubies = 50;

    public override void ReqGetEventAttendInfos(Action<List<EventAttendData>>? callback) =>
        NextFrame(() =>
            Park(ref ResGetEventAttendInfosCallback, callback).ResGetEventAttendInfos(Journal.CheckIns.Days())
        );

    public override void ReqReceiveEventAttendReward(byte eventType, Action<Error_Event>? callback) =>
        NextFrame(() =>
            Park(ref ResReceiveEventAttendRewardCallback, callback)
                .ResReceiveEventAttendReward(HandOver(Journal.CheckIns.CheckIn((EventType)eventType)))
        );

    public override void ReqGetEventConnectedTimeInfo(Action<List<EventConnectedTimeData>, int>? callback) =>
        NextFrame(() =>
        {
            var (reached, next) = Journal.CheckIns.PlayTime();
            Park(ref ResGetEventConnectedTimeInfoCallback, callback).ResGetEventConnectedTimeInfo(reached, next);
        });

    public override void ReqReceiveConnectedTimeReward(Action<Error_Event>? callback) =>
        NextFrame(() =>
        {
            Award(Journal.CheckIns.TakePlayTime());
            Park(ref ResReceiveConnectedTimeRewardCallback, callback)
                .ResReceiveConnectedTimeReward(Error_Event.SUCCESS);
        });

    public override void ReqGetEventOfflineReward(Action<Error_Event, int>? callback) =>
        NextFrame(() =>
        {
            Journal.CheckIns.EndRest();
            Park(ref ResGetEventOfflineRewardCallback, callback)
                .ResGetEventOfflineReward(Error_Event.SUCCESS, Journal.CheckIns.RestStep);
        });

    public override void ReqReceiveEventOfflineReward(int index, Action<Error_Event>? callback) =>
        NextFrame(() =>
        {
            // More than the page shows, if it was open while the machine slept.
            var row = Design.GetData_EventOffline(Journal.CheckIns.RestStep);
            Journal.CheckIns.RestStep = 0;
            Park(ref ResReceiveEventOfflineRewardCallback, callback)
                .ResReceiveEventOfflineReward(
                    HandOver(row is null ? null : CostSets.Of(row.RewardType, row.RewardParam, row.RewardAmount))
                );
        });

    public override void ReqGetEventMissionInfo(Action<List<EventMissionData>>? callback) =>
        NextFrame(() =>
            Park(ref ResGetEventMissionInfoCallback, callback).ResGetEventMissionInfo(Journal.EventMissions.List())
        );

    public override void ReqGetEventMissionReward(
        int eventID,
        byte rewardPerDayFlags,
        byte day,
        byte order,
        Action? callback
    ) =>
        NextFrame(() =>
        {
            var reward = Journal.EventMissions.Claim(eventID, rewardPerDayFlags, day, order);
            Park(ref ResGetEventMissionRewardCallback, callback)
                .ResGetEventMissionReward(HandOver(reward, byMail: rewardPerDayFlags == MissionTrail.WholeEvent));
        });

    public override void ReqGetJumpingEventInfo(Action<Error_Event, bool>? callback) =>
        NextFrame(() =>
            Park(ref ReqJumpingEventInfoCallback, callback)
                .ResGetEventJumpingInfo(Error_Event.SUCCESS, OfflineAccount.AccountJournal.IsBoosted)
        );

    /// <summary>Raises the hero, or gives it what the window lists in place of that.</summary>
    public override void ReqReceiveJumpingReward(bool isCost, Action<JumpingEventMessage>? callback) =>
        NextFrame(() =>
        {
            var receiver = Park(ref ReqReceiveJumpingRewardCallback, callback);
            if (OfflineAccount.AccountJournal.IsBoosted)
            {
                receiver.ResReceiveJumpingReward(
                    JumpingEventMessage.JUMPING_EVENT_FAILED_ALREADY_CLEARED_JUMPING,
                    isCost
                );
                return;
            }

            OfflineAccount.AccountJournal.IsBoosted = true;
            if (isCost)
                Award(
                    Design
                        .GetAllData_Jumping_ReplaceReward()
                        .Values.Select(row => CostSets.Of(row.RewardType, row.RewardParam, row.Value))
                );
            else if (Design.GetAllData_Jumping_CRLevel().Values.FirstOrDefault() is { } goal)
                OfflineLevels.Gain(Logic.Heroes.GetHeroExp(goal.CharacterLevel - 1) - MyHeroData.Exp);
            receiver.ResReceiveJumpingReward(JumpingEventMessage.JUMPING_EVENT_SUCCESS, isCost);
        });

    public override void Req_GetEventSpecial(Action<Error_Event, List<AttendEventData>>? callback) =>
        NextFrame(() =>
            Park(ref Req_GetEventSpecialCallck, callback)
                .Res_GetEventSpecial(Error_Event.SUCCESS, Journal.CheckIns.Special())
        );

    public override void Req_AttendEventSpecial(int eventID, Action<Error_Event, int>? callback) =>
        NextFrame(() =>
            Park(ref Req_AttendEventSpecialCallback, callback)
                .Res_AttendEventSpecial(HandOver(Journal.CheckIns.CheckInSpecial(eventID)), 0)
        );

    public override void Req_GetEventPurchaseGoodsCumulate(
        Action<Error_Event, int, List<PurchaseGoodsCumulate>>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_GetEventPurchaseGoodsCumulateCallback, callback)
                .Res_GetEventPurchaseGoodsCumulate(
                    Error_Event.SUCCESS,
                    GameDay.SecondsLeftOfWeek,
                    Journal.EventGoals.List()
                )
        );

    public override void Req_CH_EventCouponInfo(Action<Error_Event>? callback) =>
        NextFrame(() => Park(ref Res_CH_EventCouponInfoCallback, callback).Res_CH_EventCouponInfo(Error_Event.SUCCESS));

    public override void Req_CH_Use_Item_Coupon(string couponCode, Action<UseCouponResult>? callback) =>
        NextFrame(() =>
        {
            var code = couponCode.Trim().ToUpperInvariant();
            var result =
                code != T_OFFLINE_COUPON.Text() ? UseCouponResult.UCR_INCORRECT_COUPON
                : !OfflineAccount.AccountJournal.Coupons.Add(code) ? UseCouponResult.UCR_ALREADY_USED_COUPON
                : UseCouponResult.UCR_SUCCESS;
            if (result == UseCouponResult.UCR_SUCCESS)
                Mail([CostSets.Of(CurrencyType.Ruby, CouponRubies)]);
            Park(ref Res_CH_Use_Item_CouponCallback, callback).Res_CH_Use_Item_Coupon(result);
        });

    public override void Req_CH_EventBattlePowerRankInfo(
        Action<BattlePowerRankEventResult, List<CH_BattlePowerRankEventInfo>>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_CH_EventBattlePowerRankInfoCallback, callback)
                .Res_CH_EventBattlePowerRankInfo(
                    BattlePowerRankEventResult.BPE_SUCCESS,
                    [
                        .. Design
                            .GetAllData_PowerRanking()
                            .Values.Select(row => row.EventGroup)
                            .Distinct()
                            .Select(PowerRankingEvent),
                    ]
                )
        );

    public override void ReqOpenedEvents(Action<List<OpenEventData>, int>? callback) =>
        NextFrame(() => Park(ref ResOpenedEventsCallback, callback).ResOpenedEvents([], 1));

    public override void ReqGetEventHotTimeBuffInfo() => NextFrame(() => _receiver.ResGetEventHotTimeBuffInfo([]));

    public override void Req_CollaboEvents(Action? callback) =>
        NextFrame(() =>
            Park(ref ResCollaboEventCallback, callback)
                .Res_CollaboEvents([.. Design.GetAllData_EventCollabo().Values.Select(row => row.Index)])
        );

    public override void Req_GetEventProbControlInfo(Action? callback) =>
        Park(ref Res_GetEventProbControlInfo_Callback, callback).Res_GetEventProbControlInfo([]);

    public override void ReqGetEventShopInfo(Action<List<IntPair>, List<EventShopGoods>>? callback) =>
        NextFrame(() =>
            Park(ref ReqGetEventShopInfoCallback, callback)
                .ResGetEventShopInfo(
                    [
                        .. Design
                            .GetAllData_EventShop()
                            .Values.Select(row => new IntPair
                            {
                                First = row.EventID,
                                Second = GameDay.SecondsLeftOfWeek,
                            }),
                    ],
                    [.. Design.GetAllData_EventShopGoods().Values.Select(EventGoods)]
                )
        );

    public override void ReqPurchasEventShopGoods(
        EventShopGoods goods,
        Action<Error_Event, bool, EventShopGoods>? callback
    ) =>
        NextFrame(() =>
        {
            var parcel = _buyItem(
                ItemUpdateType.EventShop,
                [CostSets.Of(goods.GoodsType, goods.GoodsParam, goods.GoodsAmount)],
                goods.PriceInfos,
                0
            );
            if (parcel is not null)
                Park(ref ReqPurchasEventShopGoodsCallback, callback)
                    .ResPurchasEventShopGoods(Error_Event.SUCCESS, parcel.Unplaced.Count > 0, goods);
            else
                Refuse(T_OFFLINE_CANNOT_PAY);
        });

    private static CH_BattlePowerRankEventInfo PowerRankingEvent(int eventID)
    {
        var end = Utility.UnixNow + GameDay.SecondsLeftOfWeek;
        return new()
        {
            EventType = (int)EventType.EventType_PowerRanking,
            EventID = eventID,
            StartUnixTime = end - Constants.CONTENTS_INIT_TIME,
            EndUnixTime = end,
        };
    }

    private static EventShopGoods EventGoods(Data_EventShopGoods row) =>
        new()
        {
            Index = row.Index,
            EventID = row.EventID,
            ViewOrder = (byte)row.ViewOrder,
            GoodsType = (byte)row.GoodsType,
            GoodsParam = row.GoodsParam,
            GoodsAmount = row.GoodsAmount,
            BuyableUnion = (byte)row.BuyableUnion,
            BuyableHero = row.BuyableHero,
            IsAutoOpen = row.IsAutoOpen == 1,
            PriceInfos = Design
                .GetAllData_EventShopGoodsCost()
                .Values.Where(cost => cost.CostGroupID == row.CostGroupID)
                .Select(cost => CostSets.Of(cost.PriceType, cost.PriceParam, cost.PriceAmount))
                .ToList(),
        };

    /// <param name="reward">Null where nothing was due.</param>
    private Error_Event HandOver(CostSet? reward, bool byMail = false)
    {
        if (reward is null)
            return Error_Event.FAILED_ALREADY_RECEIVED;

        if (byMail)
            Mail([reward]);
        else
            Award(reward);
        return Error_Event.SUCCESS;
    }
}
