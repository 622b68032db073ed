/*
 * Static integer lookups between wing levels and ether amounts, each taken from NotBuilt when
 * called.
 */
namespace ZV.Logic;

public static class Wing
{
    public static int GetWingMaxEther(int wingEnchantLevel) => NotBuilt.Value<int>();

    public static int GetWingLevelByTotalEther(int totalEther) => NotBuilt.Value<int>();

    public static int GetMaxEther() => NotBuilt.Value<int>();
}
