/*
 * Draws one goods record as a shop cell and keeps its limits current. Draw fills in the whole cell
 * when a record arrives; ShowState handles the part that changes with time, and update runs it
 * again as the ticker fires. The two share _isExpire, which ShowState works out and update obeys,
 * and _buyLimitResetTimer, which Draw sets and update counts down. Taps are wired once in OnCreate
 * and look up the record through the cell's current data.
 */
using Shared;

namespace ZV.UI;

/// <summary>One goods on a shop's shelf: its picture, limits and buy button.</summary>
public sealed partial class ShopGoodsSlot() : RecordCell<WinShop.ShopGoodsSlotCellData>(UpdateType.Update)
{
    private const string DefaultImage = $"{Manager.UIPrefabPath}/Shop/UIPrefab_ShopGoodsImage_Default";
    /// <summary>
    /// Indexed by appearance time: 1 is day and 2 is night. Entry 0 is null, and SetTimeIcon also
    /// gets null for a number outside the list, so neither has an icon.
    /// </summary>
    private static readonly string?[] _timeIcons = [null, "ETC/ETC_OutLaw_Day_Time", "ETC/ETC_OutLaw_night_Time"];
    private Label _title = null!;
    private Label _desc = null!;
    private Label _sellTimeInfo = null!;
    private Label _buyTimeInfo = null!;
    private Label _buyCountInfo = null!;
    private Label _buyAttributionInfo = null!;
    private Label _mileageValue = null!;
    private SceneObject _info = null!;
    private SceneObject _goodsIamgeRoot = null!;
    private SceneObject _expireObject = null!;
    private SceneObject _buyButtonObject = null!;
    private SceneObject _buyDisableObject = null!;
    private Label _buyDisableLabel = null!;
    /// <summary>
    /// Set by ShowState and read when the disabled button is tapped, so the tap gives the latest
    /// reason.
    /// </summary>
    private _ID_TextTable _whyNot;
    private SceneObject _showOfferwallButtonObject = null!;
    private SceneObject _haveObject = null!;
    private SceneObject _detailButtonObject = null!;
    private SceneObject _descButtonObject = null!;
    private SceneObject _mileageObject = null!;
    private List<SceneObject> _labelObjects = [];
    private Sprite _iapSale = null!;
    private Picture _timeIcon = null!;
    private BadgeItem _badge = null!;
    /// <summary>
    /// Opens the common detail view unless a shop sets its own; with null the tap does nothing.
    /// </summary>
    private Action<CostType, int>? _callbackTouchDetailBtn = ShopLook.ShowDetail;
    private bool _isExpire;
    private double? _buyLimitResetTimer;
    private Ticker _sinceTick;

    [Runtime]
    private SceneObject? _imagePrefab;

    private ShopGoodsInfo? Shown => _currentCellData?.goodsInfo;

    public void SetCallbackTouchDetail(Action<CostType, int>? callback) => _callbackTouchDetailBtn = callback;

    public void SetTimeIcon(int appearanceTime)
    {
        var icon = _timeIcons.ElementAtOrDefault(appearanceTime);
        _timeIcon.ShowOrHide(icon);
    }

    /// <summary>
    /// Ends the offer at once from outside. Setting _isExpire stops update, so the next tick cannot
    /// undo this; the next Draw of a record with goods hides the overlay and works the state out
    /// anew.
    /// </summary>
    public void Expired()
    {
        _isExpire = true;
        _expireObject.SetActive(true);
        EnableBuying(false, T_REFUSED_OFFER_OVER);
        _detailButtonObject.SetUsable(false, why: T_REFUSED_OFFER_OVER);
    }

    public override void update(float elapsed_time)
    {
        if (
            _isExpire
            || Shown is not { } info
            || (SellLimitType)info.ShopGoods.SellLimitType is SellLimitType.SLT_NoneType or SellLimitType.SLT_Server
        )
            return;

        // Time comes off on each pass, though the text is redrawn only when the ticker fires. The
        // countdown stops at 0, and null, for no reset, stays null.
        _buyLimitResetTimer = _buyLimitResetTimer is { } left ? Math.Max(0, left - elapsed_time) : null;
        if (_sinceTick.Ticks(elapsed_time, 1))
            ShowState(info);
    }

