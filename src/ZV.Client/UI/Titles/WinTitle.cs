/*
 * Hosts the title window: a state panel, a list and the category tabs. Opening remembers whether a
 * title was worn; the cells then change only the title container, and closing compares it with
 * what was remembered to decide whether to send a request. The badge of a tab is removed when it
 * is left, for another tab or by closing.
 */
using ZV.Network;

namespace ZV.UI;

/// <summary>The honorific titles. The choice of which to wear is sent when the window closes.</summary>
public sealed class WinTitle() : WindowBase(ID), IWindow
{
    private List<SceneObject> _tabs = [];
    private List<BadgeItem> _badges = [];
    private WigTitleState _wigState = null!;
    private WigTitleList _wigList = null!;
    private TabType _currentTab = TabType.Growth;
    private bool _selectedTitle;
    private int _badgeCount;

    public static WinID ID => WinID.Title;

    /// <summary>A tab's number is the category of its titles.</summary>
    public enum TabType
    {
        None,
        Growth,
        Item,
        Combat,
        Adventure,
    }

    public TabType GetCurrentTabType() => _currentTab;

    public void RefreshBadge()
    {
        foreach (var (i, badge) in _badges.Index())
            badge.Ones(BadgeManager.Contain(BadgeType.Title, i + 1));
    }

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        _selectedTitle = Me.TitleContainer.SelectedTitle;
        // Until the last choice is answered, it is not yet the current one.
        if (!ResponseLock.GetWaitingRmiList().Contains(GameS2C.Common.Res_SelectTitle))
            Me.TitleContainer.TempTitleZParamID = Me.TitleContainer.CurrentTitleZParamID;
        Logic.Title.RefreshUI();
        // Kept so that closing saves the badges only if their number has changed.
        _badgeCount = BadgeManager.GetDataCount(BadgeType.Title);
    }

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        // Opened wearing 3 and now choosing 7, the flag is unchanged but the ids differ, so it is
        // sent. Opened with none, choosing 7 and taking it off again sends nothing, as the ids
        // count only while a title is worn.
        if (
            Me.TitleContainer.SelectedTitle != _selectedTitle
            || (_selectedTitle && Me.TitleContainer.TempTitleZParamID != Me.TitleContainer.CurrentTitleZParamID)
        )
            Logic.Title.ReqSelectTitle();

        BadgeManager.RemoveBadge(BadgeType.Title, (long)_currentTab);
        Logic.Title.RefreshBadge();
        if (BadgeManager.GetDataCount(BadgeType.Title) != _badgeCount)
            BadgeManager.SaveData(BadgeType.Title);
    }

    public override void OnEscapeKeyByListner()
    {
        // One press closes one thing: the state panel's popup, else the list's, else it goes to
        // the window.
        if (!_wigState.CloseByEsc() && !_wigList.CloseByEsc())
            base.OnEscapeKeyByListner();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (i, tab) in _tabs.Index())
            tab.HookTab(() => Select((TabType)(i + 1)));
    }

    private void Select(TabType tab)
    {
        BadgeManager.RemoveBadge(BadgeType.Title, (long)_currentTab);
        _currentTab = tab;
        Logic.Title.RefreshList();
        RefreshBadge();
    }
}
