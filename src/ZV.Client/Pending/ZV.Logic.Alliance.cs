/*
 * Entry points for alliance info, ranking, window and hero effects; nothing is cached here, and
 * the calls end in NotBuilt.Call with their arguments left behind.
 */
namespace ZV.Logic;

public static class Alliance
{
    public static void RefreshAliianceFX(HeroRef heroRef) => NotBuilt.Call();

    public static void Req_AllianceInfo(Action? callback) => NotBuilt.Call();

    public static void Req_GetMyAllianceRankData(Action? callback) => NotBuilt.Call();

    public static void ReqClosingData() => NotBuilt.Call();

    /// <summary>
    /// Takes the class ID explicitly, while RefreshAliianceFX has only the hero to work from.
    /// </summary>
    public static void SetAllianceFX(HeroRef hero, int classesZParamID) => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();

    public static void RefreshBadge() => NotBuilt.Call();

    public static void OpenAllianceWindow(UI.WindowBase window) => NotBuilt.Call();
}
