/*
 * Maps a running event to the widget that shows it, the label of its tab and its guide text. The
 * three lookups are independent and keep no state, so a new event type needs a case in each one
 * where the default will not do.
 */
namespace ZV.UI;

/// <summary>How each kind of event is shown.</summary>
internal static class EventTabs
{
    /// <summary>
    /// The four attendance types share the calendar widget. A type that is not listed gives None.
    /// </summary>
    public static WigEvents.EventWidgetType KindOf(EventType type) =>
        type switch
        {
            EventType.EventType_RegularAttend
            or EventType.EventType_NewUserAttend
            or EventType.EventType_ReturnUserAttend
            or EventType.EventType_SemiRegularAttend => WigEvents.EventWidgetType.MonthAttend,
            EventType.EventType_ConnectedTime => WigEvents.EventWidgetType.ConnectedTime,
            EventType.EventType_MissionType => WigEvents.EventWidgetType.Mission,
            EventType.EventType_Offline => WigEvents.EventWidgetType.Offline,
            EventType.EventType_Shop => WigEvents.EventWidgetType.Shop,
            EventType.EventType_Alliance_Change => WigEvents.EventWidgetType.AllianceMove,
            EventType.EventType_PurchaseGoods => WigEvents.EventWidgetType.Accumulate,
            EventType.EventType_Jumping => WigEvents.EventWidgetType.Jumping,
            EventType.EventType_Coupon => WigEvents.EventWidgetType.Coupon,
            EventType.EventType_PowerRanking => WigEvents.EventWidgetType.BattlePowerRanking,
            _ => WigEvents.EventWidgetType.None,
        };

    /// <summary>
    /// Mission and shop events take their names from text tables, as several can differ by EventID
    /// or shop row; most others have one fixed text. A shop event whose row is not found fails its
    /// guard and falls through to the empty label. A ranking gets its own title if more than one
    /// ranking is current and a row has its EventID as EventGroup. With one ranking, or with two
    /// but no such row, the common label is used.
    /// </summary>
    public static string LabelOf(EventInfo running) =>
        running.EventType switch
        {
            EventType.EventType_RegularAttend => T_WINDOW_ATTENDANCE_DAILY.Text(),
            EventType.EventType_NewUserAttend => T_WINDOW_ATTENDANCE_NEWUSER.Text(),
            EventType.EventType_ReturnUserAttend => T_WINDOW_ATTENDANCE_RETURNUSER.Text(),
            EventType.EventType_SemiRegularAttend => T_WINDOW_ATTENDANCE_SEMI_REGULARUSER.Text(),
            EventType.EventType_ConnectedTime => T_WINDOW_ATTENDANCE_CONNECT.Text(),
            EventType.EventType_MissionType => TextInfo.EventMissionTitle.Title.Of(running.EventID),
            EventType.EventType_Offline => T_WINDOW_ATTENDANCE_OFFLINE.Text(),
            EventType.EventType_Shop when Logic.Events.FindZParamEventShopByEventID(running.EventID) is { } shop =>
                TextInfo.EventShop.ShopName.Of(shop.Index),
            EventType.EventType_Alliance_Change => T_COMMON_ALLIANCE_SWAP.Text(),
            EventType.EventType_PurchaseGoods => T_WINDOW_EVENT_TAB_PURCHASEGOODS.Text(),
            EventType.EventType_Jumping => T_EVENT_UI_TITLE_2022_JUMPING.Text(),
            EventType.EventType_Coupon => T_POST_TITLE_07.Text(),
            EventType.EventType_PowerRanking => RankingLabel(running.EventID),
            _ => "",
        };

    /// <summary>
    /// Types without a guide give an empty string. Semi-regular attendance is one of them, although
    /// it shares the calendar with the three attendance types above.
    /// </summary>
    public static string GuideOf(EventType type) =>
        type switch
        {
            EventType.EventType_RegularAttend
            or EventType.EventType_NewUserAttend
            or EventType.EventType_ReturnUserAttend => T_WINDOW_EVENT_GUIDE_DAILY.Text(),
            EventType.EventType_ConnectedTime => T_WINDOW_EVENT_GUIDE_TIME.Text(),
            EventType.EventType_MissionType => T_WINDOW_EVENT_GUIDE_MISSION.Text(),
            EventType.EventType_Offline => T_WINDOW_EVENT_GUIDE_OFFLINE.Text(),
            _ => "",
        };

    /// <summary>Rankings that run side by side go by their own titles.</summary>
    private static string RankingLabel(int eventID) =>
        Me.EventContainer.GetCurrentEvents().Count(other => other.EventType == EventType.EventType_PowerRanking) > 1
        && Design.GetAllData_PowerRanking().Values.FirstOrDefault(row => row.EventGroup == eventID) is { } first
            ? TextInfo.PowerRanking.EventTitle.Of(first.Index)
            : T_POWER_RANKING_REWARD.Text();
}
