/*
 * Handles the occupy mode: object and gimmick messages, roles, leadership, orders, progress and
 * results, along with its windows and catapult selection. Received methods take message data as
 * arguments and return nothing, and Req methods send a leader request without a callback. No mode
 * state is held here, so nothing in this class links one message to the next.
 */
namespace ZV.Logic;

public static class RVROccupy
{
    public static void RefreshBadge() => NotBuilt.Call();

    public static void OpenCatapultSelectMode(Gimmick_Catapult catapult) => NotBuilt.Call();

    public static void CloseCatapultMode() => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();

    public static void SetSupplyBuff(bool on) => NotBuilt.Call();

    public static void Received_Occupy_Result(
        string guid,
        List<Shared.OccupyResult> results,
        int playTimeSec,
        Shared.Guild_Contents contents
    ) => NotBuilt.Call();

    public static void LeaveOccupy() => NotBuilt.Call();

    /// <summary>
    /// The actor index comes first here, but last among the indexes in Received_Gimmick_HitUpdate;
    /// both take plain ints, so check the order at each call.
    /// </summary>
    public static void Received_Obj_Handling_Action(
        int nActorObj,
        int nGimmickIdx,
        int nTargetZParamID,
        Shared.Obj_Handing_Action eAction
    ) => NotBuilt.Call();

    /// <summary>
    /// nAddHit comes before nCurHit; they are adjacent ints.
    /// </summary>
    public static void Received_Gimmick_HitUpdate(
        int nGimmickIdx,
        int nTargetZParamID,
        int nActorObj,
        int nAddHit,
        int nCurHit
    ) => NotBuilt.Call();

    /// <summary>
    /// factionType is a raw byte here, while the leader and blood point handlers use
    /// FactionGroupType.
    /// </summary>
    public static void Received_Obj_StateUpdate(
        int nGimmickIdx,
        int nTargetObj,
        int nActorObj,
        byte factionType,
        Shared.Obj_Handing_State handingState,
        int nValue
    ) => NotBuilt.Call();

    /// <summary>
    /// The hero is given as a long HIDX and the unit as an int unitIdx, two separate identifiers.
    /// </summary>
    public static void Received_OccupyRoleSelect(long HIDX, int unitIdx, Shared.Occupy_Role nSelectRoleID) =>
        NotBuilt.Call();

    public static void Received_Occupy_Progress_State(Shared.Occupy_ModeState nState, int nRemainSec) =>
        NotBuilt.Call();

    /// <summary>
    /// Has only a success flag, with no name or ID to say which request it answers.
    /// </summary>
    public static void Received_Occupy_Leader_Require_ToUser(bool bResult) => NotBuilt.Call();

    public static void Received_Occupy_Order(int nGimmickIdx, int nObj, Shared.Occupy_Order nOrder) => NotBuilt.Call();

    /// <summary>
    /// Takes the faction as well as the hero, so the leader is given per faction.
    /// </summary>
    public static void Received_Occupy_Leader_Set(long leaderHIDX, ZParam3.ZParamData_Ziv.FactionGroupType faction) =>
        NotBuilt.Call();

    public static void Received_DragonBloodPoint(ZParam3.ZParamData_Ziv.FactionGroupType faction, int points) =>
        NotBuilt.Call();

    public static void OpenRVRWindow() => NotBuilt.Call();

    public static void OpenRolePopup() => NotBuilt.Call();

    public static void MinimapObject_ClickCallback(UI.MiniMap_Object minimapObject) => NotBuilt.Call();

    /// <summary>
    /// Returns a bare bool, so a caller refused a group gets no reason from it.
    /// </summary>
    public static bool Check_MatchingGroupCreate() => NotBuilt.Value<bool>();

    public static void Req_Occupy_Leader_Require(string name) => NotBuilt.Call();

    /// <summary>
    /// Needs the hero index as well as the name, while Req_Occupy_Leader_Require takes the name
    /// alone.
    /// </summary>
    public static void Req_Occupation_Change_Leader(long heroIdx, string name) => NotBuilt.Call();
}
