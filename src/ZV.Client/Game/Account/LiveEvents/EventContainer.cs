/*
 * Collects the state of the running events as the server's answers arrive, and lists them on
 * request. The Update methods replace a whole set at a time, the on/off properties are set from
 * outside, and GetCurrentEvents merges both into one list of EventInfo, the same type that keys
 * the event badges. Update is the clock: at each tick it asks again about connected time if that
 * is due, and then advances the banners.
 */
using Shared;
using static ZParam3.ZParamData_Ziv;

namespace ZV;

/// <summary>The live events that the server runs, with their badges and banners.</summary>
public sealed partial class EventContainer
{
    private readonly List<EventAttendData> _currentAttendList = [];
    private readonly List<EventConnectedTimeData> _connectedTimeDataList = [];
    private readonly List<EventMissionData> _missionDataList = [];
    private readonly List<CH_BattlePowerRankEventInfo> _battlePowerRankEventInfos = [];
    private Ticker _check_timer;

    public bool ConndectedTime_OnOff { get; set; }
    public bool ConnectedTime_Stop { get; set; }

    /// <summary>When to ask about the connected-time event again, on the device's clock.</summary>
    public DateTime ConnectedTime_NextTime { get; set; }
    public bool OfflineEventOnOff { get; set; }
    public int OfflineRewardIndex { get; set; }
    public bool IsReceiveOfflineReward { get; set; }
    public bool JumpingEvent_OnOff { get; set; }
    public bool JumpingEvent_IsJumpingComplete { get; set; }
    public bool CouponEvent_OnOff { get; set; }
    public DateTime ExpireTime_CumulateEvent { get; set; }
    public Dictionary<int, EventShopInfo> EventShopInfos { get; } = [];
    public Dictionary<int, PurchaseGoodsCumulateInfo> PurchaseGoodsCumulateInfos { get; } = [];
    public EventAllianceMove? CurrentAllianceMoveEventInfo { get; private set; }

    public void Update(float elapsed_time)
    {
        // Calls between ticks end here, so the request and the banner step below run at the
        // ticker's pace and not at each call.
        if (!_check_timer.Ticks(elapsed_time, 1))
            return;

        // Nothing in this method moves ConnectedTime_NextTime on, so the call is repeated at each
        // tick until a later time or ConnectedTime_Stop is set.
        if (!ConnectedTime_Stop && ConnectedTime_NextTime <= Time.LocalNow)
            Logic.Events.ReqGetEventConnectedTimeInfo(null);
        RotateBanners();
    }

    /// <summary>Keeps everything: the events go with the container.</summary>
    public void Clear() { }

    public List<EventInfo> GetCurrentEvents()
    {
        // Gives one entry or none, so that a simple flag can be spread into the list like the
        // collections.
        static EventInfo[] When(bool running, EventType type) => running ? [new(type)] : [];

        // The list is built anew at each call. Missions, shops and power rankings carry their own
        // id, as several can run at once; the other kinds leave it at 0. Shops without goods and
        // rankings past their end time are left out here, though they stay stored.
        return
        [
            .. _currentAttendList.Select(attend => new EventInfo((EventType)attend.EventType)),
            .. When(ConndectedTime_OnOff, EventType.EventType_ConnectedTime),
            .. When(OfflineEventOnOff, EventType.EventType_Offline),
            .. _missionDataList.Select(mission => new EventInfo(EventType.EventType_MissionType, mission.EventID)),
            .. When(IsAllianceMoveEnable(), EventType.EventType_Alliance_Change),
            .. EventShopInfos
                .Where(shop => shop.Value.EventShopGoodsInfoList.Count > 0)
                .Select(shop => new EventInfo(EventType.EventType_Shop, shop.Key)),
            .. When(CheckPurchaseGoodsEvent(), EventType.EventType_PurchaseGoods),
            .. When(JumpingEvent_OnOff, EventType.EventType_Jumping),
            .. When(CouponEvent_OnOff, EventType.EventType_Coupon),
            .. _battlePowerRankEventInfos
                .Where(rank => DateTime.UnixEpoch.AddSeconds(rank.EndUnixTime) > Time.UtcNow)
                .Select(rank => new EventInfo(EventType.EventType_PowerRanking, rank.EventID)),
        ];
    }

    /// <summary>
    /// The list object stays the same and only its entries change, so a list handed out earlier by
    /// GetAttendDataList shows the new data too.
    /// </summary>
    public void UpdateAttendData(List<EventAttendData> attends) => _currentAttendList.Replace(attends);

    public EventAttendData? GetAttendData(EventType type) =>
        _currentAttendList.Find(attend => attend.EventType == (int)type);

