namespace ZV.Logic;

public static class MultiRaid
{
    public static bool IsProcessingReward;

    public static void prepare() => NotBuilt.Call();

    public static void ExcuteMultiRaidMsg(int skill_id, int unit_idx) => NotBuilt.Call();

    public static int CurrentDungeonID { get; set; }
}
