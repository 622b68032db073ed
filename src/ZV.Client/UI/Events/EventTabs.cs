/*
 * Turns the type of an event into the widget that shows it, the label of its tab and its guide
 * text. The three lookups are separate switches that share no state. A type they do not name falls
 * through to None or an empty string instead of failing, so a new type has to be added to each
 * switch where it should show something.
 */
using EventType = ZParam3.ZParamData_Ziv.EventType;

namespace ZV.UI;

/// <summary>How each kind of event is shown.</summary>
internal static class EventTabs
{
    /// <summary>
    /// The four attendance types share the MonthAttend widget, and only their labels in LabelOf
    /// tell them apart.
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
    /// Takes the whole event because mission, shop and ranking labels depend on its EventID. A
    /// mission uses that id directly as the text key, while a shop first looks up its row and uses
    /// the row's Index. A shop without a row fails its guard, matches no other arm and gets an
    /// empty label. For rankings, RankingLabel counts the current ones: with two running, each
    /// takes the title of the first row whose EventGroup is its id; with one running, or no such
    /// row, the common reward title is used.
    /// </summary>
    public static string LabelOf(EventInfo running) =>
        running.EventType switch
        {
            EventType.EventType_RegularAttend => StringTable.GetString(T_WINDOW_ATTENDANCE_DAILY),
            EventType.EventType_NewUserAttend => StringTable.GetString(T_WINDOW_ATTENDANCE_NEWUSER),
            EventType.EventType_ReturnUserAttend => StringTable.GetString(T_WINDOW_ATTENDANCE_RETURNUSER),
            EventType.EventType_SemiRegularAttend => StringTable.GetString(T_WINDOW_ATTENDANCE_SEMI_REGULARUSER),
            EventType.EventType_ConnectedTime => StringTable.GetString(T_WINDOW_ATTENDANCE_CONNECT),
            EventType.EventType_MissionType => StringTable.GetString(
                TextInfo.EventMissionTitle.Type,
                TextInfo.EventMissionTitle.Field.Title,
                running.EventID
            ),
            EventType.EventType_Offline => StringTable.GetString(T_WINDOW_ATTENDANCE_OFFLINE),
            EventType.EventType_Shop when Logic.Events.FindZParamEventShopByEventID(running.EventID) is { } shop =>
                StringTable.GetString(TextInfo.EventShop.Type, TextInfo.EventShop.Field.ShopName, shop.Index),
            EventType.EventType_Alliance_Change => StringTable.GetString(T_COMMON_ALLIANCE_SWAP),
            EventType.EventType_PurchaseGoods => StringTable.GetString(T_WINDOW_EVENT_TAB_PURCHASEGOODS),
            EventType.EventType_Jumping => StringTable.GetString(T_EVENT_UI_TITLE_2022_JUMPING),
            EventType.EventType_Coupon => StringTable.GetString(T_POST_TITLE_07),
            EventType.EventType_PowerRanking => RankingLabel(running.EventID),
            _ => "",
        };

    /// <summary>
    /// Needs only the type, since events of one type share a guide. Types not named here, such as
    /// shops and coupons, get an empty text.
    /// </summary>
    public static string GuideOf(EventType type) =>
        type switch
        {
            EventType.EventType_RegularAttend
            or EventType.EventType_NewUserAttend
            or EventType.EventType_ReturnUserAttend => StringTable.GetString(T_WINDOW_EVENT_GUIDE_DAILY),
            EventType.EventType_ConnectedTime => StringTable.GetString(T_WINDOW_EVENT_GUIDE_TIME),
            EventType.EventType_MissionType => StringTable.GetString(T_WINDOW_EVENT_GUIDE_MISSION),
            EventType.EventType_Offline => StringTable.GetString(T_WINDOW_EVENT_GUIDE_OFFLINE),
            _ => "",
        };

    /// <summary>Rankings that run side by side go by their own titles.</summary>
    private static string RankingLabel(int eventID) =>
        Me.EventContainer.GetCurrentEvents().Count(other => other.EventType == EventType.EventType_PowerRanking) > 1
        && Design.data_PowerRanking.Values.FirstOrDefault(row => row.EventGroup == eventID) is { } first
            ? StringTable.GetString(TextInfo.PowerRanking.Type, TextInfo.PowerRanking.Field.EventTitle, first.Index)
            : StringTable.GetString(T_POWER_RANKING_REWARD);
}
