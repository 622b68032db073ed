/*
 * Presents one package with its price, picture, purchase limit and missions. Fill binds the goods
 * and rebuilds everything, Refresh redraws what a purchase or a received reward may change, and
 * Tick keeps a countdown current. All three end up in ShowState, which works from the goods kept
 * by Fill and decides both IsExpire and which buy button shows.
 */
namespace ZV.UI;

/// <summary>A tab that sells one package: a bundle, or one whose rewards come with missions.</summary>
public sealed class ShopPackagePanel : Component
{
    private SceneObject _infoObject = null!;
    private SceneObject _buyEnableButton = null!;
    private SceneObject _buyDisableButton = null!;
    private SceneObject _customizeImageAnchor = null!;
    private Label _emptyMessage = null!;
    private Label _goodsTitle = null!;
    private Label _goodsDesc = null!;
    private Label _goodsBuyTime = null!;
    private Label _goodsCost = null!;
    private Picture _goodsImage = null!;
    private Sprite _goodsSale = null!;
    private Label? _resetGuideDesc = null;
    private Label? _goodsBuyAttribution = null;
    private Picture? _goodsCostIcon = null;
    private SceneObject? _detailInfoButton = null;
    private UIReuseGrid? _reuseGridMissionList = null;
    private List<SceneObject> _missionItemAnchors = [];
    private Table _goodsCostTable = null!;
    private ShopGoodsInfo? _currentShopGoodsInfo;

    /// <summary>
    /// Slots made by ListMissions under the anchors. The panel owns them and discards them before
    /// it lists the next package's missions.
    /// </summary>
    [Runtime]
    private readonly List<MissionPaybackSlot> _missionPaybackSlots = [];

    [Runtime]
    private SceneObject? _imagePrefab;

    /// <summary>
    /// Set by ShowState when the countdown has run out or the goods are sold out. Once true it
    /// stops Tick, so only Fill or Refresh can work it out again.
    /// </summary>
    public bool IsExpire { get; private set; }

    public void Fill(ShopGoodsInfo? info, Data_ShopTab tab)
    {
        _currentShopGoodsInfo = info;
        _infoObject.SetActive(info is not null);
        // An empty cash tab blames the payment service if the IAPManager is missing or not
        // initialised; any other empty tab just says there are no goods.
        _emptyMessage.Show(
            info is not null
                ? null
                : (
                    tab.IsCashMarket == 1 && IAPManager.Instance?.IsInit() != true
                        ? T_MB_SHOP_PAYMENT_INFO_FAILED
                        : T_SHOP_GOOD_LIST_EMPTY
                ).Text()
        );
        if (info is not { ShopGoods: var goods })
            return;

        (_goodsTitle.Text, _goodsDesc.Text) = (Logic.Shop.GetGoodsName(goods), Logic.Shop.GetGoodsDesc(goods));
        // Growth is tested before awakening, so it wins if a group passes both checks.
        _resetGuideDesc?.Text = (
            Logic.Shop.CheckGrowthMission(info.GroupIndex) ? T_SHOP_PURCHASE_DESC4
            : Logic.Shop.CheckAwakenMission(info.GroupIndex) ? T_SHOP_PURCHASE_DESC3
            : T_SHOP_PURCHASE_DESC2
        ).Text();
        _goodsBuyAttribution?.Show(
            SaleRules.IsAccountWide(goods) ? T_WINDOW_SHOP_ATTRIBTION_ACCOUNT_GOODS.Text() : null
        );

        // The layout of the previous package goes first, or it would stay under the anchor
        // together with the new one.
        _imagePrefab.DiscardNow();
        // Goods have either a flat picture or a layout of their own; the flag set here also picks
        // the branch below.
        _goodsImage.Enabled = info.GoodsCustomizeImagePrefab is "";
        if (_goodsImage.Enabled)
            _goodsImage.ShowIcon(info.GoodsBackgroundImage);
        else
            _imagePrefab = _customizeImageAnchor.LoadLayout(info.GoodsCustomizeImagePrefab);

        _goodsCostIcon?.ShowCoin(goods.PriceInfo);
        // With a cost icon the bare amount is enough; without one the text must name the currency
        // itself, so the ready display price is used.
        _goodsCost.Text = _goodsCostIcon is null ? info.DisplayPrice : Formats.Grouped(goods.PriceInfo.Amount);
        // Runs after the icon and the text are set, because their sizes decide the layout.
        _goodsCostTable.Reposition();
        _goodsSale.ShowDiscount(goods);
        if (goods.BuyLimitType > (int)BuyLimitType.BLT_Mission)
            SaleTexts.ReportUnknownLimit(goods.BuyLimitType);
        ListMissions(Me.ShopDataContainer.GetZparamDataShopMissions(info.GroupIndex));
        ShowState();
    }

