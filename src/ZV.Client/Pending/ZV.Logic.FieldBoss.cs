/*
 * Field boss requests, message handlers and UI hooks, with no state of their own. FieldRaid has
 * message handlers with the same names and parameters, so the class name alone decides which one
 * runs.
 */
namespace ZV.Logic;

public static class FieldBoss
{
    public static void prepare() => NotBuilt.Call();

    public static void Req_BossEvents(ZParamData_Ziv.BossEventType type, Action? callback) => NotBuilt.Call();

    public static void Req_BossOntimeEvent(ZParamData_Ziv.BossEventType type, Action? callback) => NotBuilt.Call();

    public static void RefreshUI() => NotBuilt.Call();

    public static void Received_BossEvent(Shared.BossEventData data) => NotBuilt.Call();

    /// <summary>
    /// Both arguments are ints, with the event ID first and the remaining time in seconds second.
    /// </summary>
    public static void Received_BossEventMsgNotify(int BossEventID, int RemainTimeSEC) => NotBuilt.Call();

    public static void OpenFieldBossWindow(UI.WindowBase window) => NotBuilt.Call();
}
