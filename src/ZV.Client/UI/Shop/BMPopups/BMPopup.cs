using Shared;

namespace ZV.UI;

/// <summary>A timed offer, alone on the screen or inside the list of offers.</summary>
public sealed class BMPopup : Widget, IEscapeKeyListener, IBackShieldHelper
{
    private BMPopupGoods _bmPopupGoods = null!;
    private SceneObject _buyButton = null!;
    private SceneObject _closeButton = null!;
    private SceneObject _WithdrawalButton = null!;
    private SceneObject _WithdrawalObject = null!;
    private SceneObject _BackShield = null!;
    private Label _costLabel = null!;
    private Label _remainTimeLabel = null!;
    private Label _timerLabel = null!;
    private BMPopupData? _currentActiveBMPopupData;
    private EscapeListenerInfo? _escapeInfo;
    private bool _openWithPopupList;

    [Runtime]
    private MessageBoxShopPurchaseConfirm? _messageBox;

    public void Init(BMPopupData data, bool openWithPopupList)
    {
        (_currentActiveBMPopupData, _openWithPopupList) = (data, openWithPopupList);
        _BackShield.SetActive(!openWithPopupList);
        _WithdrawalObject.SetActive(Config.IsKorean);
        if (!openWithPopupList)
            _escapeInfo ??= BackKey.Listen(this);
        if (Design.GetData_BMPopup(data.bmPopupGroupData.popupID) is { } row)
            _bmPopupGoods.SetPopupGoodsInfo(row);

        var goods = data.shopGoods;
        _costLabel.Text = new ShopGoodsInfo(goods).DisplayPrice;
        _remainTimeLabel.Text = T_MB_MESSAGE_SKILL_BUYPASSIVEPOINTCOUNT.Text(
            goods.BuyLimitValue1 - goods.BuyLimitUserCount,
            goods.BuyLimitValue1
        );
        UpdateTimer(Logic.BMPopups.SecondsLeft(data));
    }

    public void UpdateTimer(int seconds) =>
        _timerLabel.Text = $"{T_COMMON_REMAIN_TIME.Text()} {SaleTexts.TimeText(seconds)}";

    public void Close(bool setClossedBMPopupData, bool closePopupList)
    {
        BackKey.Release(ref _escapeInfo);
        var shown = _currentActiveBMPopupData;
        _currentActiveBMPopupData = null;
        if (setClossedBMPopupData && shown is not null)
            BMPopupManager.Instance.SetClosedBMPopupData(shown);
        CloseMessageBox();
        if (!_openWithPopupList)
            WorldScreen.DestroyOnTop<BMPopup>();
        else if (closePopupList)
            WorldScreen.CloseWindow(WinID.BMPopupList);
    }

    public void BuyBMPopup(ShopGoods newShopGoodsData)
    {
        // The list's copy outlives its window, and hears of every other purchase too.
        if (_currentActiveBMPopupData is not { } shown || shown.shopGoods.Index != newShopGoodsData.Index)
            return;

        BMPopupManager.Instance.SetBuyClosedBMPopupData(shown.bmPopupGroupData.index, newShopGoodsData);
        Close(setClossedBMPopupData: false, closePopupList: true);
    }

    public BMPopupData? GetActivatePopupData() => _currentActiveBMPopupData;

    public void CloseMessageBox() => _messageBox.OrNull()?.Close();

    public void OnTouchEscapeKey() => Close(setClossedBMPopupData: true, closePopupList: true);

    public UIBackShield.DisplayInfo? GetDisplayInfo() => new() { Depth = this.PanelDepth };

    protected override void OnCreate()
    {
        base.OnCreate();
        _closeButton.OnTap(() => Close(setClossedBMPopupData: true, closePopupList: true));
        _buyButton.OnTap(_ClickedBuyButton);
        _WithdrawalButton.OnTap(ZaltPromotion.showRightToCancel);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        BackKey.Release(ref _escapeInfo);
    }

    private void _ClickedBuyButton()
    {
        if (_currentActiveBMPopupData?.shopGoods is not { } goods)
            return;

        _messageBox = ShopLook.AskToBuy(new(goods), 0, () => Logic.Shop.ReqPurchasShopGoods(goods, Logic.Shop.NoGroup));
        if (_openWithPopupList || _messageBox is null)
            return;

        BMPopupManager.Instance.StopPopupTimer(true);
        _messageBox.callbackCloseFinshed += () => BMPopupManager.Instance.StopPopupTimer(false);
    }
}
