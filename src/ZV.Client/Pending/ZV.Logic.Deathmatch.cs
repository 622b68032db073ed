namespace ZV.Logic;

public static class Deathmatch
{
    public static void prepare() => NotBuilt.Call();

    public static void Receive_ModePauseState(bool bPause, int leftSeconds, int waitSeconds) => NotBuilt.Call();

    public static bool Check_MatchingGroupCreate() => NotBuilt.Value<bool>();
}
