namespace ZV.UI;

/// <summary>Shows goods and their price before they are bought.</summary>
public sealed class MessageBoxShopPurchaseConfirm : MessageBox
{
    private const string PaidGoodsColor = "FFBF11";

    private Picture _goodsIcon = null!;
    private Picture _costIcon = null!;
    private Label _costLabel = null!;
    private Label _goodsName = null!;
    private Table _table = null!;
    private SceneObject _withdrawallRoot = null!;
    private SceneObject _withdrawallInfoBtn = null!;

    public void SetupShopGoods(ShopGoodsInfo goodsInfo, int commission)
    {
        var goods = goodsInfo.ShopGoods;
        var price = goods.PriceInfo;
        var isPriced = !goodsInfo.IsIAPGoods && price.Type != (int)CostType.CT_None;
        var canPay = !isPriced || SaleRules.Covers(goods, commission);

        _goodsName.Text = Logic.Shop.GetGoodsName(goods);
        _goodsIcon.ShowIcon(goodsInfo.GoodsImage);
        setDesc(Question(goodsInfo, commission));
        _costIcon.SetShown(isPriced);
        if (isPriced)
            _costIcon.ShowCoin(price);
        _costLabel.Text =
            goodsInfo.IsIAPGoods ? goodsInfo.DisplayPrice
            : isPriced ? Formats.Grouped(SaleRules.TotalOf(goods, commission))
            : T_WINDOW_CITY_FLIGHT_MAINQUEST_FREE.Text();
        _costLabel.Color = Formats.MetColor(canPay);
        _table.Reposition();
        _withdrawallRoot.SetActive(goodsInfo.IsIAPGoods && Config.IsKorean);
        // Too few diamonds lead on to the shop that sells them.
        SetCallbackOpenFinished(() =>
            setButtonEnabledWithColor(ButtonType._1, canPay || SaleRules.IsPricedInDia(goods))
        );
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _withdrawallInfoBtn.OnTap(ZaltPromotion.showRightToCancel);
        _withdrawallRoot.SetActive(false);
    }

    private static string Question(ShopGoodsInfo info, int commission)
    {
        var desc = Logic.Shop.GetGoodsDesc(info.ShopGoods);
        if (info.IsIAPGoods)
            return desc.Tinted(PaidGoodsColor);

        return $"{desc}\n{T_WINDOW_SHOP_ASK_BUY_ITEM.Text()}{ShopLook.FeeLine(commission)}";
    }
}
