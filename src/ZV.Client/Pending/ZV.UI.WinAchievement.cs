/*
 * Forwards achievement tabs, lists and badges to NotBuilt.
 */
namespace ZV.UI;

public class WinAchievement : WindowBase
{
    /// <summary>
    /// Carries no arguments, so a handler must read the category from a window instance.
    /// </summary>
    public static Action? ChangedTabCallback { get; set; }

    /// <summary>
    /// Plain storage: setting it runs no tab change, which goes through ChangeTabWithToggle.
    /// </summary>
    public ZParamData_Ziv.AchievementCategory CurrentCategory { get; set; }

    public void ChangeTabWithToggle(ZParamData_Ziv.AchievementCategory category) => NotBuilt.Call();

    public void Refresh(List<AchievementInfo> list) => NotBuilt.Call();

    public void SetBadge(ZParamData_Ziv.AchievementCategory category, BadgeState state) => NotBuilt.Call();
}