    protected override void Draw(WinShop.ShopGoodsSlotCellData record)
    {
        _info.SetActive(record.goodsInfo is not null);
        if (record.goodsInfo is not { ShopGoods: var goods } info)
            return;

        (_title.Text, _desc.Text) = (Logic.Shop.GetGoodsName(goods), Logic.Shop.GetGoodsDesc(goods));
        _detailButtonObject.ShowInsteadOf(_showOfferwallButtonObject, !info.IsOfferwall);
        _expireObject.SetActive(false);
        // Label counts from 1 and the list from 0, so label 2 picks entry 1; label 0 gives -1,
        // which is no entry.
        _labelObjects.ShowOnly(goods.Label - 1);
        _iapSale.ShowDiscount(goods);
        ShowPrice(info, record.isAdGoods);
        ShowImage(info);
        SetTimeIcon(record.AppearanceTime);
        _mileageObject.SetActive(info.GetMileageValue > 0);
        _mileageValue.Text = $"+{info.GetMileageValue}";
        _buyCountInfo.Show(
            record.isAbleRenewal && goods.BuyLimitType == (int)BuyLimitType.BLT_Forever
                ? T_SHOP_GOODS_BUY_LIMIT_MESSAGE_FORMAT_FOREVER_RENEWAL.Text(
                    goods.BuyLimitValue1 - goods.BuyLimitUserCount,
                    goods.BuyLimitValue1
                )
                : SaleTexts.LeftText(goods.BuyLimitType, goods.BuyLimitUserCount, goods.BuyLimitValue1)
        );
        _buyAttributionInfo.Show(SaleRules.IsAccountWide(goods) ? T_WINDOW_SHOP_ATTRIBTION_ACCOUNT_GOODS.Text() : null);
        // Must come before ShowState, which needs the timer for both the countdown text and the
        // reason for a refusal.
        _buyLimitResetTimer = SaleTexts.CountdownOf(goods.BuyLimitType);
        ShowState(info);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _buyButtonObject.OnTap(Buy);
        _buyDisableObject.OnTap(() => Prompts.Tell(_whyNot), offset: false);
        _showOfferwallButtonObject.OnTap(ZaltPromotion.showOfferwall);
        _detailButtonObject.OnTap(() =>
        {
            if (Shown?.ShopGoods.GoodsInfo is { } lot)
                _callbackTouchDetailBtn?.Invoke((CostType)lot.Type, lot.Param);
        });
        _descButtonObject.OnTap(() =>
            Logic.Shop.ShowGoodsDescToolTip(_desc.Text, _descButtonObject.Transform.Position, Vector2.Zero)
        );
    }

    private void ShowState(ShopGoodsInfo info)
    {
        var goods = info.ShopGoods;
        var isOwned = SaleRules.IsOwned(goods);
        _isExpire = SaleRules.IsSoldOut(goods) || SaleRules.HasSaleEnded(info);
        var canBuy = SaleRules.IsOffered(info);
        _haveObject.SetActive(isOwned);
        _buyButtonObject.SetActive(canBuy);
        // Offerwall goods have a button of their own, so they do not get the disabled one.
        _buyDisableObject.SetActive(!canBuy && !info.IsOfferwall);
        _buyDisableLabel.Text = (
            SaleRules.IsSoldOut(goods) && SaleRules.IsFree(goods) ? T_SHOPWIN_TAKEN : T_SHOPWIN_UNAVAILABLE
        ).Text();
        // The first match wins, so owned goods say so even when they are also sold out. A daily
        // limit that is used up has a countdown and gives T_REFUSED_BOUGHT_FOR_NOW; a permanent
        // one has none and gives T_REFUSED_BOUGHT_ALL. The last reason is what remains, not the
        // result of a class check here.
        _whyNot =
            isOwned ? T_REFUSED_OWNED
            : SaleRules.HasSaleEnded(info) ? T_REFUSED_OFFER_OVER
            : _isExpire ? (_buyLimitResetTimer is null ? T_REFUSED_BOUGHT_ALL : T_REFUSED_BOUGHT_FOR_NOW)
            : T_REFUSED_OTHER_CLASS;
        _detailButtonObject.SetUsable(!_isExpire && !isOwned, why: _whyNot);
        _sellTimeInfo.Show(SaleTexts.SaleTimeText(info));
        _buyTimeInfo.Show(SaleTexts.TimeText(_buyLimitResetTimer));
        _badge.SetBadge(
            awaits: info.IsFree
                || Me.ShopDataContainer.GetBadgeGoodsList()
                    .Exists(marked => marked.Show && marked.Goods.Index == goods.Index)
        );
    }

    /// <summary>
    /// The prefab fixes the picture's type, and the type fixes how many names it gets: icon and
    /// background for Default, the icon alone otherwise. The count must match what that picture's
    /// SetTextures accepts, or it only logs an error.
    /// </summary>
    private void ShowImage(ShopGoodsInfo info)
    {
        var path = info.GoodsCustomizeImagePrefab is "" ? DefaultImage : info.GoodsCustomizeImagePrefab;
        // The old picture goes first, as each call loads a new one under the same root.
        _imagePrefab.DiscardNow();
        _imagePrefab = _goodsIamgeRoot.LoadLayout(path);
        if (_imagePrefab == null)
            Logger.error("상점 아이콘과 백그라운드 프리펩 로드 실패  - PrefabName : {0}", path);
        else if (_imagePrefab.GetComponent<ShopGoodsImage>() is not { } image)
            Logger.error(
                "상점슬롯 이미지프리펩({0})을 로드했는데 로드했더니 ShopGoodsImage 스크립트가 붙어있지 않다.",
                path
            );
        else
            image.SetTextures(
                image.GoodsIamgeType == ShopGoodsImage.Type.Default
                    ? [info.GoodsImage, info.GoodsBackgroundImage]
                    : [info.GoodsImage]
            );
    }
}
