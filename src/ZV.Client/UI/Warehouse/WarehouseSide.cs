/*
 * Runs one side of the warehouse window; _isWarehouse decides which container, item states and
 * popup side it uses. The window calls Attach once, then ShowTab to set up the tab and sort box,
 * and Rebuild to fill the grid. Tab and account choice are read from the window, so both sides
 * follow the same category. A touch on a slot goes back to the window's Move, while a long press
 * opens the details here.
 */
using Shared;

namespace ZV.UI;

/// <summary>One half of the warehouse window, the bag's or the warehouse's: its tabs, sort box and grid.</summary>
public sealed class WarehouseSide : Behaviour
{
    private readonly TabSorts<BagTab> _sorts = new();
    private bool _isWarehouse = false;
    private List<SceneObject> _tabs = [];
    private List<BadgeItem> _tabBadgeList = [];
    private WigHaveItemArea_WareHouse _area = null!;
    private ItemSorting _itemSorting = null!;
    private SceneObject _buttonSlot = null!;

    [Runtime]
    private WinWareHouse _window = null!;

    public ItemContainer Container => _isWarehouse ? Holdings.Warehouse : Holdings.Bag;
    public string PopupSide => _isWarehouse ? "WareHouse" : "Bag";

    /// <summary>
    /// Not stored here, so the window must set its category before it calls ShowTab or Rebuild, and
    /// Attach must have run before either.
    /// </summary>
    private BagTab Tab => _window.CurrentCategory;
    /// <summary>
    /// Matters only to the warehouse side: for the bag, StateFor gives the same states whichever
    /// warehouse is shown.
    /// </summary>
    private bool ShowsAccount => _window.GetWareHouseState() == WinWareHouse.WarehouseState.ACCOUNT;

    /// <summary>The state of the items that lie on this side.</summary>
    public ItemState StateFor(bool jewels) =>
        (_isWarehouse, ShowsAccount) switch
        {
            (false, _) => jewels ? ItemState.JewelBox : ItemState.Inven,
            (true, true) => jewels ? ItemState.AcountJewelWarehouse : ItemState.AcountWarehouse,
            _ => jewels ? ItemState.JewelWarehouse : ItemState.Warehouse,
        };

    /// <summary>
    /// The tab buttons are indexed by the number of the BagTab, so the list needs an entry for each
    /// value, in that order.
    /// </summary>
    public void Attach(WinWareHouse window, Action<BagTab> tabChosen, Action expand)
    {
        _window = window;
        foreach (var tab in Enum.GetValues<BagTab>())
            _tabs[(int)tab].HookTab(() => tabChosen(tab));
        _tabs[(int)BagTab.Jewelry].HideUnless(ContentName.CN_Jewellery);
        _buttonSlot.OnTap(expand);
        _itemSorting.SetCallback(
            (type, order) =>
            {
                // Stored under the current tab before Rebuild, which sorts by what is stored.
                _sorts.Choose(Tab, type, order);
                UpdateBadge(Tab, allOff: true);
                Rebuild(false);
                Logic.WareHouse.RefreshWareHouseBadge();
            }
        );
    }

    /// <summary>
    /// Prepares the tab but leaves the old items in the grid; Rebuild has to follow.
    /// </summary>
    public void ShowTab()
    {
        _tabs.TurnOn((int)Tab);
        _sorts.Offer(_itemSorting, Tab, SortOffers.For(Tab, SortOffers.Armor));
        _area.ResetScrollViewPosition();
    }

    public void UpdateBadge(BagTab tab, bool allOff) => _tabBadgeList[(int)tab].ShowFor(ItemsOf(tab), allOff);

    public void Rebuild(bool isFocused)
    {
        var jewels = Tab == BagTab.Jewelry;
        var items = _sorts.Sort(Tab, ItemsOf(Tab), true, jewels);
        _area.SetClassificationIcon_DisableLock(false);
        _area.SetSlotCallback(OnTouch, Draw);
        _area.SetSlotPressCallback(ShowDetails, Config.SlotPressTime_WareHouse);
        // The warehouse's size depends on which storage is shown, the hero's or the account's, for
        // goods or jewels; the bag grid uses one fixed size.
        if (_isWarehouse)
            _area.BuildWareHouseItemGrid(items, ItemStorage.Of(StateFor(jewels))!.Size);
        else
            _area.BuildHaveItemGrid(items);
        _area.SetNewSlot(items, isFocused);
        // Lack of room is reported only for a goods storage with a capacity of 0; the jewel tab
        // shows the ordinary text whatever its capacity.
        _area.EmptyText =
            !jewels && ItemStorage.Of(StateFor(false))!.Capacity == 0 ? T_WAREHOUSE_NO_ROOM : T_BAG_NOTHING_HERE;
        // The icons are numbered one above the tabs, so tab 0 takes icon 1.
        _area.KeepSilhouette((WigHaveItemArea.classificationIcon)(Tab + 1), items.Count == 0);
        _buttonSlot.SetActive(!jewels);
        ShowSize();
        // A change of items can touch the badges of other tabs than the open one, so they are all
        // worked out again.
        foreach (var tab in Enum.GetValues<BagTab>())
            UpdateBadge(tab, allOff: false);
    }

