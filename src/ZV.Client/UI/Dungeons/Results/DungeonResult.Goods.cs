/*
 * Fills the reward grid with currencies first and items after them, the items read from
 * _resultData and the currencies from ListedCurrencies. ShowGoods asks the grid for one cell per
 * entry, and DrawGoods uses the cell's index to decide which list it draws from. _resultData must
 * therefore be set before ShowGoods runs, as Present does.
 */
namespace ZV.UI;

// The list of what the run has brought.
public abstract partial class DungeonResult
{
    private UIReuseGrid _uiReuseGrid = null!;
    private SceneObject _noGoods = null!;

    /// <summary>The currencies that are listed before the items.</summary>
    protected virtual IReadOnlyList<Shared.CostSet> ListedCurrencies => [];

    protected virtual int EnchantOf(Shared.ItemData item) => 0;

    private void ShowGoods()
    {
        var count = ListedCurrencies.Count + _resultData.GainItemList.Count;
        _uiReuseGrid.ShowSlots(
            Enumerable.Range(0, count).Select(_ => new ItemCellData()),
            (slot, record) => DrawGoods(slot, record.Index)
        );
        _noGoods.SetActive(count == 0);
    }

    private void DrawGoods(ItemSlot slot, int index)
    {
        if (index < ListedCurrencies.Count)
        {
            var reward = ListedCurrencies[index];
            var currency = CurrencyContainer.ConvertToCurrencyType(reward);
            slot.SetInfo(currency, reward.Amount);
            slot.SetLock(false);
            slot.SetCallbackWhenTouch(_ =>
                ItemHelper.ShowSimpleView(currency, reward.Param, reward.Amount, quickLink: false)
            );
            return;
        }

        // Items follow the currencies, so their count is taken off: with 2 currencies, index 3 is
        // item 1.
        var item = _resultData.GainItemList[index - ListedCurrencies.Count];
        if (Design.GetData_Item(item.ZParamID) is not { } row)
        {
            // An item without a design row still counted as a cell, so its slot is emptied.
            slot.EmptySlot();
            return;
        }

        slot.SetInfo(item.ItemIdx, item.SubGrade, row, item.ItemStack, EnchantOf(item), 0);
        slot.SetLock(item.IsLock);
        slot.SetCallbackWhenTouch(_ => ItemHelper.ShowSimpleView(row, quickLink: false));
    }
}
