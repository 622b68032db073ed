/*
 * Runs the feeding mode of the window, from choosing items to showing the result. Entering empties
 * the meal and opens the weapon tab; each tab lists the bag's items as grouped entries, whose
 * positions match the grid's cells. A click on a cell passes through a chain of checks and ends in
 * Choose, which changes the meal and redraws the tabs, cells and bars through ShowMeal. The feed
 * button sends the meal as a request, and UpdateFeedFairy presents the outcome and starts an empty
 * meal.
 */
namespace ZV.UI;

// The other face of the window, in which a fairy eats items for energy.
public sealed partial class WinFairyUI
{
    private readonly InterfaceEffect _energyChargeFX = new("FX_UI_Guardian_Fairy_Charge");
    private List<SceneObject> _normalModeObjects = [];
    private List<SceneObject> _energyChargeModeObjects = [];
    private SceneObject _enableChangeEnergyChargeModeButtonObject = null!;
    private SceneObject _disableChangeEnergyChargeModeButtonObject = null!;
    private SceneObject _energyChargeTitleObject = null!;
    private WigHaveItemArea_FairyEnergyCharge _energyChargeHaveItem = null!;
    private List<EnergyChargeTabUIInfo> _energyChargeTabs = [];
    private ProgressBar _energyChargeCurrentBar = null!;
    private ProgressBar _energyChargePreviewBar = null!;
    private Label _energyCurrentValueLabel = null!;
    private SceneObject _enableEnergyChargeButtonObject = null!;
    private SceneObject _disableEnergyChargeButtonObject = null!;
    private SceneObject _energyChargeItemResetButtonObject = null!;
    private ItemSorting _energyChargeItemSorting = null!;

    /// <summary>
    /// Choices are kept by item key, not by cell, so they outlast a change of tab or sorting.
    /// </summary>
    private readonly FairyMeal _meal = new();
    private TabSorts<BagTab> _currentEnergyChargeItemSortType = new();
    private List<EnergyChargeItemInfo> _energyChargeItemInfo = [];
    /// <summary>
    /// ReOpen leaves this mode when it is set, and Redraw uses it to decide between the item grid
    /// and the fairy cards.
    /// </summary>
    private bool _isEnergyChargeMode;
    private BagTab _currentEnergyChargeTab;

    /// <summary>
    /// The sum isn't capped: at 900 of 1000 with a meal worth 150, the label reads 1050/1000 while
    /// ShareOfEnergy holds the bar at 1.
    /// </summary>
    private int PreviewEnergy => Energy + _meal.Energy;

    public void UpdateFeedFairy()
    {
        _energyChargeFX.Play(this, _effectRenderQTarget);
        Present(
            AnswerDelay,
            () =>
            {
                // The meal is emptied before anything is redrawn, because the cells, tab counters
                // and preview bar read their numbers from it.
                _meal.Clear();
                _CreateEnergyChargeItemList();
                ShowMeal();
                ShowDetails();
            }
        );
    }

    private void HookEnergyCharge()
    {
        _enableChangeEnergyChargeModeButtonObject.OnTap(_ClickedEnableChangeEnergyChargeButton);
        _disableChangeEnergyChargeModeButtonObject.OnTap(() => Prompts.Tell(T_WINDOW_FAIRY_ENERGY_FULL));
        _energyChargeTitleObject.OnTap(_ClickedEnergyChargeTitle);
        // The request is built at the moment of the tap, so it holds the meal as it stands then.
        Hook(_enableEnergyChargeButtonObject, () => Logic.Fairy.ReqFeedFairy(FairyIdx, _meal.ToRequest()));
        _disableEnergyChargeButtonObject.OnTap(() => Prompts.Tell(T_WINDOW_FAIRY_PEED_ITEM_NOT_SELECT));
        _energyChargeItemResetButtonObject.OnTap(() =>
        {
            _meal.Clear();
            ShowMeal();
        });
        _energyChargeItemSorting.SetCallback(_changeEnergyChargeItemSortType);
        // A tab's place in the list is used as its BagTab value, so the order of _energyChargeTabs
        // must follow that enum. ShowMeal relies on the same match.
        foreach (var (i, tab) in _energyChargeTabs.Index())
            tab.SceneObject.OnTap(() =>
            {
                if ((BagTab)i != _currentEnergyChargeTab)
                    ShowTab((BagTab)i);
            });
    }

