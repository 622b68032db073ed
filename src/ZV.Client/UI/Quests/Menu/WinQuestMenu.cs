/*
 * Holds the current tab and routes each list to one of two pages: the daily page for Daily and
 * Repeat, the main page for the other tabs. A switch records the tab, swaps the pages and then
 * raises ChangedTabCallback; lists come in through Refresh. The daily and repeat tabs are offered
 * or hidden anew each time the window opens.
 */
namespace ZV.UI;

/// <summary>The quest journal. The quest logic hands it the list of the tab that is open.</summary>
public sealed class WinQuestMenu() : WindowBase(ID), IWindow
{
    private List<SceneObject> _tabs = [];
    private List<BadgeItem> _badges = [];
    private Grid _tabGrid = null!;
    private WigQuestMenuMain _wig_menuMain = null!;
    private WigQuestMenuDaily _wig_menuDaily = null!;
    private TabType _currentTab;

    public static WinID ID => WinID.QuestMenu;

    /// <summary>
    /// The values serve as indexes into _tabs and _badges, so their order must match those lists.
    /// </summary>
    public enum TabType
    {
        MainAndSub,
        Daily,
        Repeat,
        Event,
    }

    public static Action? ChangedTabCallback { get; set; }

    private bool ShowsDaily => _currentTab is TabType.Daily or TabType.Repeat;

    public TabType GetCurrentTab() => _currentTab;

    public void ChangeTabWithToggle(TabType tab)
    {
        _tabs.TurnOn((int)tab);
        // An undefined value must not become the current tab. If TurnOn has already led to the
        // change, _ChangeTab sees the same tab and returns.
        if (Enum.IsDefined(tab))
            _ChangeTab(tab);
    }

    public void Refresh(List<SimpleQuestInfo> list)
    {
        if (ShowsDaily)
            _wig_menuDaily.Refresh(_currentTab, list);
        else
            _wig_menuMain.Refresh(_currentTab, list);
        _tabGrid.Reposition();
    }

    public void SetBadge(TabType tab, BadgeState state) => _badges.ElementAtOrDefault((int)tab)?.SetBadge(state);

    public void UpdateContentsVersionUIs()
    {
        Offer(TabType.Daily, ContentsType.DailyQuest);
        Offer(TabType.Repeat, ContentsType.RepeatQuest);
        _tabGrid.Reposition();

        void Offer(TabType tab, ContentsType contents) =>
            _tabs[(int)tab].SetActive(ContentsGate.InfoOf(contents) is { isServerOpen: true, isOpen: true });
    }

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        UpdateContentsVersionUIs();
        ShowPanel();
    }

    public override void OnCloseWindowDone()
    {
        base.OnCloseWindowDone();
        Me.QuestContainer.Sort();
        Logic.Quest.RefreshHelperCard();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (i, tab) in _tabs.Index())
            tab.HookTab(() => _ChangeTab((TabType)i));
    }

    private void _ChangeTab(TabType tab)
    {
        if (tab == _currentTab)
            return;

        // Set before the next two calls, because ShowPanel reads it through ShowsDaily and the
        // callback's receiver can ask for it.
        _currentTab = tab;
        ShowPanel();
        ChangedTabCallback?.Invoke();
    }

    private void ShowPanel()
    {
        _wig_menuMain.ShowInsteadOf(_wig_menuDaily, !ShowsDaily);
        // Daily and Repeat share one page, so the earlier tab's rows are removed until Refresh
        // brings the new list.
        if (ShowsDaily)
            _wig_menuDaily.Clear();
    }
}
