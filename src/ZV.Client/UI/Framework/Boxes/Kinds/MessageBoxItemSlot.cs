namespace ZV.UI;

/// <summary>One item or shop article with a price.</summary>
public sealed class MessageBoxItemSlot : MessageBox
{
    private Transform _slot = null!;
    private Label _itemName = null!;
    private Picture _costIcon = null!;
    private Label _costLabel = null!;
    private Table _table = null!;

    private ItemSlot Slot => field ??= ItemHelper.CreateItemSlot(_slot, 1);

    public void SetItemSlot(
        long itemIdx,
        int subGrade,
        int acquireType,
        Data_Item itemData,
        int amount,
        int enchantLv,
        int extraLv,
        bool enchantMax = false
    )
    {
        Slot.SetInfo(itemIdx, subGrade, itemData, amount, enchantLv, extraLv, enchantMax);
        _itemName.ShowName(itemData);
    }

    public void SetCostInfo(CurrencyType cost_type, int cost_value, bool check_cost) =>
        setButtonEnabledWithColor(
            ButtonType._1,
            _table.ShowPrice(_costIcon, _costLabel, cost_type, cost_value, check_cost)
        );

    /// <param name="commission">A delivery fee on top of the price.</param>
    public void InitShopGoods(ShopGoodsInfo goodsInfo, int commission, string desc)
    {
        var (goods, price) = (goodsInfo.ShopGoods.GoodsInfo, goodsInfo.ShopGoods.PriceInfo);
        _itemName.Text = Logic.Shop.GetGoodsName(goodsInfo.ShopGoods);
        setDesc(desc + ShopLook.FeeLine(commission));

        _costIcon.SetShown(!goodsInfo.IsIAPGoods);
        if (goodsInfo.IsIAPGoods)
            _costLabel.Text = goodsInfo.DisplayPrice;
        else
            SetCostInfo(CurrencyContainer.ConvertToCurrencyType(price), price.Amount + commission, check_cost: true);
        _table.Reposition();

        if (GoodsLook.Of(CurrencyContainer.ConvertToCurrencyType(goods), goods.Param) is { } look)
        {
            look.ShowIn(Slot);
            _itemName.Tint = Formats.GradeHex(look.Grade);
        }

        Slot.SetCountLabel(goods.Amount);
    }
}
