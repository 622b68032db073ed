/*
 * Builds a panel's selection out of bag items and keeps it as item indexes in the bag itself, not
 * in the panel. Toggle asks Refuses before it adds or removes an item, and the base class's
 * Refresh then redraws the chosen items through ShowChosen. Subclasses supply the action to run
 * and can change the refusals, the drawing and what a touch on a chosen item does.
 */
namespace ZV.UI;

/// <summary>Collects items from the bag.</summary>
public abstract class ItemSelectionPanel(
    int rowsInView,
    _ID_TextTable limitText,
    _ID_TextTable gradeGuide,
    bool onlyEquipment = false
) : SelectionPanel(limitText)
{
    private const int Columns = 4;

    private WigHaveItemArea _wigHaveArea = null!;
    private BagTab _currentTab;

    /// <summary>
    /// Looks the items up afresh on each call and drops indexes that no longer lead to an item, so
    /// it can be shorter than listSelectItem.
    /// </summary>
    protected static List<Item> Chosen =>
        [.. Holdings.Bag.listSelectItem.Select(Holdings.Bag.GetItemByIdx).OfType<Item>()];

    protected sealed override int Limit => SharedConstants.BAG_DECOMPOSE_SELL_SELECT_MAX;
    protected sealed override int ChosenCount => Chosen.Count;

    public void SetCurrentTab(BagTab tab) => _currentTab = tab;

    /// <summary>Why the item cannot be chosen; null when it can.</summary>
    public virtual _ID_TextTable? RefusalOf(Item item) =>
        item.IsEquipped() ? T_SYSTEM_MESSAGE_CANT_SELECT_EQUIPPED_ITEM
        : item.IsLock ? T_SYSTEM_MESSAGE_CANT_SELECT_LOCKED_ITEM
        : null;

    /// <summary>Tells the player why the item cannot be chosen, unless it can.</summary>
    public bool Refuses(Item item)
    {
        // The jewellery check sits here and not in RefusalOf, so a null from RefusalOf alone does
        // not mean that the item may be added.
        if (RefusalOf(item) is { } refusal)
            Prompts.Tell(refusal);
        else if (Logic.Jewellery.IsJewelContain(item))
            RefuseJewels();
        else
            return false;
        return true;
    }

    /// <summary>Adds the item or takes it out, or tells the player why not.</summary>
    public void Toggle(Item item)
    {
        var bag = Holdings.Bag;
        if (!Refuses(item))
        {
            // Tested before the limit, so an item can still be taken out of a full selection.
            if (bag.IsContainSelectItemList(item.Idx))
                bag.RemoveSelectItem(item.Idx);
            else if (bag.listSelectItem.Count >= Limit)
                Prompts.Tell(T_SYSTEM_MESSAGE_DONT_SELECT_MORE, Limit);
            else
                bag.AddSelectItem(item.Idx);
        }
        Refresh();
    }

    protected virtual void RefuseJewels() => Prompts.Notice(T_WINDOW_BAG_SELL_ITEM, T_MB_MESSAGE_JEWELLERY_NOT_SELL);

    protected virtual void Draw(ItemSlot slot, Item item) => slot.ShowOwned(item);

    /// <summary>
    /// Handles a touch in the panel's own grid. The grid the item came from has to follow, hence
    /// RefreshWithHaveItemArea where Toggle calls only Refresh.
    /// </summary>
    protected virtual void TakeOut(ItemSlot slot, Item item)
    {
        Holdings.Bag.RemoveSelectItem(item.Idx);
        RefreshWithHaveItemArea();
    }

    protected sealed override void ShowChosen(bool any)
    {
        var items = Chosen;
        _wigHaveArea.SetShown(any);
        if (any)
        {
            _wigHaveArea.SetSlotCallback(TakeOut, Draw);
            _wigHaveArea.BuildHaveItemGrid(items);
            // Scrolls to the newest rows. The count is rounded up to rows of four, less the rows
            // in view: 10 items make (10 + 3) / 4 = 3 rows, so with 2 in view the focus is 1.
            // Math.Max holds it at 0 while everything fits.
            _wigHaveArea.FocusNewSlot(Math.Max(0, (items.Count + Columns - 1) / Columns - rowsInView));
        }

        // Also runs with nothing chosen, so the count drops back to 0.
        _wigHaveArea.SetBagSize(items.Count, Limit, false);
    }

    protected override void ClearChosen() => Holdings.Bag.ClearSelectItemList();

    protected override void SetUp(WinItemGradeSelector selector)
    {
        // Passes the room that is left and not the whole limit, because items already chosen count
        // towards it.
        selector.Init(onlyEquipment, _currentTab, Limit - Holdings.Bag.listSelectItem.Count, false);
        selector.SetLabel(
            T_WINDOW_BAG_GRADESELECT.Text(),
            gradeGuide.Text(),
            T_WINDOW_BAG_MESSAGE_GRADESELECT_WARNING.Text()
        );
    }
}
