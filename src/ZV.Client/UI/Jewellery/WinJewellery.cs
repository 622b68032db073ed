/*
 * Drives the jeweller window, where four menus work on one grid of owned items. ChangeTabCategory
 * handles a change of menu, whether from a touched tab or from OnOpenWindowDone: it readies the
 * widget of that menu and goes on through ShowBagTabCategory to _changeBagTabCategory, which
 * refreshes grid, badge and sorting. CurrentMenuCategory, CurrentCategory and _touchedItemIdx are
 * the state that these steps share, so InitGotoWidow must set them before the window has finished
 * opening. Calls about a jewel, an effect or a server answer are handed to the widget concerned.
 */
using Shared;

namespace ZV.UI;

/// <summary>
/// The jeweller: sockets, enchanting, composing and the jewellery box, beside a grid of the owned items.
/// </summary>
public sealed partial class WinJewellery() : WindowBase(ID), IWindow
{
    private readonly TabSorts<eTabCategory> _currentSorting = new();
    /// <summary>
    /// One effect serves the window for as long as it exists: each opening restarts it and each
    /// closing hides it.
    /// </summary>
    private readonly InterfaceEffect _equipFXGO = new("FX_UI_Jewellery_Equip_BG");

    // Both are indexed by eMenuTabCategory.
    private List<SceneObject> _menuTabs = [];
    private List<SceneObject> _menus = [];

    /// <summary>
    /// Indexed by eTabCategory, as OnCreate casts the position of a tab to its category.
    /// _tabBadgeList follows the same order.
    /// </summary>
    private List<SceneObject> _bagTabs = [];
    private List<BadgeItem> _tabBadgeList = [];
    private Sprite _equipBackground = null!;
    private JewelleryEquip objJewelleryEquip = null!;
    private WigJewelleryEnchant _wigEnchant = null!;
    private WigJewelleryCompose _wigCompose = null!;
    private WigJewelleryBox _wigJewelleryBox = null!;
    private WigHaveItemArea wig_haveItemArea = null!;
    private ItemSorting _itemSorting = null!;
    /// <summary>
    /// The item that Refresh and ItemRegister fall back on. Closing the window resets it to
    /// INVALID_ITEM_IDX.
    /// </summary>
    private long _touchedItemIdx;

    public static WinID ID => WinID.Jewellery;

    /// <summary>
    /// The values are positions in _menuTabs and _menus, so a reordered member needs the same
    /// change in both lists.
    /// </summary>
    public enum eMenuTabCategory
    {
        Equip,
        Enchant,
        Compose,
        JewelleryBox,
    }

    public enum eTabCategory
    {
        Weapon,
        Equip,
        Accessory,
        Jewel,
    }

    public eTabCategory CurrentCategory { get; private set; }
    public eMenuTabCategory CurrentMenuCategory { get; private set; }

    protected override Followed[] Follows => [Holdings.Bag, CurrencyType.InventorySize, CurrencyType.Gold];

    /// <summary>
    /// Compose and JewelleryBox work on jewels alone. While one of them is open the bag tabs are
    /// hidden, the category is forced to Jewel and the jewel badge stays off.
    /// </summary>
    private bool TakesOnlyJewels => CurrentMenuCategory is eMenuTabCategory.Compose or eMenuTabCategory.JewelleryBox;

    public override void InitGotoWidow(params object[]? parms)
    {
        // The pattern needs exactly three values of these very types; an int in place of the long
        // does not match. On a mismatch, or on null, the earlier selection stays.
        if (parms is [long idx, eMenuTabCategory menu, eTabCategory tab])
            (_touchedItemIdx, CurrentMenuCategory, CurrentCategory) = (idx, menu, tab);
    }

    public void ChangeTabCategory(eMenuTabCategory menu, bool viaToolTip)
    {
        DetailPopups.Close();
        CurrentMenuCategory = menu;
        _menus.ShowOnly((int)menu);
        // Runs on every change of menu, so jewels laid out for composing do not outlive a visit to
        // another menu.
        _wigCompose.Clear();
        switch (menu)
        {
            case eMenuTabCategory.Equip:
                objJewelleryEquip.Clear();
                // The invalid index opens the socket editor without an item, whatever was touched
                // before.
                objJewelleryEquip.Setup(Constants.INVALID_ITEM_IDX, false);
                break;
            case eMenuTabCategory.Compose:
                _wigCompose.InItComposeWidget();
                break;
            case eMenuTabCategory.JewelleryBox:
                _wigJewelleryBox.InIt();
                break;
        }
        // When code picks the menu, no touch has moved the tab strip, so it is turned here. The
        // tabs' own handler passes false.
        if (viaToolTip)
            _menuTabs.TurnOn((int)menu);
        _bagTabs.ForEach(tab => tab.SetActive(!TakesOnlyJewels));
        _wigCompose.SetRightFrameObj(menu == eMenuTabCategory.Compose);
        _wigJewelleryBox.SetRightFrameObj(menu == eMenuTabCategory.JewelleryBox);
        // Comes last because it rebuilds the grid for the new menu. From Equip with Weapon chosen,
        // a change to Compose makes CurrentCategory Jewel, and it is still Jewel on the way back
        // to Equip.
        ShowBagTabCategory(TakesOnlyJewels ? eTabCategory.Jewel : CurrentCategory);
    }

