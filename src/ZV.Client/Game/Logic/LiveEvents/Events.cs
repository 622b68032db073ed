using ZV.Network;
using ZV.UI;
using static ZParam3.ZParamData_Ziv.EventType;

namespace ZV.Logic;

/// <summary>
/// Live events: asks the server for each kind's state, keeps the badges, and tells the event window when it is open.
/// </summary>
public static partial class Events
{
    private const float RefreshPauseSeconds = 20;

    private static Action<EventType>? _onOffEventCallback;

    /// <summary>Set by the event window while it is open: redraws the tab of one event.</summary>
    public static Action<EventType, int>? RefreshUICallback { get; set; }

    /// <summary>Set by the event window while it is open: rebuilds its tabs.</summary>
    public static Action? ClearAndCreateUICallback { get; set; }

    /// <summary>The set of running events may have changed; the window clears this after rebuilding.</summary>
    public static bool RefreshData { get; set; } = true;

    public static short SelectServerGroupID { get; set; }

    public static void prepare()
    {
        HelperCard_Event.ClickHelperCallback = _EventBannerClickCallback;
        Me.CollaboEventContainer.AddEventCallback(_RerefshByCollaboEvent);
        AddOnOffEventCallback(_RerefshByOnOffEvent);
    }

    public static void AddOnOffEventCallback(Action<EventType> action) =>
        _onOffEventCallback = _onOffEventCallback - action + action;

    /// <summary>Asks again, unless that was done a moment ago; then the callback runs at once.</summary>
    public static void RefreshEventData(EventType event_type, Action<EventType>? callback) =>
        PacketChecker.Instance.SendUnlessLocked(
            _eventTypeToPacketCheckType(event_type),
            () => _requestByEventType(event_type, callback),
            instead: () => callback?.Invoke(event_type),
            RefreshPauseSeconds
        );

    public static void _requestByEventType(EventType type, Action<EventType>? callback)
    {
        Action<Action>? request = type switch
        {
            EventType_RegularAttend
            or EventType_NewUserAttend
            or EventType_ReturnUserAttend
            or EventType_SemiRegularAttend => ReqGetEventAttendInfos,
            EventType_ConnectedTime => ReqGetEventConnectedTimeInfo,
            EventType_MissionType => ReqGetEventMissionInfo,
            EventType_Offline => ReqGetEventOfflineReward,
            EventType_Shop => ReqGetEventShopInfo,
            EventType_Collabo => ReqCollaboEvent,
            // Boosts show by their badges, which the answer sets: the caller has nothing to redraw.
            EventType_ProbControl => _ => Request_GetEventProbControlInfo(() => { }),
            EventType_Alliance_Change => done => ReqGetAllianceMoveEventInfo(false, done),
            EventType_PurchaseGoods => ReqGetPurchaseGoodsCumulate,
            EventType_Jumping => ReqGetJumpingEventOpenInfo,
            EventType_Coupon => ReqCouponEventOpenInfo,
            EventType_PowerRanking => ReqBattlePowerRankEventOpenInfo,
            _ => null,
        };
        request?.Invoke(() => callback?.Invoke(type));
    }

    /// <summary>Only a hint to ask again: the answer says whether the event runs.</summary>
    public static void Send_OnOffEvent(byte eventType, bool onOff)
    {
        if ((EventType)eventType == EventType_HotTimeBuff)
            return;

        RefreshData = true;
        _requestByEventType((EventType)eventType, _onOffEventCallback);
    }

    public static void ReqCollaboEvent(Action? callback) =>
        Server.Req_CollaboEvents(() =>
        {
            Prompts.EndWait();
            callback?.Invoke();
        });

    /// <summary>When the event is over the window is rebuilt: at once, or after telling the player.</summary>
    public static bool IsCloseEvent(EventType type, int id, bool popup)
    {
        if (Me.EventContainer.GetCurrentEvents().Contains(new(type, id)))
            return false;

        if (popup)
            NoticeEnd();
        else
            RebuildWindow();
        return true;
    }

