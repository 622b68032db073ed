/*
 * Hero level and awakening entry points that go straight to NotBuilt; awakenLevel is not
 * forwarded.
 */
namespace ZV.Logic;

public static class Account
{
    public static int GetHeroMaxLevel() => NotBuilt.Value<int>();

    public static void CalculateAwakenExp(int awakenLevel) => NotBuilt.Call();
}
