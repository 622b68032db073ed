namespace ZV.UI;

/// <summary>A list of items with a price.</summary>
public sealed class MessageBoxItemListAndCost : ItemGridBox
{
    private Picture _costIcon = null!;
    private Label _costLabel = null!;
    private Table _table = null!;

    public void SetData(List<Shared.ItemData> itemDataList) =>
        Fill(
            itemDataList,
            (slot, record) =>
            {
                var row = Design.GetData_Item(record.ZParamID);
                slot.SetInfo(row, record.ItemStack);
                slot.SetCallbackWhenTouch(_ => ShowSimpleView(row));
            }
        );

    public void SetCostInfo(CurrencyType cost_type, int cost_value, bool check_cost) =>
        setButtonEnabledWithColor(
            ButtonType._1,
            _table.ShowPrice(_costIcon, _costLabel, cost_type, cost_value, check_cost)
        );
}