    public static void NeedRefreshData(EventType event_type) =>
        Prompts
            .Notice(T_MESSAGE_CONNECT_REWARD_ERROR)
            ?.setButtonInfo(MessageBox.ButtonType._1, () => _requestByEventType(event_type, _ => RebuildWindow()));

    /// <summary>The first mark of a cross-promotion, else the first of any event.</summary>
    public static void RefreshBadge()
    {
        var state = Me
            .EventContainer.GetPellquorEventBadgeDic()
            .Values.Concat(Me.EventContainer.GetEventBadgeDic().Values)
            .FirstOrDefault(badge => badge != BadgeState.Hide);
        WorldScreen.Menu?.SetBadge(WinID.Event, state);
        WorldScreen.Widget<WigLeftTopField>()?.SetEventBadge(state);
    }

    public static void Request_GetEventProbControlInfo(Action? recvCallback) =>
        Server.Req_GetEventProbControlInfo(recvCallback);

    public static void Received_GetEventProbControlInfo(List<int> activeEventIDs)
    {
        Me.EventContainer.ClearEventProbData();
        BadgeManager.NotifyEventProbReset();
        if (activeEventIDs.Count == 0)
            BadgeManager.NotifyEventProbChange(null);
        foreach (var id in activeEventIDs)
        {
            BadgeManager.EventProbData boost = new() { EventType = (ProbControlType)id, Active = true };
            Me.EventContainer.UpdateEventProbData(boost);
            BadgeManager.NotifyEventProbChange(boost);
        }
    }

    /// <summary>No service offers cross-promotions, so this only empties their badges.</summary>
    public static void ReqPellquorEventInfo(Action? callback)
    {
        Me.EventContainer?.InitPellquorEvent(null);
        callback?.Invoke();
    }

    internal static IEnumerable<Data_EventMissionDay> MissionDaysOf(int eventID) =>
        Design.GetAllData_EventMissionDay().Values.Where(day => day.EventGroupID == eventID);

    private static PacketCheckType _eventTypeToPacketCheckType(EventType type) =>
        type switch
        {
            EventType_RegularAttend or EventType_NewUserAttend or EventType_ReturnUserAttend =>
                PacketCheckType.Event_Attend,
            EventType_ConnectedTime => PacketCheckType.Event_ConnectedTime,
            EventType_MissionType => PacketCheckType.Event_MissionType,
            EventType_Offline => PacketCheckType.Event_Offline,
            EventType_PurchaseGoods => PacketCheckType.Event_PurchaseGoods,
            _ => PacketCheckType.None,
        };

    private static void _RerefshByOnOffEvent(EventType type)
    {
        if (
            type == EventType_PurchaseGoods
            || Me.CollaboEventContainer.GetCollaboEventList().Exists(status => Bundles(status.EventIdx, type))
        )
            RebuildWindow();
    }

    private static void _RerefshByCollaboEvent()
    {
        if (!WorldScreen.IsReady)
            return;

        foreach (var type in (EventType[])[EventType_MissionType, EventType_Shop])
        {
            if (Me.CollaboEventContainer.Changed.Any(status => Bundles(status.EventIdx, type)))
                RefreshEventData(type, _ => RebuildWindow());
        }
    }

    /// <summary>Whether the collaboration comes with missions, or with a shop.</summary>
    private static bool Bundles(int collaboIndex, EventType type) =>
        Design.GetData_EventCollabo(collaboIndex) is { } collabo
        && type switch
        {
            EventType_MissionType => MissionDaysOf(collabo.EventMissionDayGroupID).Any(),
            EventType_Shop => Design
                .GetAllData_EventShopGoods()
                .Values.Any(goods => goods.EventID == collabo.EventShopEventID),
            _ => false,
        };

    private static void RebuildWindow() => ClearAndCreateUICallback?.Invoke();

    private static void NoticeEnd() =>
        Prompts.Notice(T_MB_MESSAGE_EVENT_END)?.setButtonInfo(MessageBox.ButtonType._1, RebuildWindow);

    private static void SetBadge(EventType type, int id, bool due, BadgeState look = BadgeState.Always)
    {
        Me.EventContainer.UpdateEventBadge(type, id, due ? look : BadgeState.Hide);
        RefreshBadge();
    }
}
