/*
 * Handles arena entry and the object and gimmick messages received during a match, with no state
 * kept between messages. The handlers order their index arguments differently, so check each
 * signature before calling.
 */
namespace ZV.Logic;

public static class Arena
{
    public static void prepare() => NotBuilt.Call();

    /// <summary>
    /// The actor comes first here but third in Received_Gimmick_HitUpdate; since these are all
    /// ints, a wrong order compiles.
    /// </summary>
    public static void Received_Obj_Handling_Action(
        int nActorObj,
        int nGimmickIdx,
        int nTargetZParamID,
        Shared.Obj_Handing_Action eAction
    ) => NotBuilt.Call();

    public static void Received_Gimmick_HitUpdate(
        int nGimmickIdx,
        int nTargetZParamID,
        int nActorObj,
        int nAddHit,
        int nCurHit
    ) => NotBuilt.Call();

    public static void Received_Obj_StateUpdate(
        int nGimmickIdx,
        int nTargetObj,
        int nActorObj,
        byte factionType,
        Shared.Obj_Handing_State handingState,
        int nValue
    ) => NotBuilt.Call();

    public static bool Check_MatchingGroupCreate() => NotBuilt.Value<bool>();

    /// <summary>
    /// Both teams share one list type, so only their position tells first from second.
    /// </summary>
    public static void Received_EnterArena(
        string ip,
        int port,
        int zoneIdx,
        byte mapType,
        long heroIdx,
        int unitIdx,
        List<Shared.HeroSimpleData2> firstTeam,
        List<Shared.HeroSimpleData2> secondTeam
    ) => NotBuilt.Call();
}
