using AchievementCategory = ZParam3.ZParamData_Ziv.AchievementCategory;

namespace ZV.UI;

/// <summary>The achievements, a category at a time.</summary>
public sealed class WinAchievement() : WindowBase(ID), IWindow
{
    // Both in the order of the categories, from growth on.
    private List<SceneObject> _tabs = [];
    private List<BadgeItem> _badges = [];
    private WigAchievement _wig_achievement = null!;
    private SceneObject _noticeMessage = null!;

    public static WinID ID => WinID.Achievement;

    public static Action? ChangedTabCallback { get; set; }

    public AchievementCategory CurrentCategory { get; private set; } = AchievementCategory.AG_Growth;

    public WigAchievement GetWigAchievement() => _wig_achievement;

    public void Refresh(List<AchievementInfo> infoList)
    {
        _wig_achievement.Refresh(infoList);
        _noticeMessage.SetActive(infoList.Count == 0);
    }

    public void SetBadge(AchievementCategory category, BadgeState state) =>
        _badges.ElementAtOrDefault(category - AchievementCategory.AG_Growth)?.SetBadge(state);

    public void ChangeTabWithToggle(AchievementCategory category)
    {
        _ChangeTab(category);
        _tabs.TurnOn(category - AchievementCategory.AG_Growth);
    }

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        _wig_achievement.Clear();
        Logic.Achievement.RefreshUI();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (i, tab) in _tabs.Index())
            tab.HookTab(() => _ChangeTab(AchievementCategory.AG_Growth + i));
    }

    private void _ChangeTab(AchievementCategory category)
    {
        if (category == CurrentCategory)
            return;

        CurrentCategory = category;
        _wig_achievement.Clear();
        ChangedTabCallback?.Invoke();
    }
}
