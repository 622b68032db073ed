/*
 * Fills the grid with the bag items that can be offered in the current tab, and turns touches on
 * it into choices. A tab touch goes through _ChangeBagTabCategory, which empties the offer, while
 * a new sort order only rebuilds the list. Touching an offered item withdraws it, and touching
 * another opens its details. The list depends on _cur_SubCategory, so SetActive sets that before
 * it shows a tab.
 */
namespace ZV.UI;

// The items of the bag that can be given up here.
public sealed partial class WigExchangeEquipAndImmortalDB
{
    private readonly TabSorts<eTabCategory> _currentSorting = new();
    private List<SceneObject> _bagTabs = [];
    private WigHaveItemArea_ExchangeEquip wig_haveItemArea = null!;
    private ItemSorting _itemSorting = null!;

    public eTabCategory CurrentCategory { get; private set; } = eTabCategory.Armor;

    /// <summary>What was offered is gone already, and its effect still plays. That ends with a redraw.</summary>
    private bool IsTrading => _exchangeItemList.Append(_exchangeItem).Any(item => item is { ValidDBData: false });

    /// <summary>
    /// Read from the bag anew at each use, so MarkSeen marks the items of whichever tab is current
    /// when it runs.
    /// </summary>
    private List<Item> Listed =>
        Holdings.Bag.GetAllItemsByCategory(
            CurrentCategory,
            _cur_SubCategory,
            excludeLock: true,
            excludeDecompose: false,
            excludeEquipedItem: true,
            excludePeriodOfUse: true,
            excludeDontPerforation: true
        );

    public void ShowBagTabCategory(eTabCategory category)
    {
        _bagTabs.TurnOn((int)category);
        _ChangeBagTabCategory(category);
    }

    public void BuildHaveItemGrid()
    {
        wig_haveItemArea.SetSlotCallback(OnTouchOwned, DrawOwned);
        var items = _currentSorting.Sort(CurrentCategory, Listed, newFirst: true, breakCount: false);
        wig_haveItemArea.BuildHaveItemGrid(items);
        wig_haveItemArea.EmptyText = T_EXCHANGE_NO_GEAR;
        wig_haveItemArea.ShowEmptyText(items.Count == 0);
    }

    public void RedrawIfShown()
    {
        // The tests run from the left, so a destroyed widget is not asked for its scene object.
        // During a trade the redraw is skipped, and the slots keep their contents under the
        // effect.
        if (!IsDestroyed && SceneObject.ActiveInHierarchy && World.Exists && !IsTrading)
            Redraw();
    }

    private void HookGrid()
    {
        // The place of a button is cast to the category, so the buttons must stand in the order of
        // eTabCategory: 0 for Weapon, 1 for Armor, 2 for Accessory.
        foreach (var (i, tab) in _bagTabs.Index())
            tab.HookTab(() => _ChangeBagTabCategory((eTabCategory)i));
        _itemSorting.SetCallback(
            (type, order) =>
            {
                _currentSorting.Choose(CurrentCategory, type, order);
                BuildHaveItemGrid();
            }
        );
    }

    private void _ChangeBagTabCategory(eTabCategory category)
    {
        // Touching the current tab again leaves the details open, but the offer below is emptied
        // either way.
        if (category != CurrentCategory)
            DetailPopups.Close();
        CurrentCategory = category;
        UnregisterItem(true, 0);
        _currentSorting.Offer(
            _itemSorting,
            category,
            category == eTabCategory.Armor ? SortOffers.SetPieces : SortOffers.Accessories
        );
        wig_haveItemArea.ResetScrollViewPosition();
        Logic.Items.RefreshBagBadge();
    }

    private void MarkSeen() => Listed.ForEach(item => item.SetOldItem());

    private bool IsRegistered(Item item) => item == _exchangeItem || _exchangeItemList.Contains(item);

    private void DrawOwned(ItemSlot slot, Item item)
    {
        slot.ShowOwned(item);
        slot.ShowBadgeOf(item);
        slot.SetChecked(IsRegistered(item));
    }

    private void OnTouchOwned(ItemSlot slot, Item item)
    {
        if (IsRegistered(item))
        {
            UnregisterItem(false, item.Idx);
        }
        else if (item.IsEquipment)
        {
            DetailPopups.ShowEquipment(item, GearMode.DM_WORK_ITEM, RedrawIfShown);
        }
        else
        {
            DetailPopups.Close(DetailPopups.Have);
            DetailPopups.ShowGoods(DetailPopups.Have, item, GoodsMode.DM_IMMORTALDB_EXCHANGE_MATERIAL);
        }
    }
}
