/*
 * Draws one offer with its price, its purchase limit and the time until that limit resets, and
 * reports taps through two static callbacks. Draw fills the slot, then the price, then the limit,
 * which also starts the countdown. From then on update rewrites only the reset time.
 */
namespace ZV.UI;

/// <summary>A row of the boss shop: the goods, their price and how many may still be bought.</summary>
public sealed class FieldBossShopItem() : RecordCell<FieldBossShopCellData>(UpdateType.Update)
{
    private SceneObject _buyButton = null!;
    private ItemSlot _itemSlot = null!;
    private Label _title = null!;
    private Picture _costIcon = null!;
    private Label _costLabel = null!;
    private Label _remainBuyCount = null!;
    private Label _resetTime = null!;
    private SceneObject _soudOut = null!;
    private SecondsCountdown _countdown;

    /// <summary>
    /// Static, so one handler serves all rows and a later assignment replaces it for all of them.
    /// </summary>
    public static Action<FieldBossShopCellData>? ItemBuyClickCallback { get; set; }

    public static Action<CostType, int>? ItemDetailClickCallback { get; set; }

    public override void update(float elapsed_time)
    {
        // The text changes only with the whole seconds, so the frames between leave the label
        // alone.
        if (_countdown.Tick(elapsed_time))
            ShowTimer();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // The cell data is read at the time of the tap, so a row that has been given other goods
        // buys what it now shows.
        _buyButton.OnTap(() => ItemBuyClickCallback?.Invoke(_currentCellData!), offset: false);
    }

    protected override void Draw(FieldBossShopCellData cell)
    {
        var (goods, lot) = (cell.ShopGoodsInfo, cell.ShopGoodsInfo.ShopGoods.GoodsInfo);
        _title.Text = Logic.Shop.GetGoodsName(goods.ShopGoods);
        // The slot takes an item by its own ID, but a currency by its converted currency type. A
        // failure is logged and the rest of the row is still drawn.
        if (
            !_itemSlot.SetInfo(
                lot.Type == (int)CostType.CT_Item ? lot.Param : (int)CurrencyContainer.ConvertToCurrencyType(lot),
                lot.Amount
            )
        )
            Logger.error("{0} 상품의 slot 셋팅 실패!!", _title.Text);

        _itemSlot.SetCallbackWhenTouch(_ => ItemDetailClickCallback?.Invoke((CostType)lot.Type, lot.Param));
        ShowPrice(goods);
        ShowLimit(cell);
    }

    private void ShowPrice(ShopGoodsInfo goods)
    {
        var price = goods.ShopGoods.PriceInfo;
        // Goods of the platform's store bring their own price text, so the coin icon is hidden for
        // them.
        _costIcon.SetShown(!goods.IsIAPGoods);
        _costLabel.Text = goods.IsIAPGoods ? goods.DisplayPrice : Formats.Grouped(price.Amount);
        if (!goods.IsIAPGoods)
            _costIcon.ShowCoin(price);
    }

    private void ShowLimit(FieldBossShopCellData cell)
    {
        var goods = cell.ShopGoodsInfo.ShopGoods;
        var type = (BuyLimitType)goods.BuyLimitType;
        // This shop sells nothing that can be bought only once for ever.
        var limitText =
            type == BuyLimitType.BLT_Forever
                ? null
                : SaleTexts.LeftText(goods.BuyLimitType, goods.BuyLimitUserCount, goods.BuyLimitValue1);
        // Asked for all goods, but it counts only where there is a limit text.
        var isSoldOut = SaleRules.IsSoldOut(goods);
        var isUnlimited = type == BuyLimitType.BLT_NoneType;
        // A null text is expected only for unlimited goods. Any other type without one is logged,
        // and its row shows neither the buy button nor the sold-out mark.
        if (limitText is null && !isUnlimited)
            Logger.error("FieldBossShopItem, 구현되지 않은 상점 판매타입. {0}", type);

        _remainBuyCount.Text = limitText ?? (isUnlimited ? T_SHOP_GOODS_BUY_LIMIT_MESSAGE_FORMAT_UNLIMITED.Text() : "");
        // Unlimited goods can be bought whatever isSoldOut says; limited ones show either this
        // button or the sold-out mark, never both.
        _buyButton.SetActive(isUnlimited || limitText is not null && !isSoldOut);
        _soudOut.SetActive(limitText is not null && isSoldOut);
        _resetTime.SetShown(limitText is not null);
        // Goods without a reset count from 0. The cell's server time has run on since the list was
        // made, so a row drawn late still starts with the right remainder.
        _countdown = new(SaleRules.SecondsToReset(goods.BuyLimitType, cell.ServerTimeNow, cell.DailyResetTime) ?? 0);
        ShowTimer();
    }

    private void ShowTimer() =>
        _resetTime.Text = Utility.GetRemainTimeToString(TimeSpan.FromSeconds(_countdown.Seconds));
}
