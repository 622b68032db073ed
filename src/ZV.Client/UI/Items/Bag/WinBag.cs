/*
 * Drives the bag window: its tabs, the item grid, the worn equipment or pocket area beside it, and
 * the buttons below. OnCreate hooks the controls once; OnOpenWindow fills the hero side, and
 * OnCloseWindow undoes callbacks, popups and badges. A change of tab, a redraw or a cleared
 * selection ends in RefreshInvenInfos, which rebuilds everything that depends on CurrentCategory.
 * The FromLobby methods take item records, look up the bag's own items and update just the areas
 * concerned.
 */
using Shared;

namespace ZV.UI;

/// <summary>The bag: the hero's items by tab, beside what the hero wears or keeps in the pocket.</summary>
public sealed partial class WinBag() : WindowBase(ID, UpdateType.Update), IWindow
{
    private const float PeriodBoxFadeSeconds = 0.33f;

    private readonly TabSorts<eTabCategory> _currentSorting = new();
    private List<SceneObject> _tabs = [];
    private List<BadgeItem> _tabBadgeList = [];
    private WigInvenHeroViewer wig_invenHeroViewer = null!;
    private WigHaveItemArea wig_haveItemArea = null!;
    private WigEquipItemArea wig_equipItemArea = null!;
    private WigPocketItemArea wig_pocketItemArea = null!;
    private WigInvenHeroBaseStat wig_invenHeroBaseStat = null!;
    private WigChoiceReward wig_rewardChoice = null!;
    private SceneObject btn_close = null!;
    private SceneObject objButtonGroup = null!;
    private SceneObject ButtonSlotCharge = null!;
    private SceneObject objButtonMulitSell = null!;
    private SceneObject objButtonMulitDecompose = null!;
    private SceneObject objButtonAutoEquip = null!;
    private ItemSorting _itemSorting = null!;
    /// <summary>
    /// Resting places of the sell and auto-equip buttons, read in OnCreate before
    /// _ChangeButtonDisplay first moves the sell button.
    /// </summary>
    private Vector3 _btnPos_2;
    private Vector3 _btnPos_3;

    public static WinID ID => WinID.Bag;

    /// <summary>
    /// The values index _tabs and _tabBadgeList, and the order counts: _ChangeButtonDisplay takes
    /// everything up to Accessory as equipment, and the grid derives its silhouette icon from the
    /// number.
    /// </summary>
    public enum eTabCategory
    {
        Weapon,
        Equip,
        Accessory,
        Rest,
        Potion,
        Jewelry,
    }

    public eTabCategory CurrentCategory { get; private set; }

    protected override Followed[] Follows => [Holdings.Bag, CurrencyType.InventorySize];

    public void ShowTabCategory(eTabCategory category)
    {
        _tabs.TurnOn((int)category);
        CurrentCategory = category;
        _changeTabCategory(category);
    }

    /// <summary>
    /// The Potion tab shows the pocket in place of the hero viewer and the worn equipment. The
    /// pocket is refilled only then, since it is hidden on the other tabs.
    /// </summary>
    public void RefreshInvenInfos()
    {
        var showsPocket = CurrentCategory == eTabCategory.Potion;
        wig_equipItemArea.SetShown(!showsPocket);
        wig_invenHeroViewer.ShowInsteadOf(wig_pocketItemArea, !showsPocket);
        if (showsPocket)
            RefreshConsumeEquipment();
        BuildHaveItemGrid();
        _ChangeButtonDisplay();
        UpdateTabBadges();
    }

    /// <summary>
    /// Slots are emptied first, so an item that has been taken off does not stay in its slot.
    /// </summary>
    public void RefreshHeroEquipment()
    {
        var worn = Holdings.Bag.refEquipItemList.FindAll(item => item.IsEquipment);
        wig_equipItemArea.EmptyAllSlot();
        worn.ForEach(ShowWorn);
        DressViewHero(worn);
    }

    /// <summary>
    /// A quick slot whose item is not in the bag gives null, and OfType drops it.
    /// </summary>
    public void RefreshConsumeEquipment() =>
        wig_pocketItemArea.BuildEquipItemList([
            .. Holdings.QuickSlots.Select(Holdings.Bag.GetItemByZParam).OfType<Item>(),
        ]);

