/*
 * Covers moving between fields, teleporting and entering dungeons, together with queries about
 * maps. The move methods return void, so a caller cannot tell from the call whether a move was
 * accepted. Only the portal flag is kept here, and it is shared by all callers.
 */
namespace ZV.Logic;

public static class Map
{
    public static void RequestUpdateChargedCosts(Action? callback) => NotBuilt.Call();

    public static bool IsOurAllianceMap() => NotBuilt.Value<bool>();

    /// <summary>
    /// Starts false; no method in this class sets or clears it.
    /// </summary>
    public static bool IsPrepareChangeFieldByPortal;

    public static GameMode.Type GetFieldGameModeTypeByMapID(_ID_Map fieldTypeMapId) => NotBuilt.Value<GameMode.Type>();

    /// <summary>
    /// Asks about a given map, while the overload without parameters takes no map from the caller.
    /// </summary>
    public static bool IsOurAllianceMap(int mapID) => NotBuilt.Value<bool>();

    public static bool IsEnabelEquipedRide() => NotBuilt.Value<bool>();

    public static void ShowChannelInfo(bool show) => NotBuilt.Call();

    /// <summary>
    /// Takes an explicit position and facing direction; the other overload takes a spawn point
    /// name.
    /// </summary>
    public static void prepareChangeFieldByQuestPortal(_ID_Map field_id, Vector3 spawn_point, Vector3 spawn_dir) =>
        NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();

    public static bool IsLinkedMap(_ID_Map mapID) => NotBuilt.Value<bool>();

    public static void prepareChangeTeleport(_ID_Map field_id) => NotBuilt.Call();

    public static void prepareChangeField(_ID_Map field_id, string spawn_point_name) => NotBuilt.Call();

    public static void prepareChangeFieldByQuestPortal(_ID_Map field_id, string spawn_point_name) => NotBuilt.Call();

    /// <summary>
    /// prepareDoneCallback may be null and is not forwarded.
    /// </summary>
    public static void prepareEnterSingleDungeon(_ID_DungeonInfo dungeon_id, Action? prepareDoneCallback) =>
        NotBuilt.Call();

    public static void ReceiveDungeonEnterCountInit(
        Shared.ErrorResult result,
        int dungeonZParamID,
        List<Shared.CostData> costs
    ) => NotBuilt.Call();

    public static void RemoveLastDungeonKeyAll(long accountIdx, _ID_Hero heroID) => NotBuilt.Call();
}