    public List<EventAttendData> GetAttendDataList() => _currentAttendList;

    public void UpdateConnectedTimeData(List<EventConnectedTimeData> steps) => _connectedTimeDataList.Replace(steps);

    public List<EventConnectedTimeData> GetConnectedTimeDataList() => _connectedTimeDataList;

    public EventConnectedTimeData? GetTimeData(int index) => _connectedTimeDataList.Find(step => step.Index == index);

    public void UpdateMissionData(List<EventMissionData> missions) => _missionDataList.Replace(missions);

    public EventMissionData? GetMissionData(int eventID) =>
        _missionDataList.Find(mission => mission.EventID == eventID);

    public List<EventMissionData> GetMissionDataList() => _missionDataList;

    /// <summary>
    /// Null means that the event is unknown; an event with no missions on that day gives an empty
    /// list.
    /// </summary>
    public List<EventMissionSyncData>? GetMissionSyncDataList(int eventID, int day) =>
        GetMissionData(eventID)?.Missions.FindAll(mission => mission.Day == day);

    /// <summary>
    /// Null both for an unknown event and for a day and order that it does not have.
    /// </summary>
    public EventMissionSyncData? GetMissionSyncData(int eventID, int day, int order) =>
        GetMissionData(eventID)?.Missions.Find(mission => mission.Day == day && mission.Order == order);

    /// <summary>Rebuilds the event shops from pairs of event id and seconds left, and the goods of all shops.</summary>
    public void UpdateEvnetShopInfo(List<IntPair> remainTimeList, List<EventShopGoods> eventShopGoodsList)
    {
        EventShopInfos.Clear();
        // The shops must exist before the goods are handed out below. A pair of 12 and 3600 makes
        // shop 12 expire one hour from now, in UTC; if an id comes twice, the later pair wins.
        foreach (var shop in remainTimeList)
            EventShopInfos[shop.First] = new() { ExpireTime = Time.UtcNow.AddSeconds(shop.Second) };
        // Sorting all goods once is enough, since each shop receives its own in that order. Goods
        // whose event has no shop in this update are dropped.
        foreach (var goods in eventShopGoodsList.OrderBy(goods => goods.ViewOrder))
            EventShopInfos.GetValueOrDefault(goods.EventID)?.EventShopGoodsInfoList.Add(new(goods));
    }

    public void InitAllianceMoveEvent(EventAllianceMove? moveEvent) => CurrentAllianceMoveEventInfo = moveEvent;

    /// <summary>
    /// False without an event, while it is switched off, and for a player who already belongs to
    /// the alliance it moves to.
    /// </summary>
    public bool IsAllianceMoveEnable() =>
        CurrentAllianceMoveEventInfo is { OnOff: true } move && (AllianceType)move.MoveAlliance != Me.CurrentAlliance;

    public void ClearPurchaseGoodsEventInfo() => PurchaseGoodsCumulateInfos.Clear();

    public void UpdatePurchaseGoodsEventInfo(List<PurchaseGoodsCumulate> records)
    {
        // Events missing from the new records must not linger, because CheckPurchaseGoodsEvent
        // goes by the count alone.
        ClearPurchaseGoodsEventInfo();
        foreach (var record in records)
        {
            // The remaining seconds become a fixed UTC time, so nothing has to count them down. An
            // event without a design row is treated as RLT_Forever, and of two records with the
            // same index the later one stays.
            PurchaseGoodsCumulateInfos[record.EventIndex] = new()
            {
                EventIndex = record.EventIndex,
                RewardLimitType =
                    (RewardLimitType?)Design.GetData_PurchaseGoodsEvent(record.EventIndex)?.RewardLimitType
                    ?? RewardLimitType.RLT_Forever,
                ExpireTime = Time.UtcNow.AddSeconds(record.CountResetRemainTimeSec),
                GetCount = record.GetCount,
                Progress = record.Progress,
            };
        }
    }

    public Dictionary<int, PurchaseGoodsCumulateInfo> GetPurchaseGoodsCumulateDic() => PurchaseGoodsCumulateInfos;

    public bool CheckPurchaseGoodsEvent() => PurchaseGoodsCumulateInfos.Count > 0;

    public void UpdateBattlePowerRankEventData(List<CH_BattlePowerRankEventInfo> events) =>
        _battlePowerRankEventInfos.Replace(events);

    /// <summary>
    /// Also finds rankings that have ended, which GetCurrentEvents leaves out; null for an unknown
    /// id.
    /// </summary>
    public CH_BattlePowerRankEventInfo? GetBattlePowerRankEventData(int eventID) =>
        _battlePowerRankEventInfos.Find(rank => rank.EventID == eventID);
}
