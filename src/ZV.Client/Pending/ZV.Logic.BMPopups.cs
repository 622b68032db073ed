/*
 * One preparation hook, which forwards to NotBuilt.Call.
 */
namespace ZV.Logic;

public static class BMPopups
{
    public static void prepare() => NotBuilt.Call();
}
