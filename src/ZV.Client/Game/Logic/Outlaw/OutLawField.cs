/*
 * Connects the outlaw field's server messages with the game and its UI. The request methods pass
 * their callback straight to Server, and the receive methods turn each notice into a change of the
 * mode, a widget or a prompt. Nothing is stored here but the callbacks.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

/// <summary>The outlaw field's requests and notices: stay time, time of day and points.</summary>
public static partial class OutLawField
{
    private const float LeaveSeconds = 6;
    private const float SecondsLeftInControl = 1;

    public static Action? _change_Map_Complete_Callback;
    public static Action? _changed_EnvironmentType_Close_Shop_Callback;

    public static Action<uint>? _reset_RemainTime_Callback { get; set; }

    public static void _Req_OutlawField_Time(Action<bool, uint>? callback) => Server.Req_OutlawField_Time(callback);

    public static void _Req_OutlawField_StayRemainTime(Action<Outlaw_Message, uint>? callback) =>
        Server.Req_OutlawField_StayRemainTime(callback);

    public static void _Req_OutlawField_OutlawPoint(Action<uint>? callback) =>
        Server.Req_OutlawField_OutlawPoint(callback);

    public static void Req_OutlawField_Latest_Exchange_Point(Action<List<OutlawFieldExchangeItem>>? callback) =>
        Server.Req_OutlawField_Latest_Exchange_Point(callback);

    public static void Req_OutlawField_Latest_Exchange_Point_Info(
        Action<List<OutlawFieldPointExchangeItemInfo>>? callback
    ) => Server.Req_OutlawField_Point_Exchanged_Item_Info(callback);

    /// <summary>
    /// With no callback set the new time is dropped, since it is not kept here.
    /// </summary>
    public static void _Receive_OutlawField_Reset_RemainTime(uint seconds) =>
        _reset_RemainTime_Callback?.Invoke(seconds);

    /// <summary>
    /// The sign and the colour follow the change: -30 shows as "-30" in red, 30 as "+30" in green,
    /// and 0 counts as a gain, "+0".
    /// </summary>
    public static void _Receive_OutlawField_OutlawPoint(uint points, int change)
    {
        Mode<GameMode.OutLawField>()?.SetCulPoint((int)points);
        WorldScreen
            .Widget<WigOutLawField>()
            ?._SetScoreChangedPoint(change < 0 ? $"{change}" : $"+{change}", change < 0 ? Color.Red : Color.Green);
    }

    public static void _Receive_OutlawField_LeaveZone(int zoneID)
    {
        Prompts.CountDown(
            T_WINDOW_TITLE_OUTLAW_EXIT.Text(),
            T_WINDOW_DESC_OUTLAW_EXIT_TIMEOUT.Text(),
            LeaveSeconds,
            buttonCount: 0,
            () => Map.prepareChangeTeleport((_ID_Map)zoneID)
        );
        // Runs alongside the countdown: control goes after 1 second and the teleport follows at 6,
        // so the player cannot act for about the last 5. Control is looked up when the timer
        // fires, not now.
        CoroutineDelegate.Instance.startTimer(SecondsLeftInControl, () => Control?.disable());
    }

    public static void _Receive_OutlawField_Message(Outlaw_Message type, int value)
    {
        // Only these three types show anything; others pass silently. The value appears only in
        // the two charge alerts.
        if (type == Outlaw_Message.OUTLAW_IN_HERO_EXIST_TIME_ITEM_NOT_USE)
            Prompts
                .Notice(T_WINDOW_TITLE_OUTLAW_ENTRANCE, T_WINDOW_DESC_OUTLAW_TIME_CHARGE_IMPOSSIBLE_01)
                ?.setButtonInfo(MessageBox.ButtonType._1, T_COMMON_CONFIRM);
        else if (type == Outlaw_Message.OUTLAW_TIME_CHARGE_ALERT_LIMIT_OVER)
            Prompts.Tell(T_SYSTEM_MESSAGE_CANCEL_OUTLAW_TIME_CHARGE_ALERT_LIMIT_OVER, value);
        else if (type == Outlaw_Message.OUTLAW_TIME_CHARGE_ALERT_COMPLETE)
            Prompts.Tell(T_SYSTEM_MESSAGE_OUTLAW_TIME_CHARGE_ALERT_COMPLETE, value);
    }
}
