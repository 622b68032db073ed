/*
 * Collects the event-related requests, badge checks and helper card hooks. The requests share one
 * shape: they return void and take an optional callback without arguments, so a caller learns of
 * completion but receives no data through it. The only state is the server group ID, a public
 * static field.
 */
namespace ZV.Logic;

public static class Events
{
    public static void ReqGetEventConnectedTimeInfo(Action? callback) => NotBuilt.Call();

    /// <summary>
    /// May return null, so check the card before using it.
    /// </summary>
    public static UI.HelperCard_Event? GetOrCreateEventHelperCard() => NotBuilt.Value<UI.HelperCard_Event?>();

    public static void DeleteEventHelperCard() => NotBuilt.Call();

    public static void UpdateShopBanner(Shared.ShopGoods goods) => NotBuilt.Call();

    public static void CheckBadge_Shop() => NotBuilt.Call();

    public static void ReqPellquorEventInfo(Action? callback) => NotBuilt.Call();

    public static void RefreshBadge() => NotBuilt.Call();

    public static void ReqGetEventAttendInfos(Action? callback) => NotBuilt.Call();

    public static void ReqGetEventOfflineReward(Action? callback) => NotBuilt.Call();

    public static void ReqGetEventMissionInfo(Action? callback) => NotBuilt.Call();

    public static void ReqGetEventShopInfo(Action? callback) => NotBuilt.Call();

    public static void ReqGetPurchaseGoodsCumulate(Action? callback) => NotBuilt.Call();

    public static void ReqGetJumpingEventOpenInfo(Action? callback) => NotBuilt.Call();

    public static void ReqCouponEventOpenInfo(Action? callback) => NotBuilt.Call();

    public static void ReqBattlePowerRankEventOpenInfo(Action? callback) => NotBuilt.Call();

    /// <summary>
    /// isCheckBadge comes before the callback, unlike the other event requests, which take the
    /// callback alone.
    /// </summary>
    public static void ReqGetAllianceMoveEventInfo(bool isCheckBadge, Action? callback) => NotBuilt.Call();

    /// <summary>
    /// The callback carries no result; the event IDs have their own entry point in
    /// Received_GetEventProbControlInfo.
    /// </summary>
    public static void Request_GetEventProbControlInfo(Action? callback) => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();

    /// <summary>
    /// Starts at 0 and is shared by all callers; no method here changes it.
    /// </summary>
    public static short SelectServerGroupID;

    public static void Received_GetEventProbControlInfo(List<int> eventIDs) => NotBuilt.Call();
}
