namespace ZV.UI;

/// <summary>The smithy's grid of candidates, on tabs for weapons, armour and accessories.</summary>
public sealed class WigHaveItemArea_ItemWork : WigHaveItemArea
{
    // These and the layout's two lists are indexed by Tab.
    private static readonly ItemMiddleCategory[] _categories = [IC_Middle_Weapon, IC_Middle_Armor, IC_Middle_Accessory];
    private static readonly List<ItemSortType>[] _offers = [SortOffers.Weapons, SortOffers.Armor, SortOffers.SetPieces];

    private readonly TabSorts<Tab> _currentSorting = new();
    private List<SceneObject> _tabs = [];
    private List<BadgeItem> _badgeList = [];
    private ItemSorting _itemSorting = null!;
    private Tab _currentTab;
    private List<Item> _itemWorkList = [];
    private Item? _selectedItem;

    public enum Tab
    {
        Weapon,
        Armor,
        Accessory,
    }

    public void SetItemWorkTabList(List<Item> candidates, Item? selected, bool resetScroll)
    {
        (_itemWorkList, _selectedItem) = (candidates, selected);
        Refresh(resetScroll);
    }

    public void Refresh(bool resetScroll)
    {
        var items = _currentSorting.Sort(
            _currentTab,
            _itemWorkList.FindAll(item => item.MiddleCategory == _categories[(int)_currentTab]),
            newFirst: false,
            breakCount: false
        );
        SetClassificationIcon_DisableLock(false);
        BuildHaveItemGrid(items);
        KeepSilhouette((classificationIcon)(_currentTab + 1), items.Count == 0);
        EachSlot(slot =>
        {
            slot.SetChecked(slot.GetItemIdx() == _selectedItem?.Idx);
            if (Design.GetData_Item(slot.GetItemID())?.PeriodOfUse > 0)
                slot.SetDimmed(true);
        });
        if (resetScroll)
            ResetScrollViewPosition();
    }

    public void ItemMiddleCategoryToTab(ItemMiddleCategory category)
    {
        if (Array.IndexOf(_categories, category) is >= 0 and var index)
            _currentTab = (Tab)index;
    }

    public void SetCurrentTab(Tab tab)
    {
        _tabs.TurnOn((int)tab);
        var changed = tab != _currentTab;
        _currentTab = tab;
        _currentSorting.Offer(_itemSorting, tab, _offers[(int)tab]);
        if (changed)
            Refresh(true);
    }

    public Tab GetCurrentTab() => _currentTab;

    /// <summary>Marks the tabs that have an item ready for the work.</summary>
    public void UpdateBadge(List<Item> items, Predicate<Item> isReady) =>
        MarkTabs(_badgeList, _categories, items.FindAll(isReady));

    public void SetChcked(ItemSlot slot)
    {
        if (slot.GetItemIdx() == _selectedItem?.Idx)
            slot.SetChecked(true);
    }

    public override void OnOpenWindowDone() => SetCurrentTab(_currentTab);

    public override void OnCloseWindowDone()
    {
        base.OnCloseWindowDone();
        _itemSorting.Close();
        _currentSorting.ResetTypes();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (i, tab) in _tabs.Index())
            tab.HookTab(() => SetCurrentTab((Tab)i));
        _itemSorting.SetCallback(
            (type, order) =>
            {
                _currentSorting.Choose(_currentTab, type, order);
                Refresh(true);
            }
        );
    }
}
