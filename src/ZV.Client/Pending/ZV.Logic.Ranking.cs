/*
 * Offers two static ranking calls without parameters, each handing straight over to NotBuilt.Call.
 */
namespace ZV.Logic;

public static class Ranking
{
    public static void prepare() => NotBuilt.Call();

    public static void ClearGuildRelatedRanking() => NotBuilt.Call();
}