    public void ShowBagTabCategory(eTabCategory category)
    {
        _bagTabs.TurnOn((int)category);
        // Set before the call below, which therefore sees no change of category and goes straight
        // to refreshing grid and sorting.
        CurrentCategory = category;
        _changeBagTabCategory(category);
    }

    /// <summary>Sets the socket editor up for an item; without an index, for the one touched last.</summary>
    public void Refresh(long itemIdx, bool fromEnrollButton)
    {
        // An invalid index leaves the remembered item alone, so the editor is set up again for
        // that one.
        if (itemIdx != Constants.INVALID_ITEM_IDX)
            _touchedItemIdx = itemIdx;
        objJewelleryEquip.Setup(_touchedItemIdx, fromEnrollButton);
        BuildHaveItemGrid();
    }

    public void RefreshInvenInfos()
    {
        BuildHaveItemGrid();
        _updateTabBadge();
    }

    public void RefreshComposeUI(long itemIdx, bool isDelete, int slotNumber)
    {
        // The compose widget takes the jewel in or out first, and the grid and badge are rebuilt
        // after it.
        _wigCompose.InputItemSocketItem(itemIdx, isDelete, slotNumber);
        RefreshInvenInfos();
    }

    /// <summary>
    /// Compose has no branch, as its jewels go through RefreshComposeUI with a slot number.
    /// </summary>
    public void InsertJewel(long itemIdx, eMenuTabCategory menu)
    {
        if (menu == eMenuTabCategory.Equip)
            objJewelleryEquip.InsertJewel(itemIdx);
        else if (menu == eMenuTabCategory.Enchant)
            _wigEnchant.InsertJewel(itemIdx);
        else if (menu == eMenuTabCategory.JewelleryBox)
            _wigJewelleryBox.InsertJewel(itemIdx);
    }

    public void ReleaseEquippedJewellery(long itemIdx) => _wigJewelleryBox.ReleaseJewel(itemIdx);

    public void SetShield_Compose(bool enable) => _wigCompose.SetShield(enable);

    public void StartSocketOpenFX() => objJewelleryEquip.StartSocketOpenFX();

    public void StartJewelInsertFX() => objJewelleryEquip.StartJewelInsertFX();

    public void StartComposeRunFX(List<ItemData> gainItem) => _wigCompose.RunJewelCompose(gainItem);

    public void OnReceiveEnchantJewel(
        List<byte> resultList,
        WigJewelleryEnchant.JewelEnchatData data,
        int prevBattlePower
    ) => _wigEnchant.OnReceiveEnchantJewel(resultList, data, prevBattlePower);

    public void CompleteSellMessageBox(int price, int count) => ItemPrompts.AnnounceSale(price);

    public void OnTouchCurrencyAddButton(CurrencyType type) => Logic.Shop.OpenRelayShop();

    public void OnUseItemFromLobby(ItemData item)
    {
        // Rebuilds the grid when the bag still holds the item; for one that is gone nothing
        // happens here.
        if (Holdings.Bag.GetItemByIdx(item.ItemIdx) is not null)
            BuildHaveItemGrid();
    }

    public void OnTouchedItem(long itemIdx) => _touchedItemIdx = itemIdx;

    public void ItemRegister()
    {
        // Empties the editor before it takes the touched item. Unlike Refresh, this leaves the
        // grid as it is.
        objJewelleryEquip.Clear();
        objJewelleryEquip.Setup(_touchedItemIdx, false);
    }

