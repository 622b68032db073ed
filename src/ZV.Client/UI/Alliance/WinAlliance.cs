/*
 * Holds four tabs over three widgets, as both reward tabs share one. Changing the tab only
 * switches which widget is shown and invokes ChangedTabCallback; the contents are filled by
 * Refresh, which reads the player's rank container and draws the current tab alone. A cover lies
 * over the window from its creation until the first Refresh.
 */
namespace ZV.UI;

/// <summary>The hero's standing in the realm, the weekly ranking and what each class earns.</summary>
public sealed class WinAlliance() : WindowBase(ID), IWindow
{
    private SceneObject _tabInfo = null!;
    private SceneObject _tabRank = null!;
    private SceneObject _tabRewardRanker = null!;
    private SceneObject _tabRewardNoneRanker = null!;
    private WigAllianceInfo wig_allianceInfo = null!;
    private WigAllianceRank wig_allianceRank = null!;
    private WigAllianceReward wig_allianceReward = null!;
    private SceneObject _cover = null!;
    /// <summary>
    /// Starts as Info, the enum's zero value, so a first tap on that tab changes nothing.
    /// </summary>
    private eTabType _currentTab;

    public static WinID ID => WinID.Alliance;

    /// <summary>
    /// The order is relied on twice: OnCreate pairs the values with the tab buttons by position,
    /// and ChangeTab takes everything from RewardRanker on as a reward tab.
    /// </summary>
    public enum eTabType
    {
        Info,
        Rank,
        RewardRanker,
        RewardNoneRanker,
    }

    public static Action? ChangedTabCallback { get; set; }

    public eTabType GetCurrentTab() => _currentTab;

    public void Refresh()
    {
        var ranks = Me.RankContainer;
        // Without an entry of their own the player gets an empty one, so the widgets need no null
        // check.
        var own = ranks.MyAllianceRankData ?? new();
        if (_currentTab == eTabType.Info)
            wig_allianceInfo.Refresh(ranks.AllianceTotalRanker, Me.CurrentHeroAllianceData, own);
        else if (_currentTab == eTabType.Rank)
            wig_allianceRank.Refresh(ranks.AllianceTotalRanker, own, ranks.GetAllianceRankList());
        else
            wig_allianceReward.Refresh(_currentTab == eTabType.RewardRanker);

        if (ranks.IsShowAlliancePeerageTitle && RealmStanding.OwnClass is { } row)
            Ui?.AlarmPopupManager?.AddAllianceClassUpAlaram(
                row.IconName,
                row.IconFrameName,
                Names.RealmClass(row.ID),
                true
            );
        // Cleared even when no class row was found, so that the same peerage is not announced
        // again by the next Refresh.
        ranks.IsShowAlliancePeerageTitle = false;
        _cover.SetActive(false);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SceneObject[] tabs = [_tabInfo, _tabRank, _tabRewardRanker, _tabRewardNoneRanker];
        foreach (var (button, tab) in tabs.Zip(Enum.GetValues<eTabType>()))
            button.HookTab(() => ChangeTab(tab));
        _cover.SetActive(true);
    }

    private void ChangeTab(eTabType tab)
    {
        if (tab == _currentTab)
            return;

        _currentTab = tab;
        wig_allianceInfo.SetShown(tab == eTabType.Info);
        wig_allianceRank.SetShown(tab == eTabType.Rank);
        // Both reward tabs show the same widget; Refresh tells it which half to list.
        wig_allianceReward.SetShown(tab >= eTabType.RewardRanker);
        ChangedTabCallback?.Invoke();
    }
}
