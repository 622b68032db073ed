/*
 * Outlaw field time and exchange requests, plus two shared callback slots. The request callbacks
 * are declared non-null, but the slots may be empty.
 */
namespace ZV.Logic;

public static class OutLawField
{
    public static void prepare() => NotBuilt.Call();

    /// <summary>
    /// Null until assigned, so invoke it with a null check; assigning with = discards handlers
    /// already attached.
    /// </summary>
    public static Action? _change_Map_Complete_Callback;

    public static void _Req_OutlawField_Time(Action<bool, uint> callback) => NotBuilt.Call();

    public static void _Req_OutlawField_StayRemainTime(Action<Shared.Outlaw_Message, uint> callback) => NotBuilt.Call();

    public static void Req_OutlawField_Latest_Exchange_Point(Action<List<Shared.OutlawFieldExchangeItem>> callback) =>
        NotBuilt.Call();

    public static Action? _changed_EnvironmentType_Close_Shop_Callback { get; set; }

    public static void Req_OutlawField_Latest_Exchange_Point_Info(
        Action<List<Shared.OutlawFieldPointExchangeItemInfo>> callback
    ) => NotBuilt.Call();
}
