/*
 * Guild dungeon hooks plus the current map and dungeon pair.
 */
namespace ZV.Logic;

public static class GuildDungeon
{
    public static void prepare() => NotBuilt.Call();

    public static void Req_GuildRaidDungeonInfo(bool isFirst, Action? callback) => NotBuilt.Call();

    public static void Received_Obj_Handling_Action(
        int nActorObj,
        int nGimmickIdx,
        int nTargetZParamID,
        Shared.Obj_Handing_Action eAction
    ) => NotBuilt.Call();

    /// <summary>
    /// Null until assigned. Replace the whole pair to change it; assigning (12, 3) gives MapID 12
    /// and DungeonID 3.
    /// </summary>
    public static (int MapID, int DungeonID)? CurrentPairIDInfo { get; set; }
}
