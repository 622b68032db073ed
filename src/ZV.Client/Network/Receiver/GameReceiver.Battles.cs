/*
 * Relays boss events, occupation battles, gimmicks, deathmatches and arena entry from the server
 * to the Logic controllers, keeping no state here. Boss events go to two controllers, occupation
 * messages to Logic.RVROccupy and gimmick messages to Logic.GameModeCommon. No method here
 * releases a response lock or takes a waiting callback. Dragon blood points are the one message
 * checked against the current game mode before it is passed on.
 */
using Shared;
using ZParam3;

namespace ZV.Network;

// Notices of boss events and of battles between players.
public sealed partial class GameReceiver
{
    /// <summary>
    /// Both controllers get the same data object, FieldBoss first. Nothing here filters by kind of
    /// event, so each controller has to decide for itself whether the event concerns it.
    /// </summary>
    public void SendBossEvent(BossEventData data)
    {
        Logic.FieldBoss.Received_BossEvent(data);
        Logic.FieldRaid.Received_BossEvent(data);
    }

    /// <summary>
    /// As with SendBossEvent, the event ID does not pick a controller here; both are told.
    /// </summary>
    public void SendBossEventMsgNotify(int BossEventID, int RemainTimeSEC)
    {
        Logic.FieldBoss.Received_BossEventMsgNotify(BossEventID, RemainTimeSEC);
        Logic.FieldRaid.Received_BossEventMsgNotify(BossEventID, RemainTimeSEC);
    }

    public void SendRaidBossInfo(int monsterZParamID, long curHP, long maxHP, long verereDamage, long zivaradiDamage) =>
        Logic.FieldRaid.Received_RaidBossInfo(monsterZParamID, curHP, maxHP, verereDamage, zivaradiDamage);

    public void SendRaidBossClearInfo(RaidBossResult info) => Logic.FieldRaid.Received_RaidBossClearInfo(info);

    public void Send_Occupy_Role_Select(long HIDX, int unitIdx, Occupy_Role nSelectRoleID) =>
        Logic.RVROccupy.Received_OccupyRoleSelect(HIDX, unitIdx, nSelectRoleID);

    public void Send_Occupy_Progress_State(Occupy_ModeState nState, int nRemainSec) =>
        Logic.RVROccupy.Received_Occupy_Progress_State(nState, nRemainSec);

    public void Send_Occupy_Leader_Require_ToUser(bool bResult) =>
        Logic.RVROccupy.Received_Occupy_Leader_Require_ToUser(bResult);

    public void Send_Occupy_Order(int nGimmickIdx, int nObj, Occupy_Order nOrder) =>
        Logic.RVROccupy.Received_Occupy_Order(nGimmickIdx, nObj, nOrder);

    public void Send_Gimmick_HitUpdate(int nGimmickIdx, int nTargetZParamID, int nActorObj, int nAddHit, int nCurHit) =>
        Logic.GameModeCommon.Received_Gimmick_HitUpdate(nGimmickIdx, nTargetZParamID, nActorObj, nAddHit, nCurHit);

    /// <summary>
    /// The alliance type stays a raw byte on its way to the controller, whereas
    /// Send_Occupy_Leader_Set casts its faction byte to FactionGroupType first.
    /// </summary>
    public void Send_Obj_StateUpdate(
        int nGimmickIdx,
        int nTargetZParamID,
        int nActorObj,
        byte nAllianceType,
        Obj_Handing_State handingState,
        int nRemainTime
    ) =>
        Logic.GameModeCommon.Received_Obj_StateUpdate(
            nGimmickIdx,
            nTargetZParamID,
            nActorObj,
            nAllianceType,
            handingState,
            nRemainTime
        );

    /// <summary>
    /// The actor comes first here, while the hit and state updates put the gimmick and target
    /// before it. The three are plain ints, so swapping them would still compile.
    /// </summary>
    public void Send_Obj_Handling_Action(
        int nActorObj,
        int nGimmickIdx,
        int nTargetZParamID,
        Obj_Handing_Action eAction
    ) => Logic.GameModeCommon.Received_Obj_Handling_Action(nActorObj, nGimmickIdx, nTargetZParamID, eAction);

    /// <summary>
    /// The cast has no range check, so a byte without a matching faction would reach the controller
    /// unchanged.
    /// </summary>
    public void Send_Occupy_Leader_Set(long leaderHIDX, byte faction) =>
        Logic.RVROccupy.Received_Occupy_Leader_Set(leaderHIDX, (ZParamData_Ziv.FactionGroupType)faction);

    public void SendDragonBloodPoint(byte faction, int points)
    {
        // Outside an occupation battle the points are dropped, and the check itself has already
        // logged the mode.
        if (IsOccupationBattle())
            Logic.RVROccupy.Received_DragonBloodPoint((ZParamData_Ziv.FactionGroupType)faction, points);
    }

    public void SendEnterDeathMatch(
        string ip,
        int port,
        int zoneIdx,
        MapPoint start,
        List<HeroSimpleData2> opponents,
        long heroIdx,
        int unitIdx
    ) => Logic.Deathmatch.ReceiveEnterDeathmatch(ip, port, zoneIdx, start, opponents, heroIdx, unitIdx);

    /// <summary>
    /// Calls the same controller method name as SendEnterDeathMatch; the AI_HeroData argument
    /// selects the overload that has no start point and no opponent list.
    /// </summary>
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
    /// Tells whether the current scene runs the RVROccupy mode. It logs an error whenever the
    /// answer is false, so it is not a silent query to call at will.
    /// </summary>
    private static bool IsOccupationBattle()
    {
        // With no current scene the mode is null, which differs from RVROccupy, so that case is
        // logged and answered with false too.
        var mode = Here?.getCurrentGameModeType();
        if (mode != GameMode.Type.RVROccupy)
            Logger.error("정의하지 않은 연맹전 모드타입 {0}", mode);
        return mode == GameMode.Type.RVROccupy;
    }
}
