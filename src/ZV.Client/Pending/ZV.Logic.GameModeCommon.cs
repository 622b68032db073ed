namespace ZV.Logic;

public static class GameModeCommon
{
    public static void Req_OpenEvents(Action? callback) => NotBuilt.Call();

    public static void Req_GetEventHotTImeBuffInfo() => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();
}
