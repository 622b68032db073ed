/*
 * Relays deathmatch entry, progress and results to Logic.Deathmatch, without locks or callbacks.
 */
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    /// <summary>
    /// Entry against players brings a start point and a list of opponents. The AI variant brings a
    /// single AI_HeroData instead, and that argument's type decides which ReceiveEnterDeathmatch
    /// overload runs.
    /// </summary>
    public void SendEnterDeathMatch(
        string ip,
        int port,
        int zoneIdx,
        MapPoint start,
        List<HeroSimpleData2> opponents,
        long heroIdx,
        int unitIdx
    ) => Logic.Deathmatch.ReceiveEnterDeathmatch(ip, port, zoneIdx, start, opponents, heroIdx, unitIdx);

    public void SendEnterDeathMatch_AI(
        string ip,
        int port,
        int zoneIdx,
        AI_HeroData opponent,
        long heroIdx,
        int unitIdx
    ) => Logic.Deathmatch.ReceiveEnterDeathmatch(ip, port, zoneIdx, opponent, heroIdx, unitIdx);

    public void SendDeathMatch_Result(string matchID, DeathMatchResult result) =>
        Logic.Deathmatch.ReceiveDeathMatchResult(matchID, result);

    public void Send_DeathMatch_Progress_State(DeathMatch_ModeState state, int remainSeconds) =>
        Logic.Deathmatch.Reiceive_DeathMatch_Progress_State(state, remainSeconds);
}