    /// <summary>
    /// Records that are not marked as equipped are passed over here; the grid is rebuilt once,
    /// after all items are handled.
    /// </summary>
    public void OnEquipItemsFromLobby(List<ItemData> records)
    {
        Held(records.Where(record => record.IsEquipped)).ForEach(EquipItem);
        BuildHaveItemGrid();
    }

    public void OnReleaseItemsFromLobby(List<ItemData> records)
    {
        Held(records).ForEach(ReleaseItem);
        BuildHaveItemGrid();
    }

    public void OnUseItemFromLobby(ItemData record)
    {
        if (Holdings.Bag.GetItemByIdx(record.ItemIdx) is not { } item)
            return;
        if (item.MainCategory == IC_Main_UseItem)
            wig_pocketItemArea.UseItem(item);
        BuildHaveItemGrid();
    }

    /// <summary>
    /// A usable item goes to the pocket, equipment to its slot. Accessories skip the viewer because
    /// they are not drawn on the hero.
    /// </summary>
    public void EquipItem(Item item)
    {
        EquipPotion(item);
        if (!item.IsEquipment)
            return;
        if (item.MiddleCategory != IC_Middle_Accessory)
            _RefrashInvenHeroViewer(item, true);
        ShowWorn(item);
    }

    /// <summary>
    /// Accessories need no check here, as _RefrashInvenHeroViewer finds them neither visible nor a
    /// weapon and does nothing.
    /// </summary>
    public void ReleaseItem(Item item)
    {
        wig_equipItemArea.ReleaseItem(item);
        if (item.IsEquipment)
            _RefrashInvenHeroViewer(item, false);
    }

    public void EquipPotion(Item item)
    {
        if (item.MainCategory == IC_Main_UseItem)
            wig_pocketItemArea.EquipItem(item);
    }

    public void ReleasePocketItem(int itemID) => wig_pocketItemArea.ReleaseItem(itemID);

    public void AttemptExtendItemSlot() =>
        SlotPurchase.OfferForBag(
            DetailPopups.Close,
            count => Logic.Items.RequestExtandItemInventory(ItemState.Inven, count)
        );

    /// <summary>Lets the player choose a box's reward. False for a box that leaves no choice.</summary>
    public bool OpenRewardChoiceWig(long index)
    {
        // The pattern also fails for a missing design row, so an item absent from the bag, a box
        // without a row and a box without a choice all return false.
        if (
            Holdings.Bag.GetItemByIdx(index) is not { } box
            || Design.GetData_UnidentifiedItemInfo(box.ZParamID) is not { IsChoiceReward: 1 }
        )
            return false;

        wig_rewardChoice.Open(() => _ChangeMode(Mode.Normal));
        wig_rewardChoice.Init(index);
        return true;
    }

