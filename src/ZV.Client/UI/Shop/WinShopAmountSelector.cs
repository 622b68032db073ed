/*
 * Lets the player key in how many of one goods to buy and shows the total price. Init takes the
 * goods, commission and callback, and starts the count at 1. The keys wired in OnCreate turn the
 * current count into a new one, and SetCount clamps it, prices it and sets the OK button. OK hands
 * the count to the callback before closing, while Cancel just closes.
 */
using Shared;

namespace ZV.UI;

/// <summary>A keypad for how many of one goods to buy.</summary>
public sealed class WinShopAmountSelector() : WindowBase(ID), IWindow
{
    private const int MinPurchaseCount = 1;
    private const int MaxPurchaseCount = 100;
    private Label _labelGoodsName = null!;
    private Label _labelGoodsAmount = null!;
    private Label _labelGoodsDesc = null!;
    private Label _labelPurchaseCount = null!;
    private Label _labelPurchasePrice = null!;
    private Picture _textureGoodsImg = null!;
    private Picture _texturePurchaseIcon = null!;
    private Table _priceInfoTable = null!;
    private ShopGoods? _goods;
    private int _purchaseCount;
    private int _commission;

    // The next digit takes the place of a count that no digit made.
    private bool _isTyped;
    private Action<int>? _callbackTouchOK;

    [Runtime]
    private ButtonHandler? _okButtonHandler;

    public static WinID ID => WinID.ShopAmountSelector;

    protected override bool DimsScreen => true;

    public void Init(ShopGoodsInfo shopGoodsInfo, int commission, Action<int>? clicked)
    {
        (_goods, _commission, _callbackTouchOK) = (shopGoodsInfo.ShopGoods, commission, clicked);
        _textureGoodsImg.ShowIcon(shopGoodsInfo.GoodsImage);
        _texturePurchaseIcon.ShowCoin(_goods.PriceInfo);
        _labelGoodsAmount.Text = $"x{Formats.Grouped(_goods.GoodsInfo.Amount)}";
        (_labelGoodsName.Text, _labelGoodsDesc.Text) = (
            Logic.Shop.GetGoodsName(_goods),
            Logic.Shop.GetGoodsDesc(_goods)
        );
        _isTyped = false;
        SetCount(MinPurchaseCount);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // After Init, the keys 2, 5 and 0 give 2, then 25, then 250, which SetCount holds to 100.
        // Without _isTyped the first key would turn the starting 1 into 12.
        foreach (var digit in Enumerable.Range(0, 10))
            Key($"{digit}", count => _isTyped ? count * 10 + digit : digit, typed: true);
        Key("Up", count => count + 1);
        Key("Down", count => count - 1);
        // Integer division drops the last digit, so 25 becomes 2.
        Key("Back", count => count / 10, typed: true);
        Key("Max", _ => MaxPurchaseCount);
        Key("Min", _ => MinPurchaseCount);
        SceneObject.OnTap("ButtonCancel", () => Close());
        _okButtonHandler = SceneObject.OnTap(
            "ButtonOK",
            () =>
            {
                _callbackTouchOK?.Invoke(_purchaseCount);
                Close();
            }
        );
        SceneObject.AnswerToKeyboard();
    }

    private void Key(string name, Func<int, int> change, bool typed = false) =>
        SceneObject.OnTap(
            $"Button_{name}",
            () =>
            {
                var count = change(_purchaseCount);
                // Zero can't stand as a count: SetCount raises it to 1, and that 1 must give way
                // to the next digit rather than be extended.
                _isTyped = typed && count > 0;
                SetCount(count);
            }
        );

    private void SetCount(int count)
    {
        if (_goods is null)
            return;

        _purchaseCount = Math.Clamp(count, MinPurchaseCount, MaxPurchaseCount);
        var canPay = SaleRules.Covers(_goods, _commission, _purchaseCount);
        _labelPurchaseCount.Text = $"{_purchaseCount}";
        _labelPurchasePrice.ShowNeed(SaleRules.TotalOf(_goods, _commission, _purchaseCount), canPay);
        _priceInfoTable.Reposition();
        // Goods priced in dia leave the button usable even when the player can't pay, so the
        // callback must expect a count that isn't covered.
        _okButtonHandler?.SetUsable(canPay || SaleRules.IsPricedInDia(_goods), why: T_MESSAGE_BOX_NOT_ENOUGH_MONEY);
    }
}
