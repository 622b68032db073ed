/*
 * Matching requests, group messages and the matching list window, with no state held here. One
 * method, CheckMatchingCancel_ModeEnter, runs its callback itself, while the other callbacks are
 * not invoked here.
 */
namespace ZV.Logic;

public static class MultiMatch
{
    public static void ReqMatchingRule(ZParamData_Ziv.MapType mapType, Action? callback) => NotBuilt.Call();

    public static void Req_MatchingRoomList(bool mapChanged, Action? callback) => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();

    /// <summary>
    /// Runs the callback synchronously, before returning to the caller. The argument is evaluated
    /// first, so the callback is not reached if NotBuilt.Value throws, and a null callback fails at
    /// the invocation.
    /// </summary>
    public static void CheckMatchingCancel_ModeEnter(Action<Shared.Error_GroupMatching> callback) =>
        callback(NotBuilt.Value<Shared.Error_GroupMatching>());

    public static void OpenMatchingListWindow(UI.WindowBase window) => NotBuilt.Call();

    public static void Req_Matching_Cancel(ZParamData_Ziv.MapType mapType, Action? callback) => NotBuilt.Call();

    public static void Received_MatchingGroup_Create(
        byte modeType,
        int zoneZParamID,
        int prepareGroupID,
        bool isImmediateStart
    ) => NotBuilt.Call();

    /// <summary>
    /// curAcceptCount precedes maxAcceptCount; both are bytes, so a swap compiles.
    /// </summary>
    public static void Received_MatchingGroup_CreateInfo(
        byte modeType,
        int zoneZParamID,
        int prepareGroupID,
        byte curAcceptCount,
        byte maxAcceptCount,
        bool isImmediateStart
    ) => NotBuilt.Call();

    public static void Received_MatchingGroup_Info(
        byte modeType,
        int zoneZParamID,
        Shared.Error_GroupMatching error_result,
        int groupIndex,
        List<Shared.MatchGroupMemberInfo> memberInfoList
    ) => NotBuilt.Call();
}
