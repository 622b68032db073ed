namespace ZV.Logic;

public static class MultiMatch
{
    public static void ReqMatchingRule(ZParamData_Ziv.MapType mapType, Action? callback) => NotBuilt.Call();

    public static void Req_MatchingRoomList(bool mapChanged, Action? callback) => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();

    public static void OpenMatchingListWindow(UI.WindowBase window) => NotBuilt.Call();

    public static void Req_Matching_Cancel(ZParamData_Ziv.MapType mapType, Action? callback) => NotBuilt.Call();
}