    public void OnTouchCurrencyAddButton(CurrencyType type)
    {
        DetailPopups.Close();
        Logic.Shop.OpenRelayShop();
    }

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        // The viewer comes first, because RefreshHeroEquipment and OpenViewOptions work on its
        // hero.
        wig_invenHeroViewer.Init(modelLoadComplete: null, false);
        wig_equipItemArea.SetEquipSlotTouchCallback(OnTouchWornSlot);
        wig_pocketItemArea.SetEquipSlotTouchCallback(OnTouchPocketSlot);
        UpdateTabBadges();
        RefreshHeroEquipment();
        RefreshConsumeEquipment();
        objButtonGroup.SetActive(true);
        ClosePanels();
        Logic.Items.OnOpenBagWindow(this);
        OpenViewOptions();
    }

    public override void OnOpenWindowDone()
    {
        base.OnOpenWindowDone();
        // Paired with the removal in OnCloseWindow; without that, a closed window would still be
        // called when an item expires.
        Holdings.Bag.AddCallbackPeriodEnd(OnPeriodEnd);
        _DisplayPopupPeriodEndItems();
    }

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        Logic.RefreshUI.BattlePowerCallback = null;
        DetailPopups.Close();
        ClosePanels();
        _itemSorting.Close();
        // The current tab's badges are switched off before RefreshBagBadge. The other tabs were
        // handled when the player left them, in _changeTabCategory.
        _updateTabBadge(CurrentCategory, allOff: true);
        Logic.Items.RefreshBagBadge();
        _currentSorting.ResetTypes();
        Holdings.Bag.RemoveCallbackPeriodEnd(OnPeriodEnd);
    }

    public override void ReOpen()
    {
        ClosePanels();
        wig_invenHeroBaseStat.CloseDropInfo();
        RefreshInvenInfos();
        DetailPopups.CloseAll();
    }

    public override void OnDisappear()
    {
        base.OnDisappear();
        DetailPopups.Close();
    }

    /// <summary>
    /// One press undoes one layer: first the explanation, then an open selection panel, which is
    /// recognised by its visible close button, and only then the base's handling.
    /// </summary>
    public override void OnEscapeKeyByListner()
    {
        if (wig_invenHeroBaseStat.CloseSimpleExplanation())
            return;

        if (btn_close.ActiveSelf)
            ClosePanels();
        else
            base.OnEscapeKeyByListner();
    }

    public override void update(float elapsed_time) => RunViewOptionCooldowns(elapsed_time);

    /// <summary>
    /// Runs the one-time wiring. Each tab's handler captures its own loop variable, so it keeps its
    /// own category.
    /// </summary>
    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var tab in Enum.GetValues<eTabCategory>())
            _tabs[(int)tab].HookTab(() => _changeTabCategory(tab));
        _tabs[(int)eTabCategory.Jewelry].HideUnless(ContentName.CN_Jewellery);
        ButtonSlotCharge.OnTap(AttemptExtendItemSlot);
        objButtonMulitSell.OnTap(() => StartSelecting(wig_itemSell));
        objButtonMulitDecompose.OnTap(() => StartSelecting(wig_itemDecompose));
        objButtonAutoEquip.OnTap(EquipBest);
        btn_close.OnTap(ClosePanels);
        HookViewOptions();
        _itemSorting.SetCallback(_sortCallback);
        (_btnPos_2, _btnPos_3) = (
            objButtonMulitSell.Transform.LocalPosition,
            objButtonAutoEquip.Transform.LocalPosition
        );
    }

    protected override void Redraw() => RefreshInvenInfos();

    /// <summary>
    /// Turns records into the bag's own items by index, dropping those the bag does not hold.
    /// </summary>
    private static List<Item> Held(IEnumerable<ItemData> records) =>
        [.. records.Select(record => Holdings.Bag.GetItemByIdx(record.ItemIdx)).OfType<Item>()];

    /// <summary>
    /// Needs the hero in the world, else it logs and stops. An empty list of better items brings up
    /// the failure notice and sends no request.
    /// </summary>
    private static void EquipBest()
    {
        if (MyHero is null)
        {
            Logger.error("EquipBest: the hero is not in the world");
            return;
        }

        DetailPopups.Close();
        var better = Holdings.Bag.GetAutoEquipItem().ConvertAll(item => item.Idx);
        if (better.Count == 0)
            Prompts.Tell(T_SYSTEM_MESSAGE_AUTO_ATTACH_EQUIP_FAIL);
        else
            Logic.Items.AutoEquipItemList(better, () => Prompts.Tell(T_SYSTEM_MESSAGE_AUTO_ATTACH_EQUIP_COMPLETE));
    }

    /// <summary>
    /// Shows one expired item at a time: dismissing its box marks the item as shown and calls this
    /// method again for the next. When no waiting entry still has an item in the bag, the list of
    /// those shown is saved and the chain ends.
    /// </summary>
    private static void _DisplayPopupPeriodEndItems()
    {
        var waiting = Holdings.Bag.GetListPeriodEndItemIdxListForPopup();
        waiting.RemoveAll(idx => Holdings.Bag.GetItemByIdx(idx) is null);
        if (waiting.Count == 0)
        {
            Holdings.Bag.SavePeriodEndPopupedIdxList();
            return;
        }

        var item = Holdings.Bag.GetItemByIdx(waiting[0])!;
        waiting.RemoveAt(0);
        if (
            Prompts.Show<MessageBoxItemConfirm>(
                eMessageBox.ItemConfirm,
                T_MB_PERIOD_END_TITLE,
                T_MB_PERIOD_END_DESC.Text(),
                1
            )
            is not { } box
        )
            return;

        // Starts almost transparent, and the tween brings it to full opacity in
        // PeriodBoxFadeSeconds.
        box.GetComponent<Panel>()?.Alpha = 0.01f;
        AlphaTween.Begin(box.SceneObject, PeriodBoxFadeSeconds, 1);
        // A weapon passes 0 in place of its stack count.
        box.SetSlot(
            Names.Item(item.ZParamID),
            item.Data.IconName,
            item.Data.Grade,
            item.MiddleCategory == IC_Middle_Weapon ? 0 : item.ItemStack
        );
        box.OnDismissed(() =>
        {
            item.GetPeridoInfo()?.DisplayedPopup = true;
            _DisplayPopupPeriodEndItems();
        });
    }

    /// <summary>
    /// Redraws just the expired item's slot, which keeps the rest of the grid as it is.
    /// </summary>
    private void OnPeriodEnd(Item item) => wig_haveItemArea.RefreshSlot(item.Idx);

    private void ShowWorn(Item item)
    {
        wig_equipItemArea.EquipItem(item);
        wig_equipItemArea.SetItemBadge(item);
    }

    private void _changeTabCategory(eTabCategory category)
    {
        if (category != CurrentCategory)
        {
            // Must run before CurrentCategory changes, as it clears the badges of the tab being
            // left.
            _updateTabBadge(CurrentCategory, allOff: true);
            DetailPopups.Close();
        }

        CurrentCategory = category;
        // An open selection panel follows the tab before the grid is rebuilt.
        _selecting?.SetCurrentTab(category);
        wig_haveItemArea.ResetScrollViewPosition();
        RefreshInvenInfos();
        _currentSorting.Offer(_itemSorting, category, SortOffers.For(category, SortOffers.Accessories));
    }

    /// <summary>
    /// The choice is stored before the grid is built, because BuildHaveItemGrid sorts by what
    /// _currentSorting holds for the tab.
    /// </summary>
    private void _sortCallback(ItemSortType type, int order)
    {
        _updateTabBadge(CurrentCategory, allOff: true);
        _currentSorting.Choose(CurrentCategory, type, order);
        BuildHaveItemGrid();
    }

    /// <summary>
    /// Dismantling and auto-equip are offered on equipment tabs only. On the others the sell button
    /// moves into the free auto-equip place: Potion (4) is above Accessory (2), so it gets
    /// _btnPos_3.
    /// </summary>
    private void _ChangeButtonDisplay()
    {
        var isEquipment = CurrentCategory <= eTabCategory.Accessory;
        objButtonMulitSell.Transform.LocalPosition = isEquipment ? _btnPos_2 : _btnPos_3;
        objButtonMulitSell.GetComponent<ButtonHandler>()?.OffsetReposition();
        objButtonMulitDecompose.SetActive(isEquipment);
        objButtonAutoEquip.SetActive(isEquipment);
    }

    private void _updateTabBadge(eTabCategory tab, bool allOff) =>
        _tabBadgeList[(int)tab].ShowFor(Holdings.Bag.GetAllItemsByCategory(tab), allOff);

    private void UpdateTabBadges()
    {
        foreach (var tab in Enum.GetValues<eTabCategory>())
            _updateTabBadge(tab, allOff: false);
        Logic.Items.RefreshBagBadge();
    }

    /// <summary>
    /// Jewels are counted against their own box size, everything else against the inventory size.
    /// The button for buying slots is hidden on the jewel tab, since AttemptExtendItemSlot extends
    /// the inventory.
    /// </summary>
    private void _changeInventorySize()
    {
        var isJewel = CurrentCategory == eTabCategory.Jewelry;
        wig_haveItemArea.SetBagSize(
            isJewel ? Holdings.Bag.GetHaveJewelCount() : Holdings.Bag.GetHaveItemCount(),
            Holdings.Of(isJewel ? CurrencyType.JewelBoxSize : CurrencyType.InventorySize),
            isJewel
        );
        ButtonSlotCharge.SetActive(!isJewel);
    }
}
