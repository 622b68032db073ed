/*
 * Head battle hooks; the matching check returns what NotBuilt.Value<bool> yields.
 */
namespace ZV.Logic;

public static class HeadBattle
{
    public static void prepare() => NotBuilt.Call();

    public static void OpenHeadBattleStateWindow() => NotBuilt.Call();

    public static bool Check_MatchingGroupCreate() => NotBuilt.Value<bool>();
}