    private void ShowMode(bool charging)
    {
        _isEnergyChargeMode = charging;
        _normalModeObjects.ForEach(node => node.SetActive(!charging));
        _energyChargeModeObjects.ForEach(node => node.SetActive(charging));
    }

    private void _ClickedEnableChangeEnergyChargeButton()
    {
        ShowMode(charging: true);
        // The meal and the sorting are reset before ShowTab, which draws from both.
        _meal.Clear();
        _currentEnergyChargeItemSortType = new();
        ShowTab(BagTab.Weapon);
    }

    private void _ClickedEnergyChargeTitle()
    {
        ShowMode(charging: false);
        // Redraw leaves the cards alone during feeding, so they are rebound on the way back. The
        // meal stays as it is and is emptied at the next entry.
        RebindCells();
        _UpdateSelectedFairyEnergy();
    }

    private void ShowTab(BagTab tab)
    {
        // The tab is set first, because the list builder and ShowMeal read it from the field.
        _currentEnergyChargeTab = tab;
        _CreateEnergyChargeItemList();
        var offers = tab switch
        {
            BagTab.Weapon => SortOffers.Accessories,
            BagTab.Equip or BagTab.Accessory => SortOffers.SetPieces,
            _ => SortOffers.Goods,
        };
        _currentEnergyChargeItemSortType.Offer(_energyChargeItemSorting, tab, offers);
        ShowMeal();
    }

    private void _changeEnergyChargeItemSortType(ItemSortType type, int order)
    {
        _currentEnergyChargeItemSortType.Choose(_currentEnergyChargeTab, type, order);
        // Sorting moves entries but changes no choice, so the bars and tab counters need no
        // update.
        _CreateEnergyChargeItemList();
    }

    private void _CreateEnergyChargeItemList()
    {
        var items = _currentEnergyChargeItemSortType.Sort(
            _currentEnergyChargeTab,
            Holdings.Bag.GetAllItemsByCategory(_currentEnergyChargeTab),
            newFirst: false,
            breakCount: false
        );
        // Grouping merges stacks of one item and moves fairy food to the front, so positions in
        // the bag's list no longer apply. The grid gets one item per entry in this same order, and
        // EntryOf depends on that.
        _energyChargeItemInfo = EnergyChargeItemInfo.Group(items);
        _energyChargeHaveItem.SetSlotCallback(_energyChargeItemSlotClicked, _energyChargeItemSlotUpdate);
        _energyChargeHaveItem.BuildHaveItemGrid(_energyChargeItemInfo.ConvertAll(entry => entry.ItemInfo));
    }

    private void ShowMeal()
    {
        foreach (var (i, tab) in _energyChargeTabs.Index())
            tab.Show((BagTab)i == _currentEnergyChargeTab, _meal.EntriesOn((BagTab)i));
        _energyChargeHaveItem.UpdateAll();
        _energyCurrentValueLabel.Text = $"{PreviewEnergy}/{MaxEnergy}";
        _energyChargeCurrentBar.Value = ShareOfEnergy(Energy);
        _energyChargePreviewBar.Value = ShareOfEnergy(PreviewEnergy);
        _enableEnergyChargeButtonObject.ShowInsteadOf(_disableEnergyChargeButtonObject, _meal.Pieces != 0);
    }

    /// <summary>
    /// Finds the entry by the cell's index in the current list. Padding cells, other kinds of cell
    /// and an index past the end give null, which callers treat as an empty slot.
    /// </summary>
    private EnergyChargeItemInfo? EntryOf(ItemCellData? cell) =>
        cell is FairyEnergyChargeItemCellData { isEmpty: false } data
            ? _energyChargeItemInfo.ElementAtOrDefault(data.index)
            : null;

