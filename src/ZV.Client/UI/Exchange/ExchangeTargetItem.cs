/*
 * Draws one piece on offer and turns a tap on the cell or its slot into a choice. The choice is
 * kept in the static WigExchangeEtc.TargetZParam, and the parent page is then told to set up its
 * area of held items.
 */
namespace ZV.UI;

/// <summary>A piece that the exchange offers, with how many are owned and the fee.</summary>
public sealed class ExchangeTargetItem : RecordCell<WigExchangeEtc.ExchangeTargetCellData>
{
    private SceneObject _selectedObject = null!;
    private Label _nameLabel = null!;
    private Label _valueLabel = null!;
    private Picture _costIcon = null!;
    private ItemSlot _itemSlot = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        SceneObject.OnTap(Choose, offset: false);
        _itemSlot.SetCallbackWhenTouch(_ => Choose());
    }

    protected override void Draw(WigExchangeEtc.ExchangeTargetCellData target)
    {
        if (target.zparamData is not { } row || Design.GetData_Item(row.ItemID) is not { } item)
            return;

        var fee = PieceTrade.FeeFor(row);
        _costIcon.ShowCoin(fee.Currency);
        _itemSlot.SetInfo(item, Holdings.CountOf(item.ID));
        _nameLabel.ShowName(item);
        _valueLabel.ShowNeed(fee.Money, fee.HasMoney);
        _selectedObject.SetActive(target.isSelected);
    }

    private void Choose()
    {
        if (_currentCellData is not { } target)
            return;

        // Tapping the piece already chosen takes the choice back: the target becomes 0 and the
        // parent is told that nothing is chosen.
        WigExchangeEtc.TargetZParam = target.isSelected ? 0 : target.zparamData.ItemID;
        GetComponentInParent<WigExchangeEtc>()?.InitHaveItemArea(WigExchangeEtc.TargetZParam != 0);
    }
}
