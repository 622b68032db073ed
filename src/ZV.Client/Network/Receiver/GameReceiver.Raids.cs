using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void SendEnterEliteDungeon(string ip, int port, int zoneZParamID, int zone_idx, long HIDX, int unit_idx) =>
        Logic.EliteDungeon.Receive_SendEnterEliteDungeon(zoneZParamID, HIDX, unit_idx);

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

    public void Send_ModeStart(byte zone_type, int zone_idx, int play_time)
    {
        if (ModeType == GameMode.Type.MultiRaid)
            Logic.MultiRaid.ReceivedModeStart(zone_type, zone_idx, play_time);
        else
            Logic.GuildDungeon.ReceivedModeStart(zone_type, zone_idx, play_time);
    }

    public void Send_ModeCurrentState(byte map_type, int zone_idx, byte zone_state, int total_time, int elapsed_time)
    {
        if (ModeType == GameMode.Type.MultiRaid)
            Logic.MultiRaid.ReceivedModeCurrentState(map_type, zone_idx, zone_state, total_time, elapsed_time);
        else if (World.Instance != null)
            Logic.GuildDungeon.ReceivedModeCurrentState(map_type, zone_idx, zone_state, total_time, elapsed_time);
    }

    public void Send_State_GimmickList(List<GimmickState> gimmickList)
    {
        ResponseLock.Unlock(GameS2C.Common.Send_State_GimmickList);
        if (ModeType == GameMode.Type.MultiRaid)
            Logic.MultiRaid.ReceivedMultiGimmckState(gimmickList);
        else
            Logic.GuildDungeon.ReceivedMultiGimmickState(gimmickList);
    }

    public void Send_CostRevialCount(int revivalCnt)
    {
        if (ModeType == GameMode.Type.MultiRaid)
            Logic.MultiRaid.SetUsedCashReveiveCount(revivalCnt);
        else
            Logic.GuildDungeon.SetUsedCashReveiveCount(revivalCnt);
    }

    public void Send_PartyRaidResult(
        string Guid,
        byte clear_rank_type,
        int play_time,
        List<PartyRaidResult> result_datas
    ) => Logic.MultiRaid.Receive_SendPartyRaid_Result(clear_rank_type, play_time, result_datas);

    public void Send_PartyRaid_CharBelong(int dungeonZParamID) =>
        Logic.MultiRaid.ReceivedPartyRaidBelong(dungeonZParamID);

    public void SendBossEventEndMsg(int BossEventID, bool isKilled) =>
        Logic.FieldBoss.Received_BossEventEndMsg(BossEventID, isKilled);

    public void Send_RaidBossClearInfo_UnionRaidType(RaidBossResult_UnionRaidType info) =>
        Logic.FieldRaid.Received_UnionRaidBossClearInfo(null, info);

    public void SendUnionRaidBossClearInfo(UnionRaidBossResult info) =>
        Logic.FieldRaid.Received_UnionRaidBossClearInfo(info, null);

    public void Send_OutlawField_StayRemainTime(uint remainTimeSec) =>
        Logic.OutLawField._Receive_OutlawField_Reset_RemainTime(remainTimeSec);

    public void Send_OutlawField_LeaveZone(int zonezparamID) =>
        Logic.OutLawField._Receive_OutlawField_LeaveZone(zonezparamID);

    public void Send_OutlawField_OutlawPoint(uint outlawPoint, int changedPoint) =>
        Logic.OutLawField._Receive_OutlawField_OutlawPoint(outlawPoint, changedPoint);

    public void Send_OutlawField_OutlawMessage(Outlaw_Message messageType, int Value) =>
        Logic.OutLawField._Receive_OutlawField_Message(messageType, Value);
}