    private void _energyChargeItemSlotUpdate(ItemSlot slot)
    {
        // The slot is emptied first, so that an item drawn there before leaves nothing behind when
        // the new one sets fewer details.
        slot.EmptySlot();
        if (EntryOf(slot.RefItemCellData) is not { ItemInfo: var item } entry)
        {
            slot.SetBadge(BadgeState.Hide);
            slot.SetNowEquip(false);
            return;
        }

        var gear = item.IsEquipment;
        slot.SetInfo(
            item.Idx,
            item.SubGrade,
            item.Data,
            entry.ItemStack,
            gear ? item.EnchantLV : 0,
            0,
            gear && ItemHelper.IsEnchantMax(item)
        );
        slot.SetLock(item.IsLock);
        slot.SetNowEquip(entry.IsInUse);
        slot.SetDimmed(
            entry.IsInUse || entry.FeedValue < 1 || (gear && (item.IsLock || Logic.Jewellery.IsJewelContain(item)))
        );
        // For goods the label shows what would be left: with 12 chosen from 30, it gets 18 and 30.
        // Equipment shows its sockets instead.
        var chosen = _meal.CountOf(entry);
        slot.SetChecked(chosen > 0);
        if (gear)
            slot.SetSockets(item);
        else if (chosen > 0)
            slot.SetRemainCount(entry.ItemStack - chosen, entry.ItemStack, Formats.Special);
        else
            slot.SetCountLabel(entry.ItemStack);
    }

    private void _energyChargeItemSlotClicked(ItemSlot slot)
    {
        if (EntryOf(slot.RefItemCellData) is not { } entry)
            return;

        // The order decides the answer when several checks apply: jewels come before the lock,
        // which ends the click without a message, and then use and feed value. A chosen entry is
        // dropped before room is measured, so it can be taken back from a full meal. RoomFor
        // subtracts the meal's own energy: at 300 of 1000 with 200 chosen, it looks for the pieces
        // that fill 500. A lone piece is added at once, while a larger stack asks for an amount.
        if (Logic.Jewellery.IsJewelContain(entry.ItemInfo))
            Prompts.Notice(T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_EQUIP_SPEND);
        else if (entry.ItemInfo.IsLock)
            return;
        else if (entry.IsInUse)
            Prompts.Tell(T_WINDOW_FAIRY_PEED_ITEM_EQUIP);
        else if (entry.FeedValue < 1)
            Prompts.Tell(T_WINDOW_FAIRY_PEED_ITEM_INVALID);
        else if (_meal.CountOf(entry) > 0)
            Choose(entry, 0);
        else if (_meal.RoomFor(entry, MaxEnergy - Energy) is not (> 0 and var allowed))
            Prompts.Tell(T_WINDOW_FAIRY_REGISTER_COUNT_OVER);
        else if (entry.ItemStack == 1)
            Choose(entry, 1);
        else
            AskAmount(entry, Math.Min(entry.ItemStack, allowed));
    }

    private void Choose(EnergyChargeItemInfo entry, int count)
    {
        // A count of 0 removes the entry. The current tab is stored with a choice so that ShowMeal
        // can count entries per tab.
        _meal.Set(_currentEnergyChargeTab, entry, count);
        ShowMeal();
    }

    private void AskAmount(EnergyChargeItemInfo entry, int most)
    {
        // The meal changes when the amount comes back through Choose; until then the entry stays
        // unchosen.
        var selector = ItemPrompts.AskAmount(entry.ItemInfo, most, amount => Choose(entry, amount));
        selector?.SetItemInfo(entry.ItemInfo, entry.ItemStack);
        selector?.SetTitle(
            T_WINDOW_FAIRY_SKILL_FEED_ITEM_AMOUNT_POPUP_TITLE.Text(),
            T_WINDOW_FAIRY_SKILL_FEED_ITEM_AMOUNT_POPUP_MAIN_DESC_FORMAT.Text(
                SharedConstants.FAIRY_FEED_ITEM_MAX_COUNT
            ),
            T_WINDOW_FAIRY_SKILL_FEED_ITEM_AMOUNT_POPUP_SUB_DESC_FORMAT.Text(most),
            T_WINDOW_FAIRY_SKILL_FEED_ITEM_AMOUNT_POPUP_AMOUNT_TITLE.Text()
        );
    }
}
