/*
 * Receives raid boss damage, health and clear messages and offers badge, window and event hooks;
 * no boss state is kept here.
 */
namespace ZV.Logic;

public static class FieldRaid
{
    public static void prepare() => NotBuilt.Call();

    public static void Received_RaidBossMyHeroDamage(int bossZParamID, int round, long damage) => NotBuilt.Call();

    public static void RefreshBadge() => NotBuilt.Call();

    /// <summary>
    /// showAlarm precedes showResult; both are bools, so named arguments prevent a silent swap.
    /// </summary>
    public static void ExecuteBossEvent(BossEventInfo info, bool showAlarm, bool showResult) => NotBuilt.Call();

    public static void Received_BossEvent(Shared.BossEventData data) => NotBuilt.Call();

    public static void Received_BossEventMsgNotify(int BossEventID, int RemainTimeSEC) => NotBuilt.Call();

    /// <summary>
    /// Four longs follow the monster ID, with current HP before maximum HP, then one damage total
    /// for each of two sides.
    /// </summary>
    public static void Received_RaidBossInfo(
        int monsterZParamID,
        long curHP,
        long maxHP,
        long verereDamage,
        long zivaradiDamage
    ) => NotBuilt.Call();

    public static void Received_RaidBossClearInfo(Shared.RaidBossResult info) => NotBuilt.Call();

    public static void OpenFieldRaidWindow(UI.WindowBase window) => NotBuilt.Call();
}
