/*
 * Holds the quest menu's tab and a tab callback, and sends list, badge and tab changes to
 * NotBuilt.
 */
namespace ZV.UI;

public class WinQuestMenu : WindowBase
{
    public void UpdateContentsVersionUIs() => NotBuilt.Call();

    public enum TabType
    {
        MainAndSub,
        Daily,
        Repeat,
        Event,
    }

    /// <summary>
    /// Static, so a handler outlives the window that set it until it is replaced or removed.
    /// </summary>
    public static Action? ChangedTabCallback { get; set; }

    public TabType currentTab { get; set; }

    public void Refresh(List<SimpleQuestInfo> list) => NotBuilt.Call();

    public void SetBadge(TabType tab, BadgeState state) => NotBuilt.Call();

    public void ChangeTabWithToggle(TabType tab) => NotBuilt.Call();
}
