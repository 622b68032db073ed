/*
 * Open-event and hot-time hooks; only Req_OpenEvents takes a callback, and it may be null.
 */
namespace ZV.Logic;

public static class GameModeCommon
{
    public static void Req_OpenEvents(Action? callback) => NotBuilt.Call();

    public static void Req_GetEventHotTImeBuffInfo() => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();

    public static void UpdateHotTimeState(_ID_Buff buff_id) => NotBuilt.Call();
}
