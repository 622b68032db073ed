/*
 * Passes on news of elite dungeons, event dungeons and party raids, each to its own logic class.
 * Entering, progress, waves and results are all pushed by the server, so no lock or callback is
 * used. The handlers for elite dungeon invitations have empty bodies, and such messages change
 * nothing.
 */
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    // Elite dungeons are entered through group matching, so these invitations need no answer.
    public void SendEliteDungeonEnterAsk(long heroIdx, byte zoneType, int zoneID, EliteDungeon_EnterType entry) { }

    public void SendEliteDungeonAnswer(
        long heroIdx,
        byte zoneType,
        int zoneID,
        EliteDungeon_EnterType entry,
        EliteDungeon_AcceptType answer
    ) { }

    public void SendEliteDungeonCancel(byte zoneType, int zoneID) { }

    public void SendEliteDungeonMatchingCancel(int partyIdx) { }

    /// <summary>
    /// Only the zone, hero and unit go on; the logic is not given the address, port or zone_idx.
    /// </summary>
    public void SendEnterEliteDungeon(string ip, int port, int zoneZParamID, int zone_idx, long HIDX, int unit_idx) =>
        Logic.EliteDungeon.Receive_SendEnterEliteDungeon(zoneZParamID, HIDX, unit_idx);

    /// <summary>
    /// The Guid is not passed on, so the logic cannot tell results apart by it.
    /// </summary>
    public void SendEliteDungeonResult(
        string Guid,
        byte clear_rank_type,
        int play_time,
        List<EliteDungeonResult> result_datas
    ) => Logic.EliteDungeon.Receive_SendEliteDungeon_Result(clear_rank_type, play_time, result_datas);

    public void Send_EliteDungeon_Progress_State(EliteDungeon_ModeState nState, int nRemainSec) =>
        Logic.EliteDungeon.Receive_SendEliteDungeonProgressState(nState, nRemainSec);

    public void Send_EliteDungeon_WaveInfo(int waveLevel, EliteDungeon_WaveState nState) =>
        Logic.EliteDungeon.Received_EliteDungeon_WaveInfo(waveLevel, nState);

    /// <summary>
    /// Event dungeons repeat the elite dungeon handlers with their own enums and result types, so a
    /// change to one set has to be carried over to the other by hand.
    /// </summary>
    public void Send_EnterEventDungeon(string ip, int port, int zoneZParamID, int zone_idx, long HIDX, int unit_idx) =>
        Logic.EventDungeon.Receive_SendEnterEventDungeon(zoneZParamID, HIDX, unit_idx);

    public void SendEventDungeonResult(
        string Guid,
        byte clear_rank_type,
        int play_time,
        List<EventDungeonResult> result_datas
    ) => Logic.EventDungeon.Receive_SendEventDungeon_Result(clear_rank_type, play_time, result_datas);

    public void Send_EventDungeon_Progress_State(EventDungeon_ModeState nState, int nRemainSec) =>
        Logic.EventDungeon.Receive_SendEventDungeonProgressState(nState, nRemainSec);

    public void Send_EventDungeon_WaveInfo(int waveLevel, EventDungeon_WaveState nState) =>
        Logic.EventDungeon.Received_EventDungeon_WaveInfo(waveLevel, nState);

    /// <summary>
    /// Raids have only a result and a belonging message here, with no progress or wave news as the
    /// dungeons have.
    /// </summary>
    public void Send_PartyRaidResult(
        string Guid,
        byte clear_rank_type,
        int play_time,
        List<PartyRaidResult> result_datas
    ) => Logic.MultiRaid.Receive_SendPartyRaid_Result(clear_rank_type, play_time, result_datas);

    public void Send_PartyRaid_CharBelong(int dungeonZParamID) =>
        Logic.MultiRaid.ReceivedPartyRaidBelong(dungeonZParamID);
}
