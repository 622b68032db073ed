/*
 * Presents the goods, their description and their prices for a last look. EventShopGoodsSlot opens
 * the box, calls SetupEventShopGoods and supplies the button's action, so no request is sent from
 * here.
 */
using Shared;

namespace ZV.UI;

/// <summary>Shows an exchange's prices before it is made.</summary>
public sealed class MessageBoxEventShopExchangeConfirm : MessageBox
{
    private Picture _goodsIcon = null!;
    private Label _goodsName = null!;
    private Grid _priceSlotGrid = null!;
    private List<ItemSlot> _priceSlotList = [];

    public void SetupEventShopGoods(EventShopGoods goods)
    {
        _goodsName.Text = Names.EventGoods(goods.Index);
        var desc = Names.EventGoodsDescription(goods.Index);
        setDesc($"{desc}\n{T_WINDOW_ITEMCHANGE_DESC.Text()}");
        _goodsIcon.ShowIcon(Design.GetData_EventShopGoods(goods.Index)?.GoodsImage);
        // The slots are filled before their touch callbacks are cleared and the grid is arranged,
        // because both later steps work on the slots for these prices.
        _priceSlotList.ShowGoods(goods.PriceInfos.ConvertAll(price => ((int)price.Type, price.Param, price.Amount)));
        // The item's own view would open behind this box.
        _priceSlotList.ForEach(slot => slot.SetCallbackWhenTouch((Action<ItemSlot>?)null));
        _priceSlotGrid.Reposition();
    }
}