    public void Refresh()
    {
        ShowState();
        _reuseGridMissionList?.UpdateAllCellData();
        _missionPaybackSlots.ForEach(slot => slot.UpdateData());
    }

    /// <summary>
    /// Only daily to monthly limits are redrawn, as their countdown moves by itself. Without goods
    /// the limit type is null, which fails the range test.
    /// </summary>
    public void Tick()
    {
        if (
            !IsExpire
            && (BuyLimitType?)_currentShopGoodsInfo?.ShopGoods.BuyLimitType
                is >= BuyLimitType.BLT_Day
                    and <= BuyLimitType.BLT_Month
        )
            ShowState();
    }

    protected override void OnCreate()
    {
        // The handlers read the current goods when tapped, so registering them once serves every
        // later Fill.
        _buyEnableButton.OnTap(() =>
        {
            if (_currentShopGoodsInfo is { } info)
                ShopLook.AskAndPay(info, 0, () => Logic.Shop.ReqPurchasShopGoods(info.ShopGoods, 0));
        });
        _detailInfoButton?.OnTap(() =>
        {
            if (_currentShopGoodsInfo?.ShopGoods.GoodsInfo is { } lot)
                ShopLook.ShowDetail((CostType)lot.Type, lot.Param);
        });
    }

    private void ListMissions(List<Data_PrimiumShopMissionList> missions)
    {
        _reuseGridMissionList?.SetItems(missions.Select(row => new WinShop.ShopMissionSlotCellData(row)));
        _missionPaybackSlots.ForEach(slot => slot.SceneObject.DiscardNow());
        _missionPaybackSlots.Clear();
        // Zip stops at the shorter list: with 5 anchors and 3 missions, three slots are made and
        // two anchors stay empty; missions beyond the last anchor get no slot.
        foreach (var (anchor, row) in _missionItemAnchors.Zip(missions))
        {
            if (anchor.LoadLayout(row.GoodsCustomizeImagePrefab)?.GetComponent<MissionPaybackSlot>() is not { } slot)
                continue;

            slot.UpdateData(row);
            _missionPaybackSlots.Add(slot);
        }
    }

    private void ShowState()
    {
        if (_currentShopGoodsInfo?.ShopGoods is not { } goods)
            return;

        var seconds = SaleRules.SecondsToReset(goods.BuyLimitType);
        // Mission goods state what is left and the total: a limit of 7 with 2 used passes 5 and 7
        // to the text.
        var limit =
            goods.BuyLimitType == (int)BuyLimitType.BLT_Mission
                ? T_TEXT_CASHSHOP_ATTEND_GOODS_DESC.Text(
                    goods.BuyLimitValue1 - goods.BuyLimitUserCount,
                    goods.BuyLimitValue1
                )
                : SaleTexts.LeftText(goods.BuyLimitType, goods.BuyLimitUserCount, goods.BuyLimitValue1);
        _goodsBuyTime.Show(seconds is null ? limit : $"{limit} ({SaleTexts.TimeText(seconds)})");
        // Goods without a reset have null seconds, and null <= 0 is false, so these expire only by
        // being sold out.
        IsExpire = seconds <= 0 || SaleRules.IsSoldOut(goods);
        _buyEnableButton.ShowInsteadOf(_buyDisableButton, !IsExpire);
    }
}
