/*
 * Multi raid hooks plus static state describing the current raid. That state is public, and no
 * method here resets it.
 */
namespace ZV.Logic;

public static class MultiRaid
{
    public static bool IsProcessingReward;

    public static void prepare() => NotBuilt.Call();

    public static void ExcuteMultiRaidMsg(int skill_id, int unit_idx) => NotBuilt.Call();

    /// <summary>
    /// Starts at 0 and is independent of CurrentPairIDInfo.DungeonID: setting one does not update
    /// the other.
    /// </summary>
    public static int CurrentDungeonID { get; set; }

    public static float delayForMultiRaid { get; set; }

    /// <summary>
    /// Null until a pair is assigned.
    /// </summary>
    public static PairIDInfo? CurrentPairIDInfo { get; set; }

    public static bool CheckEnterableAndPushMsg(Data_DungeonInfo dungeon) => NotBuilt.Value<bool>();

    public static void Received_Obj_Handling_Action(
        int nActorObj,
        int nGimmickIdx,
        int nTargetZParamID,
        Shared.Obj_Handing_Action eAction
    ) => NotBuilt.Call();

    /// <summary>
    /// As a record, two pairs with the same MapID and DungeonID compare equal.
    /// </summary>
    public sealed record PairIDInfo(int MapID, int DungeonID);

    public static long LeaderIdxAtCreated;
}
