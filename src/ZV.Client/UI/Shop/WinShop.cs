/*
 * Shows the selected tab as a goods list or through one of three package panels, beside shortcut
 * buttons to other shops. ShowContent picks the panel by tab type and stores it in _panel;
 * purchases, mission rewards and update then reach the visible panel through that field. Init
 * clears it and binds the shortcut buttons, whose taps go through GoToShop.
 */
namespace ZV.UI;

/// <summary>
/// The main shop: shelves of goods or one package to a tab, and shortcuts to the other shops of its group.
/// </summary>
public sealed partial class WinShop() : ShopWindow(ID, UpdateType.Update), IWindow
{
    private SceneObject _shortCutTabsObject = null!;
    private ShopRates _randomRateInfoWindow = null!;
    private List<ShortCutTabInfo> _shortCutTabInfos = [];
    private ShopPackagePanel _missionObject = null!;
    private ShopPackagePanel _buyAllObject = null!;
    private ShopPackagePanel _missionPaybackObject = null!;

    /// <summary>
    /// Null while the goods list is shown, and after Init until ShowContent picks a panel.
    /// </summary>
    [Runtime]
    private ShopPackagePanel? _panel;

    public static WinID ID => WinID.Shop;

    protected override bool ShowsWithdrawal => Config.IsKorean || Config.IsJapanese;

    protected override bool ShowsRates => IsShortCutMode || Config.IsKorean;

    public override void Init(int shopID, int tabIndex, int shopGroupIndex, bool isShortCutMode)
    {
        base.Init(shopID, tabIndex, shopGroupIndex, isShortCutMode);
        _panel = null;
        var group = Design.GetData_ShopGroup(shopGroupIndex);
        _winFrame?.SetActiveHelperIcon(group is { Advice: not 0 });
        _shortCutTabsObject.SetActive(isShortCutMode);
        List<int> links = group is null ? [shopID] : [.. group.Links.Take(_shortCutTabInfos.Count)];
        // Empty links go out so that the buttons close up. With four buttons, links 3, 0, 5 become
        // 3, 5, and the last two buttons get 0, which hides them.
        links.RemoveAll(link => link == 0);
        foreach (var (i, button) in _shortCutTabInfos.Index())
            button.Show(links.ElementAtOrDefault(i), links.ElementAtOrDefault(i) == shopID);
    }

    public override void ResPurchasShopGoods()
    {
        base.ResPurchasShopGoods();
        _panel?.Refresh();
        // A bundle that is gone moves to the end of its group.
        if (_panel == _buyAllObject && _buyAllObject.IsExpire && _openGroup is { } group)
        {
            // The group is held in a local because BuildTabs clears _openGroup; OpenGroup then
            // sorts its tabs afresh.
            RefreshAll();
            OpenGroup(group);
        }
    }

    public void RefreshGoodsSlots()
    {
        // Package tabs are passed over here, so ShowContent can call this whatever the tab type.
        if (CurrentTab is { } tab && CurrentTabType == ShopTabType.STT_NoneType)
            FillGoods(tab, showsHours: false);
    }

    public void UpdateGetShopMissionReward()
    {
        _panel?.Refresh();
        Array.ForEach(GetComponentsInChildren<ShopTabSlot>(), tab => tab.RefreshBadge());
    }

    public override void update(float elapsed_time)
    {
        _panel?.Tick();
        foreach (var button in _shortCutTabInfos)
            button.RefreshBadge();
    }

    protected override void ShowContent(Data_ShopTab tab)
    {
        _panel = CurrentTabType switch
        {
            ShopTabType.STT_Mission => _missionObject,
            ShopTabType.STT_BuyAll => _buyAllObject,
            ShopTabType.STT_Mission_Payback => _missionPaybackObject,
            _ => null,
        };
        // With _panel null, no panel matches and the three are hidden, leaving room for the goods
        // list.
        foreach (var panel in (ShopPackagePanel[])[_missionObject, _buyAllObject, _missionPaybackObject])
            panel.SetShown(panel == _panel);
        _goodsListObject.SetActive(_panel is null);
        _panel?.Fill(GoodsOf(tab.Index).FirstOrDefault(), tab);
        RefreshGoodsSlots();
    }

    protected override void _OnRandomRateInfo()
    {
        _randomRateInfoWindow.Open();
        base._OnRandomRateInfo();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // The lambda reads shopID at the tap, so this one handler follows later calls of Show.
        foreach (var button in _shortCutTabInfos)
            button.SceneObject.OnTap(() => GoToShop(button.shopID), offset: false);
    }

    private void GoToShop(int shopID)
    {
        // The group index and shortcut mode are passed on so that the next shop can offer the same
        // buttons.
        if (shopID != CurrentShopID)
            Logic.Shop.OpenShop(
                shopID,
                0,
                CurrentShopGroupIndex,
                isRefresh: false,
                isShortCutMode: true,
                GetReserveWhenClose(),
                UniqueID,
                null
            );
    }
}
