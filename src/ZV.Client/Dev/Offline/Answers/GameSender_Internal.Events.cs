/*
 * Answers requests about adverts and live events on the client, mostly with fixed success values.
 * Advert requests are answered at once, while nearly all event requests wait for NextFrame; both
 * pass their callback to Park and call the response method on what it returns. Attendance and play
 * time answers depend on _checkedIn and _playTimeClaimed, which this class keeps. Where a reward
 * is claimed, the Award methods run before the answer, so a callback that asks for fresh data
 * finds the award already made.
 */
using Shared;
using static ZV.Network.GameReceiver;
using EventType = ZParam3.ZParamData_Ziv.EventType;

namespace ZV.Network;

// Adverts and live events.
public sealed partial class GameSender_Internal
{
    /// <summary>
    /// Offers a single advert whose fields are all 1 and answers before the method returns, so the
    /// callback can run inside the caller's own call.
    /// </summary>
    public override void Req_GetAdvertiseInfo(
        AdvertiseType advertiseType,
        Action<AdvertiseMessage, List<AdvertiseData>>? callback
    ) =>
        Park(ref Res_GetAdvertiseInfoCallback, callback)
            .Res_GetAdvertiseInfo(
                AdvertiseMessage.AD_SUCCESS,
                [
                    new()
                    {
                        zparamID = 1,
                        advertiseMainType = 1,
                        advertiseSubType = 1,
                        curCount = 1,
                        maxCount = 1,
                        remainTime = 1,
                        adSerialKey = 1,
                    },
                ]
            );

    public override void Req_StartAdvertise(AdvertiseData advertiseData, Action<AdvertiseMessage, int>? callback) =>
        Park(ref Res_StartAdvertiseCallback, callback).Res_StartAdvertise(AdvertiseMessage.AD_SUCCESS, 1);

    /// <summary>
    /// The finished advert comes back as a blank record; the serial key and the chosen rewards play
    /// no part in the answer.
    /// </summary>
    public override void Req_EndAdvertise(
        AdvertiseData advertiseData,
        int adSerialKey,
        List<int> choiceRewardID,
        Action<AdvertiseMessage, AdvertiseData>? callback
    ) => Park(ref Res_EndAdvertiseCallback, callback).Res_EndAdvertise(AdvertiseMessage.AD_SUCCESS, new());

    public override void Req_GetAdvertiseChoiceInfo(Action<AdvertiseMessage, List<AdvertiseChoiceData>>? callback) =>
        Park(ref Res_GetAdvertiseChoiceInfoCallback, callback)
            .Res_GetAdvertiseChoiceInfo(AdvertiseMessage.AD_SUCCESS, []);

    public override void Req_AdvertiseSkipData(Action<AdvertiseSkipMessage, AdvertiseSkipData>? callback) =>
        Park(ref Res_AdvertiseSkipDataCallback, callback).Res_AdvertiseSkipData(AdvertiseSkipMessage.AD_SUCCESS, new());

    /// <summary>
    /// The regular count starts at 10 and grows with _checkedIn. With nothing checked in it shows
    /// 10 and can be claimed; after one entry it shows 11 and cannot. The new user's attendance
    /// stays at 10 and is never claimable, because its flag keeps the default.
    /// </summary>
    public override void ReqGetEventAttendInfos(Action<List<EventAttendData>>? callback) =>
        NextFrame(() =>
            Park(ref ResGetEventAttendInfosCallback, callback)
                .ResGetEventAttendInfos([
                    new()
                    {
                        EventType = (byte)EventType.EventType_RegularAttend,
                        AttendCount = 10 + _checkedIn.Count,
                        AttendAble = _checkedIn.Count == 0,
                    },
                    new() { EventType = (byte)EventType.EventType_NewUserAttend, AttendCount = 10 },
                ])
        );

    public override void ReqReceiveEventAttendReward(byte eventType, Action<Error_Event>? callback) =>
        NextFrame(() =>
        {
            // Awarding first means that a list requested from the callback is built from the
            // updated state.
            AwardCheckIn((EventType)eventType);
            Park(ref ResReceiveEventAttendRewardCallback, callback).ResReceiveEventAttendReward(Error_Event.SUCCESS);
        });

