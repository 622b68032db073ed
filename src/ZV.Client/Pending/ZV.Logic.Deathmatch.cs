/*
 * Receives deathmatch entry, progress, pause and result messages, and answers whether a matching
 * group can be created. Nothing is stored between messages.
 */
namespace ZV.Logic;

public static class Deathmatch
{
    public static void prepare() => NotBuilt.Call();

    public static void Receive_ModePauseState(bool bPause, int leftSeconds, int waitSeconds) => NotBuilt.Call();

    public static bool Check_MatchingGroupCreate() => NotBuilt.Value<bool>();

    /// <summary>
    /// This overload takes a start point and a list of opponents; the other takes a single
    /// AI_HeroData and no start point, so the argument list alone picks the path.
    /// </summary>
    public static void ReceiveEnterDeathmatch(
        string ip,
        int port,
        int zoneIdx,
        Shared.MapPoint start,
        List<Shared.HeroSimpleData2> opponents,
        long heroIdx,
        int unitIdx
    ) => NotBuilt.Call();

    public static void ReceiveEnterDeathmatch(
        string ip,
        int port,
        int zoneIdx,
        Shared.AI_HeroData opponent,
        long heroIdx,
        int unitIdx
    ) => NotBuilt.Call();

    public static void ReceiveDeathMatchResult(string matchID, Shared.DeathMatchResult result) => NotBuilt.Call();

    public static void Reiceive_DeathMatch_Progress_State(Shared.DeathMatch_ModeState state, int remainSeconds) =>
        NotBuilt.Call();
}
