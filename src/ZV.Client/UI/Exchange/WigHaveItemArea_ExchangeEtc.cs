/*
 * Fills the grid from bag items or from item data with counts, and marks cells as selected. The
 * selecting methods share SelectWhere, which sets the flag of each cell anew, so a new selection
 * drops the old one.
 */
namespace ZV.UI;

/// <summary>The grid of materials to exchange, which has no empty cells.</summary>
public sealed class WigHaveItemArea_ExchangeEtc : WigHaveItemArea
{
    public void BuildItemGrid(List<Item>? items) => Fill<ItemCellData>(EntriesOf(items), 0);

    public void BuildItemGrid(List<Item_Data_Have_Count> entries) =>
        Fill<ItemCellData>(
            entries.ConvertAll(entry => (0L, entry.Data.ID)),
            0,
            cell => cell.have_count = entries[cell.index].Have_Count
        );

    public void ClearContents() => Cells?.ClearItem(true);

    /// <summary>
    /// A null itemID equals no number, so it clears the selection.
    /// </summary>
    public void Select(int? itemID) => SelectWhere(cell => (int)cell.zParamID == itemID);

    public void DeselectAll() => SelectWhere(_ => false);

    public void FirstSlotSelect() => SelectWhere(cell => cell.index == 0);

    private void SelectWhere(Predicate<ItemCellData> chosen)
    {
        foreach (var cell in Cells?.GetAllCellData().OfType<ItemCellData>() ?? [])
            cell.selected = chosen(cell);
        UpdateAllCellData();
    }
}