    public override void ReOpen()
    {
        RefreshInvenInfos();
        DetailPopups.CloseAll();
    }

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        SetShield_Compose(false);
        wig_haveItemArea.SetSlotPressCallback(_OnPressItemSlot, Config.SlotPressTime_WareHouse);
    }

    public override void OnOpenWindowDone()
    {
        base.OnOpenWindowDone();
        // Paired with the removal in OnCloseWindow. Without that, the bag would go on calling a
        // closed window.
        Holdings.Bag.AddCallbackPeriodEnd(_OnCallbackPeriodItemTimeEnd);
        // Reads the menu that InitGotoWidow may have set. Closing does not reset it, so a later
        // opening of this instance without parameters starts at the menu used last.
        ChangeTabCategory(CurrentMenuCategory, true);
        _equipFXGO.Restart(_equipBackground);
    }

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        _equipFXGO.Hide();
        _touchedItemIdx = Constants.INVALID_ITEM_IDX;
        Logic.RefreshUI.BattlePowerCallback = null;
        DetailPopups.Close();
        _itemSorting.Close();
        // Needs CurrentCategory as the player left it: allOff is passed when the jewel tab was the
        // one on view.
        _updateTabBadge(allOff: CurrentCategory == eTabCategory.Jewel);
        _currentSorting.ResetTypes();
        Holdings.Bag.RemoveCallbackPeriodEnd(_OnCallbackPeriodItemTimeEnd);
    }

    public override void OnDisappear()
    {
        base.OnDisappear();
        DetailPopups.Close();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (i, tab) in _menuTabs.Index())
            tab.HookTab(() => ChangeTabCategory((eMenuTabCategory)i, false));
        // Each pass has its own i, so each handler keeps the category of its own tab: the fourth,
        // with i = 3, is Jewel.
        foreach (var (i, tab) in _bagTabs.Index())
            tab.HookTab(() => _changeBagTabCategory((eTabCategory)i));
        _itemSorting.SetCallback(_sortCallback);
    }

    protected override void Redraw()
    {
        // An open popup still acts on the item that it was opened for.
        var touched = _touchedItemIdx;
        RefreshInvenInfos();
        _touchedItemIdx = touched;
        // Gold is among the followed values, so a change of it brings the enchanting price up to
        // date here.
        if (CurrentMenuCategory == eMenuTabCategory.Enchant)
            _wigEnchant.RefreshPrice();
    }

    private void _changeBagTabCategory(eTabCategory tab)
    {
        // Leaving a category settles its badge and closes popups about its items. This must
        // precede the assignment below, since it asks which category is being left.
        if (tab != CurrentCategory)
        {
            _updateTabBadge(allOff: CurrentCategory == eTabCategory.Jewel);
            DetailPopups.Close();
        }
        CurrentCategory = tab;
        wig_haveItemArea.ResetScrollViewPosition();
        RefreshInvenInfos();
        // Weapon and Accessory share the default offers; Equip and Jewel have their own.
        var offers = tab switch
        {
            eTabCategory.Equip => SortOffers.Armor,
            eTabCategory.Jewel => SortOffers.Goods,
            _ => SortOffers.Weapons,
        };
        _currentSorting.Offer(_itemSorting, tab, offers);
    }

    private void _sortCallback(ItemSortType type, int order)
    {
        _updateTabBadge(allOff: CurrentCategory == eTabCategory.Jewel);
        // The choice is stored for the category on view before the grid is rebuilt, and closing
        // the window resets all of them.
        _currentSorting.Choose(CurrentCategory, type, order);
        BuildHaveItemGrid();
    }

    // Only the jewel tab ever has a badge.
    private void _updateTabBadge(bool allOff = false)
    {
        var badge = _tabBadgeList[(int)eTabCategory.Jewel];
        badge.ShowFor(Holdings.Bag.GetAllItemsByCategory(eTabCategory.Jewel), allOff);
        // Has to follow ShowFor, which sets the badge from the owned jewels; hiding it earlier
        // would be undone.
        if (TakesOnlyJewels)
            badge.SetBadge(BadgeState.Hide);
        Logic.Items.RefreshBagBadge();
    }

    private void _changeInventorySize()
    {
        // Jewels have room of their own.
        if (CurrentCategory == eTabCategory.Jewel)
            wig_haveItemArea.SetBagSize(
                Holdings.Bag.GetHaveJewelCount(),
                Holdings.Of(CurrencyType.JewelBoxSize),
                isJewel: false
            );
        else
            wig_haveItemArea.SetBagSize(
                Holdings.Bag.GetHaveItemCount(),
                Holdings.Of(CurrencyType.InventorySize),
                isJewel: false
            );
    }

    private void _OnCallbackPeriodItemTimeEnd(Item item) => wig_haveItemArea.RefreshSlot(item.Idx);
}
