/*
 * Lays out items in a grid sized by a storage's currency type and tags each cell with the
 * container it belongs to. WarehouseSide builds the grid first and then calls SetNewSlot, which
 * may scroll it. Selection is kept both in the cell data and on the slot, and AllSlotCancel clears
 * the two together.
 */
namespace ZV.UI;

/// <summary>An item grid with a cell for every place of a storage.</summary>
public sealed class WigHaveItemArea_WareHouse : WigHaveItemArea
{
    private const int Columns = 4;

    public new void BuildHaveItemGrid(List<Item> items) =>
        Build(items, ItemContainer.ContainerType.Bag, CurrencyType.InventorySize);

    public void BuildWareHouseItemGrid(List<Item> items, CurrencyType storageType) =>
        Build(items, ItemContainer.ContainerType.WareHouse, storageType);

    public void SetNewSlot(List<Item> items, bool isFocused)
    {
        if (!isFocused)
            return;

        // Goes to the row before the last item's, wherever the new item lies: 30 items give 29 / 4
        // - 1, row 6. Four items or fewer would give -1, hence the floor of 0.
        FocusNewSlot(items.Exists(item => item.IsNewItem()) ? Math.Max(0, (items.Count - 1) / Columns - 1) : 0);
        UpdateAllCellData();
    }

    public void OnCloseOtherWindow(WindowBase closed)
    {
        if (closed is WinAmountSelector)
            AllSlotCancel();
    }

    public void AllSlotCancel() =>
        EachSlot(slot =>
        {
            // The cell data has to be cleared too, since drawing a slot again takes its selection
            // from there.
            slot.RefItemCellData?.selected = false;
            slot.SetChecked(false);
            slot.SetSelected(false);
        });

    public void ChangeMultiSelectMode(bool multiple) => AllSlotCancel();

    public void ChangeSlotSize(int slotSize)
    {
        // Unlocks the first slotSize cells and locks none, so a smaller number takes nothing back.
        foreach (var cell in Cells?.GetAllCellData().OfType<WareHouseItemCellData>().Take(slotSize) ?? [])
            cell.unlocked = true;
        UpdateAllCellData();
    }

    public void AllItemSelectable(bool selectable) =>
        EachSlot(slot => slot.GetComponent<ButtonHandler>()?.IsEnabled = selectable);

    private void Build(List<Item> items, ItemContainer.ContainerType container, CurrencyType size) =>
        Fill<WareHouseItemCellData>(EntriesOf(items), Holdings.Of(size), cell => cell.itemContainerType = container);
}
