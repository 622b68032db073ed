/*
 * Relays arena entry, progress, scores, results and connection changes to Logic.Arena, which does
 * the work. No response lock or callback slot is touched here, so these messages can arrive
 * without a request having been made.
 */
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void SendEnterArena(
        string ip,
        int port,
        int zoneIdx,
        byte mapType,
        long heroIdx,
        int unitIdx,
        List<HeroSimpleData2> firstTeam,
        List<HeroSimpleData2> secondTeam
    ) => Logic.Arena.Received_EnterArena(ip, port, zoneIdx, mapType, heroIdx, unitIdx, firstTeam, secondTeam);

    /// <summary>
    /// State and remaining seconds travel in one message, so Logic.Arena can update both together.
    /// </summary>
    public void Send_Arena_Progress_State(Arena_ModeState nState, int nRemainSec) =>
        Logic.Arena.Received_Arena_Progress_State(nState, nRemainSec);

    public void SendArenaScore(byte alliance_type, int Score) => Logic.Arena.Received_ArenaScore(alliance_type, Score);

    public void Send_Arena_Result(string Guid, List<ArenaResult> teams, int playTimeSec) =>
        Logic.Arena.Received_Arena_Result(Guid, teams, playTimeSec);

    /// <summary>
    /// Carries the same ArenaResult type as Send_Arena_Result, but without the Guid and play time.
    /// </summary>
    public void Send_Arena_PlayingInfo(List<ArenaResult> teams) => Logic.Arena.Received_Arena_PlayingInfo(teams);

    public void Send_Arena_ConnectState(long HIDX, ConnectState state) =>
        Logic.Arena.Receive_Arena_PlayerConnectState(HIDX, state);
}
