/*
 * Carries the messages of the occupy mode. The two answers run the callback of their request;
 * pushed news goes to the occupy logic, except for gimmick hits and object handling, which go to
 * the common game mode logic. Factions arrive as bytes and are cast to FactionGroupType on the
 * way. Only the dragon blood points are checked against the current mode before they are passed
 * on.
 */
using GameS2C;
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    /// <summary>
    /// The callback takes the result first, although the packet puts it last.
    /// </summary>
    public void Res_Occupy_Order(int gimmickIdx, int objectID, Occupy_Order order, ErrorResult result) =>
        Answered(Common.Res_Occupy_Order, ref Res_Occupy_OrderCallback)(result, gimmickIdx, objectID, order);

    /// <summary>
    /// Only the result reaches the callback, so the requester must remember which gimmick and
    /// action it asked about.
    /// </summary>
    public void Res_Obj_Handling_Action(int gimmickIdx, int gimmickID, Obj_Handing_Action action, ErrorResult result) =>
        Answered(Common.Res_Obj_Handling_Action, ref Res_Obj_Handling_ActionCallback)(result);

    public void Send_Occupy_Role_Select(long HIDX, int unitIdx, Occupy_Role nSelectRoleID) =>
        Logic.RVROccupy.Received_OccupyRoleSelect(HIDX, unitIdx, nSelectRoleID);

    public void Send_Occupy_Progress_State(Occupy_ModeState nState, int nRemainSec) =>
        Logic.RVROccupy.Received_Occupy_Progress_State(nState, nRemainSec);

    public void Send_Occupy_Leader_Require_ToUser(bool bResult) =>
        Logic.RVROccupy.Received_Occupy_Leader_Require_ToUser(bResult);

    /// <summary>
    /// An order pushed by the server; it leaves the callback of Res_Occupy_Order alone.
    /// </summary>
    public void Send_Occupy_Order(int nGimmickIdx, int nObj, Occupy_Order nOrder) =>
        Logic.RVROccupy.Received_Occupy_Order(nGimmickIdx, nObj, nOrder);

    public void Send_Gimmick_HitUpdate(int nGimmickIdx, int nTargetZParamID, int nActorObj, int nAddHit, int nCurHit) =>
        Logic.GameModeCommon.Received_Gimmick_HitUpdate(nGimmickIdx, nTargetZParamID, nActorObj, nAddHit, nCurHit);

    /// <summary>
    /// The alliance stays a raw byte here and is not cast to FactionGroupType.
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

    public void Send_Obj_Handling_Action(
        int nActorObj,
        int nGimmickIdx,
        int nTargetZParamID,
        Obj_Handing_Action eAction
    ) => Logic.GameModeCommon.Received_Obj_Handling_Action(nActorObj, nGimmickIdx, nTargetZParamID, eAction);

    public void Send_Occupy_Leader_Set(long leaderHIDX, byte faction) =>
        Logic.RVROccupy.Received_Occupy_Leader_Set(leaderHIDX, (FactionGroupType)faction);

    public void SendDragonBloodPoint(byte faction, int points)
    {
        // Points that arrive in another mode are dropped, and the check itself logs the error.
        if (IsOccupyMode())
            Logic.RVROccupy.Received_DragonBloodPoint((FactionGroupType)faction, points);
    }

    /// <summary>
    /// All values but zone_idx are passed on, including the address and port.
    /// </summary>
    public void SendEnterOccupy(
        string ip,
        int port,
        int zone_idx,
        byte mapType,
        long HIDX,
        int unit_idx,
        Guild_Contents contents
    ) => Logic.RVROccupy.Received_EnterOccupy(ip, port, mapType, HIDX, unit_idx, contents);

    public void Send_Occupy_Update_Red_Unit(int unit_idx, bool bShow) =>
        Logic.RVROccupy.Received_Occupy_Update_Red_Unit(unit_idx, bShow);

    /// <summary>
    /// Both lists have the same type, so only their order tells which realm gets which roles.
    /// </summary>
    public void Send_Occupy_Sys_Role_Info(List<Occupy_RoleInfo> verere, List<Occupy_RoleInfo> zivaradi) =>
        Logic.RVROccupy.Received_OccupySysRoleInfo(verere, zivaradi);

    public void Send_Occupy_Leader_Require_ToLeader(long requireHIDX) =>
        Logic.RVROccupy.Received_Occupy_Leader_Require_ToLeader(requireHIDX);

    /// <summary>
    /// Forwarded whatever the result, so the logic has to check it before using the lists.
    /// </summary>
    public void Send_Occupy_PlayingInfo(
        ErrorResult result,
        List<OccupyResult> realms,
        List<GimmickSimpleData> objects
    ) => Logic.RVROccupy.Received_Occupy_PlayingInfo(result, realms, objects);

    public void Send_Occupy_BombAttack(int nUnitIDX, int nGimmickIdx, int nTargetZParamID, Vector3 position) =>
        Logic.RVROccupy.Received_BombAttack(nUnitIDX, nGimmickIdx, nTargetZParamID, position);

    public void Send_Occupy_Result(string Guid, List<OccupyResult> realms, int playTimeSec, Guild_Contents contents) =>
        Logic.RVROccupy.Received_Occupy_Result(Guid, realms, playTimeSec, contents);

    /// <summary>
    /// Killer first, victim second; both are longs, so the compiler would not notice a swap.
    /// </summary>
    public void Send_Occupy_KillLog(long killHIDX, long deathHIDX) =>
        Logic.RVROccupy.Receive_KillLog(killHIDX, deathHIDX);

    /// <summary>
    /// Not a plain query: a false result also logs an error, so use it only for messages that
    /// belong to this mode alone.
    /// </summary>
    private static bool IsOccupyMode()
    {
        // Read once, so the mode that is logged is the one that was compared.
        var mode = ModeType;
        if (mode != GameMode.Type.RVROccupy)
            Logger.error("정의하지 않은 연맹전 모드타입 {0}", mode);
        return mode == GameMode.Type.RVROccupy;
    }
}
