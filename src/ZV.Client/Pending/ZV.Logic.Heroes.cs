/*
 * Gathers hero events such as death, revival, level-up and rewards, along with skill and tower
 * lookups. Lookups return their answer directly, while most of the events return nothing, and no
 * hero state is cached here.
 */
namespace ZV.Logic;

public static class Heroes
{
    /// <summary>
    /// The earlier power comes first: a rise from 100 to 120 passes 100, then 120.
    /// </summary>
    public static void BattlePowerFX(int prevBattlePower, int currentBattlePower, Action? callback) => NotBuilt.Call();

    public static void Request_InfinityDungeonClearInfos(Action? callback) => NotBuilt.Call();

    public static void SyncOptionFlags() => NotBuilt.Call();

    public static void RequestRevivalHero(bool useDiamond) => NotBuilt.Call();

    public static void Received_SubHeroDatas(List<Shared.SubHeroData> subHeroDatas) => NotBuilt.Call();

    public static int GetInfinityTowerHeroIndex(_ID_Hero heroID) => NotBuilt.Value<int>();

    /// <summary>
    /// Looks up by unit; the overload below takes a hero ID for callers that have no unit.
    /// </summary>
    public static _ID_Skill GetHeroDodgeSkillID(UnitRef unit) => NotBuilt.Value<_ID_Skill>();

    public static void prepare() => NotBuilt.Call();

    public static void receiveHeroDead(UnitRef unit, Vector3 position) => NotBuilt.Call();

    public static void rewardMonsterKill(int total_exp) => NotBuilt.Call();

    /// <summary>
    /// Returns a bool, unlike the other hero event methods.
    /// </summary>
    public static bool heroLevelup(int unit_idx, int level, bool isShowFX) => NotBuilt.Value<bool>();

    public static void receivedHeroLevelupReward(
        int level,
        int total_exp,
        List<Shared.CostData> cost_data_list,
        List<Shared.ItemData> update_item_list
    ) => NotBuilt.Call();

    public static _ID_Skill GetHeroDodgeSkillID(_ID_Hero heroID) => NotBuilt.Value<_ID_Skill>();
}
