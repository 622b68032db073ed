namespace ZV.Logic;

public static class MultiRaid
{
    public static bool IsProcessingReward;

    public static void prepare() => NotBuilt.Call();
}
