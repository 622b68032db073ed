namespace ZV.Logic;

public static class FieldRaid
{
    public static void prepare() => NotBuilt.Call();

    public static void Received_RaidBossMyHeroDamage(int bossZParamID, int round, long damage) => NotBuilt.Call();

    public static void RefreshBadge() => NotBuilt.Call();

    public static void ExecuteBossEvent(BossEventInfo info, bool showAlarm, bool showResult) => NotBuilt.Call();
}
