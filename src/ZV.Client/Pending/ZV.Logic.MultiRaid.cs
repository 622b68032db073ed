namespace ZV.Logic;

public static class MultiRaid
{
    public static bool IsProcessingReward;
}