    /// <summary>
    /// The first entry always counts as rewarded. The others turn to rewarded together, as soon as
    /// _playTimeClaimed is set, rather than one by one.
    /// </summary>
    public override void ReqGetEventConnectedTimeInfo(Action<List<EventConnectedTimeData>, int>? callback) =>
        NextFrame(() =>
            Park(ref ResGetEventConnectedTimeInfoCallback, callback)
                .ResGetEventConnectedTimeInfo(
                    Numbered(
                        1,
                        5,
                        i => new EventConnectedTimeData { Index = i, Rewarded = i == 1 || _playTimeClaimed }
                    ),
                    180
                )
        );

    public override void ReqReceiveConnectedTimeReward(Action<Error_Event>? callback) =>
        NextFrame(() =>
        {
            // Done before the answer, for the same reason as with attendance: the callback may ask
            // for the list again.
            AwardPlayTime();
            Park(ref ResReceiveConnectedTimeRewardCallback, callback)
                .ResReceiveConnectedTimeReward(Error_Event.SUCCESS);
        });

    public override void ReqGetEventOfflineReward(Action<Error_Event, int>? callback) =>
        NextFrame(() =>
            Park(ref ResGetEventOfflineRewardCallback, callback).ResGetEventOfflineReward(Error_Event.SUCCESS, 1)
        );

    public override void ReqReceiveEventOfflineReward(int index, Action<Error_Event>? callback) =>
        NextFrame(() =>
        {
            // The row's type, parameter and amount make up the reward. An index without a row
            // awards nothing, yet the answer is still SUCCESS.
            if (Design.GetData_EventOffline(index) is { } row)
                Award(Lot(row.RewardType, row.RewardParam, row.RewardAmount));
            Park(ref ResReceiveEventOfflineRewardCallback, callback).ResReceiveEventOfflineReward(Error_Event.SUCCESS);
        });

    /// <summary>
    /// Missions that the event container already holds are sent back as they are, which keeps their
    /// progress. MissionEvent makes an entry just for titles that have none yet, so asking again
    /// does not reset anything.
    /// </summary>
    public override void ReqGetEventMissionInfo(Action<List<EventMissionData>>? callback) =>
        NextFrame(() =>
            Park(ref ResGetEventMissionInfoCallback, callback)
                .ResGetEventMissionInfo([
                    .. Design
                        .GetAllData_EventMissionTitle()
                        .Values.Select(title => Me.EventContainer.GetMissionData(title.Index) ?? MissionEvent(title)),
                ])
        );

    /// <summary>
    /// The event, day and order pick the reward; the flags are not consulted here.
    /// </summary>
    public override void ReqGetEventMissionReward(
        int eventID,
        byte rewardPerDayFlags,
        byte day,
        byte order,
        Action? callback
    ) =>
        NextFrame(() =>
        {
            AwardMission(eventID, day, order);
            Park(ref ResGetEventMissionRewardCallback, callback).ResGetEventMissionReward(Error_Event.SUCCESS);
        });

    /// <summary>
    /// The false flag goes out on every request, whatever the player has done.
    /// </summary>
    public override void ReqGetJumpingEventInfo(Action<Error_Event, bool>? callback) =>
        NextFrame(() =>
            Park(ref ReqJumpingEventInfoCallback, callback).ResGetEventJumpingInfo(Error_Event.SUCCESS, false)
        );

    /// <summary>
    /// Echoes isCost in the answer and adds no reward or charge of its own.
    /// </summary>
    public override void ReqReceiveJumpingReward(bool isCost, Action<JumpingEventMessage>? callback) =>
        NextFrame(() =>
            Park(ref ReqReceiveJumpingRewardCallback, callback)
                .ResReceiveJumpingReward(JumpingEventMessage.JUMPING_EVENT_SUCCESS, isCost)
        );

    public override void Req_GetEventSpecial(Action<Error_Event, List<AttendEventData>>? callback) =>
        NextFrame(() => Park(ref Req_GetEventSpecialCallck, callback).Res_GetEventSpecial(Error_Event.SUCCESS, []));