    /// <summary>
    /// Items count as seen once the window has closed, in every tab and not only the open one.
    /// </summary>
    public void Close()
    {
        Container.haveAllItemList.ForEach(item => item.SetOldItem());
        DetailPopups.Close(PopupSide);
        _itemSorting.Close();
        _sorts.ResetTypes();
    }

    private void ShowSize()
    {
        var jewels = Tab == BagTab.Jewelry;
        // The warehouse container holds the hero's and the account's items together, so it is
        // counted by state; the bag is counted whole, and jewels by their own list.
        var count =
            jewels ? ItemsOf(Tab).Count
            : _isWarehouse ? Container.GetHaveItemByState(StateFor(false))
            : Container.GetHaveItemCount();
        _area.SetBagSize(count, ItemStorage.Of(StateFor(jewels))!.Capacity, jewels);
    }

    /// <summary>
    /// Jewels are picked by state alone. Other tabs are picked by category and then narrowed to
    /// this side's state, which keeps the hero's and the account's goods apart.
    /// </summary>
    private List<Item> ItemsOf(BagTab tab) =>
        tab == BagTab.Jewelry
            ? Container.GetJewelListByState(StateFor(true))
            : Container.GetAllItemsByCategory(tab).FindAll(item => item.State == StateFor(false));

    private Item? ItemIn(ItemSlot slot) => Container.GetItemByIdx(slot.RefItemCellData?.refItemIdx ?? 0);

    /// <summary>
    /// Move returns a selector only when it asks for an amount. Just then the slot is marked, and
    /// the mark goes when the selector closes; a refused or immediate move leaves no mark.
    /// </summary>
    private void OnTouch(ItemSlot slot)
    {
        if (ItemIn(slot) is not { } item || _window.Move(item, deposit: !_isWarehouse) is not { } selector)
            return;

        slot.RefItemCellData!.selected = true;
        slot.SetSelected(true);
        selector.addCloseCallback(_area.OnCloseOtherWindow);
    }

    private void Draw(ItemSlot slot)
    {
        // Slots are reused, so the old picture is wiped even when the place turns out to be empty.
        slot.EmptySlot();
        if (ItemIn(slot) is not { } item)
            return;

        var worn = !_isWarehouse && item.IsEquipped();
        var foreign = item.IsEquipment && !item.SuitsHero;
        slot.ShowPlain(item, _isWarehouse);
        slot.SetClass(foreign, (_ID_Hero)item.Data.EquipHero);
        slot.SetLock(item.IsLock);
        slot.SetNowEquip(worn);
        // Dimming is only a look and blocks no touch. Gear for another hero is dimmed, yet the
        // window's refusal does not cover it and it can still be deposited.
        slot.SetDimmed(worn || foreign || item.IsPeriod() || (ShowsAccount && item.Data.AccountWarehouseType != 0));
        slot.SetSelected(slot.RefItemCellData!.selected);
        slot.SetSockets(item);
        slot.ShowBadgeOf(item);
        slot.StartCoolTime();
    }

    private void ShowDetails(ItemSlot slot)
    {
        if (ItemIn(slot) is not { } item)
            return;

        DetailPopups.Close(PopupSide);
        if (item.IsEquipment)
            DetailPopups.ShowEquipment(
                PopupSide,
                item,
                _isWarehouse ? GearMode.DM_WAREHOUSE_LEFT : GearMode.DM_WAREHOUSE_RIGHT
            );
        else
            DetailPopups
                .ShowGoods(PopupSide, item, _isWarehouse ? GoodsMode.DM_WAREHOUSE_LEFT : GoodsMode.DM_WAREHOUSE_RIGHT)
                ?.HideLockButtonObject(false);
        // Looking at an item makes it old; the refresh after it redraws the slots with that state.
        item.SetOldItem();
        _area.RefreshSlot();
    }
}
