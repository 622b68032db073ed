/*
 * Draws one offer of an event's shop and starts its exchange. Draw fills the texts, prices and
 * limits, then shows either the enabled or the disabled button. The enabled one runs Exchange,
 * which asks for confirmation before the purchase request is sent. The cell data carries the
 * owning WigShop, whose IsExpire is read both when drawing and when the player confirms.
 */
using Shared;

namespace ZV.UI;

/// <summary>Goods of an event's shop, with their prices and limit.</summary>
public sealed class EventShopGoodsSlot : RecordCell<WigShop.EventGoodsSlotCellData>
{
    private Picture _goodsImage = null!;
    private Label _goodsTitle = null!;
    private Label _buyTimeInfo = null!;
    private Label _buyCountInfo = null!;
    private Grid _priceSlotGrid = null!;
    private SceneObject _exchangeEnableButton = null!;
    private SceneObject _exchangeDisableButton = null!;
    private SceneObject _descButtonObject = null!;
    private List<ItemSlot> _priceSlotList = [];

    protected override void Draw(WigShop.EventGoodsSlotCellData record)
    {
        var info = record.eventShopGoodsInfo;
        var goods = info.EventShopGoods;
        _goodsTitle.Text = Names.EventGoods(goods.Index);
        _goodsImage.ShowIcon(Design.GetData_EventShopGoods(goods.Index)?.GoodsImage);
        ShowPrices(goods.PriceInfos);

        var reset = SaleTexts.CountdownOf(goods.BuyLimitType);
        _buyTimeInfo.Show(SaleTexts.TimeText(reset));
        _buyCountInfo.Show(SaleTexts.LeftText(goods.BuyLimitType, goods.BuyLimitUserCount, goods.BuyLimitValue1));
        // A null reset means that there is no countdown and passes, since null does not match "<=
        // 0". A countdown that has reached 0 blocks the exchange.
        var canBuy =
            !record.wigShop.IsExpire
            && info.IsEnoughCost
            && info.IsEnoughBuyCount
            && reset is not <= 0
            && SaleRules.FitsHero(goods.BuyableHero);
        _exchangeEnableButton.ShowInsteadOf(_exchangeDisableButton, canBuy);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _exchangeEnableButton.OnTap(Exchange);
        _descButtonObject.OnTap(() =>
            Logic.Shop.ShowGoodsDescToolTip(
                Names.EventGoodsDescription(_currentCellData?.eventShopGoodsInfo.EventShopGoods.Index ?? 0),
                _descButtonObject.Transform.Position,
                Vector2.Zero
            )
        );
    }

    // Prices of one kind are paid out of one holding.
    private void ShowPrices(List<CostSet> prices)
    {
        // This has to come before the loop, which pairs each slot with the price at the same
        // position.
        _priceSlotList.ShowGoods(prices.ConvertAll(price => ((int)price.Type, price.Param, price.Amount)));
        // Keeps a running total for each holding. With 100 gold held and prices of 60 and 50 gold,
        // the first slot stays bright at 60 and the second is dimmed at 110, although either could
        // be paid alone.
        Dictionary<(CurrencyType, int), long> due = [];
        foreach (var (slot, price) in _priceSlotList.Zip(prices))
        {
            var currency = CurrencyContainer.ConvertToCurrencyType(price);
            // Items are told apart by Param. For other currencies it is left out of the key, so
            // their prices add up even where Param differs.
            var kind = (currency, currency == CurrencyType.Item ? price.Param : 0);
            due[kind] = due.GetValueOrDefault(kind) + price.Amount;
            slot.SetDimmed(EventShopCostSlot.Held(currency, price.Param) < due[kind]);
        }
        _priceSlotGrid.Reposition();
    }

    private void Exchange()
    {
        // Goods and shop are taken from the cell before the box opens, so the confirmation still
        // means these goods if the cell is given another record meanwhile.
        if (_currentCellData is not { eventShopGoodsInfo.EventShopGoods: var goods, wigShop: var shop })
            return;

        var box = Prompts.Show<MessageBoxEventShopExchangeConfirm>(
            eMessageBox.EventShopExchangeConfirm,
            T_WINDOW_ITEMCHANGE_TITLE,
            ""
        );
        box?.SetupEventShopGoods(goods);
        box?.setButtonInfo(
            MessageBox.ButtonType._1,
            () =>
            {
                // Tested again here because the shop can expire while the box is open.
                if (shop.IsExpire)
                    Prompts.Notice(T_WINDOW_EVENT_EXCHANGE_COSTOVER_TITLE, T_WINDOW_EVENT_EXCHANGE_EXPIRE);
                else
                    Logic.Events.ReqPurchasEventShopGoods(goods);
            }
        );
    }
}