    public override void Req_AttendEventSpecial(int eventID, Action<Error_Event, int>? callback) =>
        NextFrame(() =>
            Park(ref Req_AttendEventSpecialCallback, callback).Res_AttendEventSpecial(Error_Event.SUCCESS, 0)
        );

    public override void Req_GetEventPurchaseGoodsCumulate(
        Action<Error_Event, int, List<PurchaseGoodsCumulate>>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_GetEventPurchaseGoodsCumulateCallback, callback)
                .Res_GetEventPurchaseGoodsCumulate(Error_Event.SUCCESS, 0, null!)
        );

    public override void Req_CH_EventCouponInfo(Action<Error_Event>? callback) =>
        NextFrame(() => Park(ref Res_CH_EventCouponInfoCallback, callback).Res_CH_EventCouponInfo(Error_Event.SUCCESS));

    /// <summary>
    /// Any code is answered with success, since the text is not looked at and no item is handed out
    /// here.
    /// </summary>
    public override void Req_CH_Use_Item_Coupon(string couponCode, Action<UseCouponResult>? callback) =>
        NextFrame(() =>
            Park(ref Res_CH_Use_Item_CouponCallback, callback).Res_CH_Use_Item_Coupon(UseCouponResult.UCR_SUCCESS)
        );

    /// <summary>
    /// The events are built by PowerRankingEvent from their numbers, which become their event IDs.
    /// </summary>
    public override void Req_CH_EventBattlePowerRankInfo(
        Action<BattlePowerRankEventResult, List<CH_BattlePowerRankEventInfo>>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_CH_EventBattlePowerRankInfoCallback, callback)
                .Res_CH_EventBattlePowerRankInfo(
                    BattlePowerRankEventResult.BPE_SUCCESS,
                    Numbered(1, 2, PowerRankingEvent)
                )
        );

    public override void ReqOpenedEvents(Action<List<OpenEventData>, int>? callback) =>
        NextFrame(() => Park(ref ResOpenedEventsCallback, callback).ResOpenedEvents([], 1));

    public override void ReqGetEventHotTimeBuffInfo() => NextFrame(() => _receiver.ResGetEventHotTimeBuffInfo([]));

    /// <summary>
    /// Sends the index of each row in the collaboration table, so all of those events are reported
    /// whatever their dates.
    /// </summary>
    public override void Req_CollaboEvents(Action? callback) =>
        NextFrame(() =>
            Park(ref ResCollaboEventCallback, callback)
                .Res_CollaboEvents([.. Design.GetAllData_EventCollabo().Values.Select(row => row.Index)])
        );

    /// <summary>
    /// Unlike the other event requests, this one is answered at once rather than on the next frame.
    /// </summary>
    public override void Req_GetEventProbControlInfo(Action? callback) =>
        Park(ref Res_GetEventProbControlInfo_Callback, callback).Res_GetEventProbControlInfo([]);

    public override void Req_ContentNavigationInfo(Action<List<NavigationRewardInfo>>? callback) =>
        NextFrame(() => Park(ref Res_ContentNavigationInfoCallback, callback).Res_ContentNavigationInfo([]));

    /// <summary>
    /// Group and block are not checked, and the answer carries no reward.
    /// </summary>
    public override void Req_Receive_ContentNavigation(
        int groupIndex,
        int blockIndex,
        Action<Error_Navigation>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_Receive_ContentNavigationCallback, callback)
                .Res_Receive_ContentNavigation(Error_Navigation.SUCCESS)
        );

    private static CH_BattlePowerRankEventInfo PowerRankingEvent(int eventID)
    {
        // Times are whole seconds since 1970 in UTC. The event starts at the moment of the request
        // and lasts 100 seconds, so a fresh answer describes an event that is running, and asking
        // again moves the window on.
        var now = (int)(Time.UtcNow - DateTime.UnixEpoch).TotalSeconds;
        return new()
        {
            EventType = (int)EventType.EventType_PowerRanking,
            EventID = eventID,
            StartUnixTime = now,
            EndUnixTime = now + 100,
        };
    }
}
