/*
 * Static entry points for achievement lists, their UI and their badges; the class holds no state
 * and its calls all end in NotBuilt.Call.
 */
namespace ZV.Logic;

public static class Achievement
{
    /// <summary>
    /// The callback may be null; it is not forwarded, so nothing here invokes it.
    /// </summary>
    public static void Req_AchievementList(Action? callback) => NotBuilt.Call();

    public static void Req_GetAchievementList_OneDay(Action? callback) => NotBuilt.Call();

    public static void RefreshUI() => NotBuilt.Call();

    public static void CheckOpenOneday(Message? msg) => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();

    public static void Received_AchievementList(List<Shared.AchievementData> datas) => NotBuilt.Call();

    public static void RefreshBadge() => NotBuilt.Call();

    public static void Refresh_Oneday_Badge() => NotBuilt.Call();
}
