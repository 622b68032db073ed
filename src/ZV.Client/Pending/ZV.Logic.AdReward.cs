/*
 * Declares the advertisement reward requests, whose outcome is typed as a callback pairing a
 * message code with its data. No request returns a value, and the callbacks are declared non-null,
 * unlike the optional ones in most request methods of this namespace.
 */
using Shared;

namespace ZV.Logic;

public static class AdReward
{
    public static void Req_AdvertiseSkipData(Action<AdvertiseSkipMessage, AdvertiseSkipData> callback) =>
        NotBuilt.Call();

    public static void Req_StartAdvertise(AdvertiseData advertiseData, Action<AdvertiseMessage, int> callback) =>
        NotBuilt.Call();

    /// <summary>
    /// The callback takes an AdvertiseData as its second argument, where Req_StartAdvertise takes
    /// an int, so one handler cannot serve both.
    /// </summary>
    public static void Req_EndRestoreBeyondExpAdvertise(
        AdvertiseData adData,
        int serialKey,
        long selectIdx,
        RestoreBeyondExpCostType costType,
        Action<AdvertiseMessage, AdvertiseData> callback
    ) => NotBuilt.Call();

    public static void Req_GetAdvertiseInfo(
        ZParamData_Ziv.AdvertiseType adType,
        Action<AdvertiseMessage, List<AdvertiseData>> callback
    ) => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();
}
