/*
 * Passive card hooks; increase is the only input that sets the stat direction.
 */
namespace ZV.Logic;

public static class PassiveCard
{
    public static void ReqPassiveCardInfo(Action? callback) => NotBuilt.Call();

    public static void ApplyPassiveCardStat(bool increase) => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();
}
