namespace ZV.UI;

/// <summary>The relics in the bag, in a grid as large as the bag.</summary>
public sealed class WigRelicItemArea : Widget
{
    private UIReuseGrid _uiReuseGrid = null!;
    private Label _labelSlotCount = null!;
    private SceneObject _noItems = null!;

    public void SetSlotCallback(Action<ItemSlot> touch, Action<ItemSlot, IReuseCellData> updateData)
    {
        _uiReuseGrid.InitData();
        foreach (var slot in _uiReuseGrid.CellListData.Cast<ItemSlot>())
        {
            slot.SetCallbackWhenTouch(touch);
            slot.SetCallbackWhenUpdateData(updateData);
        }
    }

    // A bag that is just full needs no warning here: relics leave it.
    public void SetBagSize(int have, int max) =>
        _labelSlotCount.Text = have == max ? $"{have} / {max}" : Formats.Filled(have, max);

    public void BuildRelicItemGrid(List<Item> relics)
    {
        _noItems.SetActive(relics.Count == 0);
        _uiReuseGrid.SetItems(
            Enumerable
                .Range(0, Holdings.Of(CurrencyType.InventorySize))
                .Select(i =>
                    i < relics.Count
                        ? new ItemCellData
                        {
                            index = i,
                            refItemIdx = relics[i].Idx,
                            zParamID = (_ID_Item)relics[i].ZParamID,
                        }
                        : new ItemCellData { index = i, isEmpty = true }
                )
        );
    }

    public override void OnCloseWindowDone() => _uiReuseGrid.ClearItem();
}
