/*
 * Draws one offer of the material exchange and passes a tap on it to the page through the callback
 * carried by its cell data. Price and affordability come from MaterialExchange.PriceOf, and the
 * purchase count from the cell, so the item keeps no state of its own.
 */
namespace ZV.UI;

/// <summary>One offer of the material exchange, with its price and its limit.</summary>
public sealed class ExchangeMaterialItem : RecordCell<WigExchangeEtcMaterial.ExchangeCellData>
{
    // Indexed by the offer's BelongingType and BuyLimitType, less one.
    private static readonly _ID_TextTable[] _owners =
    [
        T_EXCHANGE_ETC_GOODS_BUY_LIMIT_FORMAT_ACCOUNT,
        T_EXCHANGE_ETC_GOODS_BUY_LIMIT_FORMAT_CHARACTER,
    ];
    private static readonly (_ID_TextTable Name, string Gap)[] _periods =
    [
        (T_COMMON_FOREVER, " "),
        (T_COMMON_DAILY, "  "),
        (T_WINDOW_ALLIANCE_WEEK, " "),
        (T_COMMON_MONTHLY, "  "),
    ];

    private SceneObject _selectedObject = null!;
    private SceneObject _dim = null!;
    private Label _material_amount = null!;
    private Label _nameLabel = null!;
    private Label _valueLabel = null!;
    private Picture _costIcon = null!;
    private ItemSlot _itemSlot = null!;
    private SceneObject _btn_detail_info = null!;
    private Label _belonging_type = null!;
    private Label _buy_limit_value = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        SceneObject.OnTap(
            () =>
            {
                // An offer whose limit is used up ignores taps, though its detail button below
                // still works.
                if (_currentCellData is { IsFinished: false } cell)
                    cell.Callback_Touch(cell);
            },
            offset: false
        );
        _btn_detail_info.OnTap(
            () => ItemHelper.ShowSimpleView(Design.GetData_Item(_currentCellData?.Data.ItemID ?? 0)),
            offset: false
        );
    }

    protected override void Draw(WigExchangeEtcMaterial.ExchangeCellData cell)
    {
        var offer = cell.Data;

        var price = MaterialExchange.PriceOf(offer);
        _costIcon.ShowCoin(price.Currency);
        // Must come before the name, which takes its colour from the grade this slot holds.
        _itemSlot.SetInfo(offer.ItemID, Holdings.CountOf(offer.ItemID));
        _nameLabel.ShowName(Names.Item(offer.ItemID), _itemSlot.Grade);
        // Shows the first material only, so the price must have at least one.
        _material_amount.Text = $"{T_COMMON_ITEM_CATEGORY3.Text()} {price.Materials[0].Count}";
        _material_amount.Color = Formats.MetColor(price.HasMaterials);
        _valueLabel.ShowNeed(price.Money, price.HasMoney);
        _selectedObject.SetActive(cell.Selected);
        _dim.SetActive(cell.IsFinished);
        // A BelongingType of 2 reads index 1, the character text. 0 or 3 falls outside the table,
        // gives the default 0 and leaves the label empty.
        _belonging_type.Text = _owners.ElementAtOrDefault(offer.BelongingType - 1) is not 0 and var owner
            ? owner.Text()
            : "";
        // A BuyLimitType of 2 gives the daily text, its gap, then the purchases made and the
        // limit. Type 0 reads index -1, whose default has no text, so no limit is shown.
        _buy_limit_value.Text = _periods.ElementAtOrDefault(offer.BuyLimitType - 1) is (not 0 and var period, var gap)
            ? period.Text()
                + gap
                + T_SHOP_GOODS_BUY_LIMIT_MESSAGE_FORMAT_FOREVER_RENEWAL.Text(cell.PurchaseCount, offer.BuyLimitValue)
            : "";
    }
}
