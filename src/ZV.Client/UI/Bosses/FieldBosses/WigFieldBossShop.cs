/*
 * Shows the goods of one shop tab at a time and remembers which tab is chosen. Choosing a tab only
 * records it and raises ChangedTabCallback; the goods change when Refresh is next called with that
 * tab's list. The panel starts transparent, fades in on the first Refresh, and goes back to
 * transparent when the window has closed.
 */
namespace ZV.UI;

/// <summary>The five tabs of goods that boss coins buy.</summary>
public sealed class WigFieldBossShop : Widget
{
    private const float FadeSeconds = 0.15f;

    private List<SceneObject> _tabs = [];
    private List<Label> _tabNames = [];
    private List<Picture> _tabIcons = [];
    private UIReuseGrid _reuseGrid = null!;
    private Panel _scrollPanel = null!;
    private TabType _currentTab;
    /// <summary>
    /// True once the goods have been refreshed since creation or the last close, so the fade plays
    /// only while this is false.
    /// </summary>
    private bool _isFirstRefresh;

    public enum TabType
    {
        Stuff,
        UpgradeStone,
        RidePeace,
        Gold,
        Gem,
    }

    public static Action? ChangedTabCallback { get; set; }

    /// <summary>0 for a tab that the shop lacks.</summary>
    public static int TabIDOf(TabType type) =>
        Design
            .GetData_ShopBase(_ID_ShopBase.ShopBase_FieldBoss_01)
            ?.TabIDs.Split(',')
            .Select(Utility.IntParse)
            .ElementAtOrDefault((int)type)
        ?? 0;

    public TabType GetTabType() => _currentTab;

    public void Refresh(List<ShopGoodsInfo> infoList, DateTime serverTimeNow, DateTime dailyResetTime)
    {
        _reuseGrid.SetItems(infoList.Select(goods => new FieldBossShopCellData(goods, serverTimeNow, dailyResetTime)));
        if (!_isFirstRefresh)
            AlphaTween.Begin(_scrollPanel.SceneObject, FadeSeconds, 1).Delay = FadeSeconds;

        _isFirstRefresh = true;
    }

    public override void OnCloseWindowDone() => (_isFirstRefresh, _scrollPanel.Alpha) = (false, 0);

    protected override void OnCreate()
    {
        base.OnCreate();
        _scrollPanel.Alpha = 0;
        // Each pass has its own i, so each tap handler keeps the index of its own tab.
        foreach (var (i, tab) in _tabs.Index())
        {
            if (Design.GetData_ShopTab(TabIDOf((TabType)i)) is not { } row)
            {
                tab.SetActive(false);
                continue;
            }

            _tabNames[i].Text = Names.ShopTab(row.Index);
            _tabIcons[i].ShowIcon(row.Image);
            tab.HookTab(() => Choose((TabType)i));
        }
    }

    private void Choose(TabType tab)
    {
        if (tab == _currentTab)
            return;

        _currentTab = tab;
        ChangedTabCallback?.Invoke();
    }
}
