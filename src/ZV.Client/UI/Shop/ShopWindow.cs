/*
 * Runs the tabs, goods, currency displays and bottom notes of a shop window. Init stores which
 * shop to show and hides the content; RefreshAll then collects the tabs that have goods, settles
 * the selection and draws. RefreshAll and SelectedTabSlot both finish in ShowTab, which updates
 * the shared parts and leaves the goods to the derived class through ShowContent. SelectedTabIndex
 * is a position in _tabIDs, so the two must be changed together.
 */
using static ZParam3.ZParamData_Ziv.GuildActiveEnchantType;

namespace ZV.UI;

/// <summary>What the main shop and a merchant's shop share: tabs, shelves, purses and the notes below them.</summary>
public abstract partial class ShopWindow(WinID id, UpdateType type) : WindowBase(id, type)
{
    /// <summary>
    /// The number of currency displays the header must have; with any other count they are left
    /// untouched.
    /// </summary>
    private const int PurseCount = 4;
    protected Label _titleLabel = null!;
    protected Label _emptyMessage = null!;
    protected Label _guildShopLevel = null!;
    protected SceneObject _shopInfoObject = null!;
    protected SceneObject _goodsInfoObject = null!;
    protected SceneObject _goodsListObject = null!;
    protected SceneObject _tabObject = null!;
    protected SceneObject _randomRateInfoButtonObject = null!;
    protected SceneObject _shopDescObject = null!;
    protected SceneObject _WithdrawalObject = null!;
    protected SceneObject _WithdrawalButton = null!;
    protected SceneObject _renewalButtonObject = null!;
    protected UIReuseGrid _reuseGridTabList = null!;
    protected UIReuseGrid _reuseGridGoodsList = null!;
    protected UIHaveCurrencyDisplay _uiHaveCurrencyDisplay = null!;
    /// <summary>
    /// Empty after Init; RefreshAll fills it with the shop's tabs that have goods, in shop order.
    /// </summary>
    protected List<int> _tabIDs = [];
    private Action<int, bool>? _callbackOnTouchRenewal;

    public bool IsShortCutMode { get; private set; }

    public int CurrentShopID { get; private set; }

    public int CurrentShopGroupIndex { get; private set; }

    /// <summary>
    /// A position in _tabIDs, not a tab ID; -1 stands for no tab.
    /// </summary>
    public int SelectedTabIndex { get; protected set; } = -1;

    /// <summary>
    /// An index outside the list, such as -1, looks up ID 0 instead of throwing.
    /// </summary>
    protected Data_ShopTab? CurrentTab => Design.GetData_ShopTab(_tabIDs.ElementAtOrDefault(SelectedTabIndex));

    protected ShopTabType CurrentTabType => (ShopTabType)(CurrentTab?.TabType ?? 0);

    protected bool IsFromRelay => CurrentShopGroupIndex is Logic.Shop.RelayShopIndex or Logic.Shop.CashShopIndex;

    protected virtual bool ShowsWithdrawal => Config.IsKorean;

    protected virtual bool ShowsRates => true;

    /// <summary>
    /// Must be followed by RefreshAll. Until then the tab index is only a wish, since there is no
    /// list to check it against.
    /// </summary>
    public virtual void Init(int shopID, int tabIndex, int shopGroupIndex, bool isShortCutMode)
    {
        CurrentShopID = shopID;
        SelectedTabIndex = tabIndex;
        CurrentShopGroupIndex = shopGroupIndex;
        IsShortCutMode = isShortCutMode;
        _tabIDs = [];
        _shopInfoObject.SetActive(false);
        _titleLabel.Text = Names.Shop(shopID);
        if (Design.GetData_ShopGroup(shopGroupIndex) is { } group)
            _winFrame?.SetHelpAdviceIDSetter(() => (_ID_Advice)group.Advice);
    }

    public void RefreshAll()
    {
        _shopInfoObject.SetActive(true);
        // Empty tabs drop out, which shifts positions: if the first of three tabs has no goods,
        // index 0 means the shop's second tab.
        _tabIDs = Logic.Shop.TabsOf(CurrentShopID).FindAll(tab => GoodsOf(tab).Count > 0);
        var hasTabs = _tabIDs.Count > 0;
        // With 3 tabs, index 2 stays, 5 falls back to 0 and -1 becomes 0; without tabs it is -1.
        SelectedTabIndex =
            !hasTabs ? -1
            : SelectedTabIndex >= _tabIDs.Count ? 0
            : Math.Max(0, SelectedTabIndex);
        // The selection is settled first because the tab cells compare themselves with CurrentTab.
        BuildTabs();
        _goodsInfoObject.SetActive(hasTabs);
        _emptyMessage.Show(hasTabs ? null : T_MB_SHOP_PAYMENT_INFO_FAILED.Text());
        ShowTab();
    }

    /// <summary>
    /// Returns true only if the tab changed. An ID not in the list or the tab already shown returns
    /// false and redraws nothing; the first argument is not used here, as the position is found
    /// from the ID.
    /// </summary>
    public virtual bool SelectedTabSlot(int selectedTabIndex, int seletedTabID)
    {
        var position = _tabIDs.IndexOf(seletedTabID);
        if (position < 0 || position == SelectedTabIndex)
            return false;

        SelectedTabIndex = position;
        MarkSelected(_reuseGridTabList);
        ShopLook.ClosePackage();
        ShowTab();
        return true;
    }

    public virtual void ResPurchasShopGoods()
    {
        if (CurrentTab is not null && CurrentTabType == ShopTabType.STT_NoneType)
            _reuseGridGoodsList.UpdateAllCellData();
    }

    public void SetCallbackTouchRenewal(Action<int, bool>? callback) => _callbackOnTouchRenewal = callback;

    public UIReuseGrid GetGoodsSlotGrid() => _reuseGridGoodsList;

    public override void OnCloseWindow()
    {
        ShopLook.ClosePackage();
        // Outside the two relay groups, the window reserved to open after this one is replaced by
        // NONE before the base class closes.
        if (!IsFromRelay)
            ReserverOpenWhenClose(WinID.NONE);
        base.OnCloseWindow();
    }

    /// <summary>
    /// A tab without data counts as empty, so callers can read Count without a null check.
    /// </summary>
    protected static List<ShopGoodsInfo> GoodsOf(int tabID) =>
        Me.ShopDataContainer.GetShopTabInfo(tabID)?.goodsInfoList ?? [];

    protected abstract void ShowContent(Data_ShopTab tab);

    protected virtual void _OnRandomRateInfo() => ZaltPromotion.showProbabilityPopup();

    protected virtual bool IsDisabled(int tabID) => false;

    protected virtual void BuildTabs()
    {
        _tabObject.SetActive(_tabIDs.Count > 0);
        FillTabs(_reuseGridTabList, _tabIDs);
    }

    protected void FillTabs(UIReuseGrid grid, IEnumerable<int> tabIDs) =>
        grid.SetItems(
            tabIDs.Select(tabID => new WinShop.ShopTabSlotCellData
            {
                tabID = tabID,
                isDisable = IsDisabled(tabID),
                Selected = tabID == CurrentTab?.Index,
            })
        );

    protected void MarkSelected(UIReuseGrid grid) =>
        grid.Select<WinShop.ShopTabSlotCellData>(cell => cell.tabID == CurrentTab?.Index);

    /// <summary>
    /// The cells show either opening hours or ads, never both: showsHours passes the appearance
    /// time and rules out the ad mark. That mark also needs a non-zero ad ID with ad data behind
    /// it.
    /// </summary>
    protected void FillGoods(Data_ShopTab tab, bool showsHours) =>
        _reuseGridGoodsList.SetItems(
            GoodsOf(tab.Index)
                .Select(info => new WinShop.ShopGoodsSlotCellData
                {
                    goodsInfo = info,
                    shopGroupIndex = CurrentShopGroupIndex,
                    isAdGoods =
                        !showsHours
                        && info.Data_ShopGoods is { ID_AD: not 0 } row
                        && Me.ShopDataContainer.GetAdvertiseData(row.ID_AD) is not null,
                    AppearanceTime = showsHours ? info.Data_ShopGoods?.AppearanceTime ?? 0 : 0,
                })
        );

    protected override void OnCreate()
    {
        base.OnCreate();
        _randomRateInfoButtonObject.OnTap(_OnRandomRateInfo);
        _WithdrawalButton.OnTap(ZaltPromotion.showRightToCancel);
        _renewalButtonObject.OnTap(_OnRenewal);
    }

    private void ShowTab()
    {
        var tab = CurrentTab;
        // Index -1 is the normal state of a shop without tabs; only a listed ID missing from the
        // table is logged.
        if (tab is null && SelectedTabIndex >= 0)
            Logger.error("상점 텝을 눌렀는데 TabID : {0}는 ShopTab테이블에 없는 값이다.", _tabIDs[SelectedTabIndex]);
        // A blank row stands in for a missing tab, so purses and notes are updated instead of
        // keeping those of the last tab.
        _UpdateCurrencyUI(tab ?? new());
        _UpdateBottomUI(tab ?? new());
        // Cleared before ShowContent, because a derived class may show a tab without using this
        // grid, and old goods would remain.
        _reuseGridGoodsList.ClearItem(Update: true);
        if (tab is null)
            return;

        ShowContent(tab);
        _UpdateCloseUI(tab);
    }

    private void _UpdateCurrencyUI(Data_ShopTab tab)
    {
        var purses = _uiHaveCurrencyDisplay.GetWigNewCurrencyUIs();
        if (purses.Length != PurseCount)
        {
            Logger.error(
                "상점상단의 재화 데이터를 갱신 하려고 했는데 슬롯의 개수가 4개가 아닌 {0}개로 되어 있다.",
                purses.Length
            );
            return;
        }

        // Purse, type and parameter are matched by position; a type of 0 hides the purse.
        foreach (var (purse, type, param) in purses.Zip(tab.DisplayCostTypes, tab.DisplayCostParams))
        {
            purse.SetShown(type != 0);
            if (type != 0)
                purse.SetCurrencyType(CurrencyContainer.ConvertToCurrencyType((CostType)type, param));
        }
        // Runs last, since hidden purses change where the others belong.
        _uiHaveCurrencyDisplay.PositionRecalculate();
    }

    private void _UpdateBottomUI(Data_ShopTab tab)
    {
        _randomRateInfoButtonObject.SetActive(tab.IsRateInfo == 1 && ShowsRates);
        _WithdrawalObject.SetActive(tab.IsCash == 1 && ShowsWithdrawal);
        // The notes are exclusive: a cash tab shows neither this one nor the guild level, and the
        // guild level also gives way to this one.
        _shopDescObject.SetActive(tab is { IsCash: not 1, IsShopDesc: 1 });
        _shopDescObject.SetCaption(
            Design.GetData_ShopGroup(CurrentShopGroupIndex)?.DeliveryValue > 0
                ? T_SHOPWIN_NOTE_DELIVERY
                : T_SHOPWIN_NOTE
        );
        var guild = Me.GuildContainer;
        // Stays null without a guild or without a shop enchant, and the label then gets no text.
        // An enchant whose row is missing shows level 0.
        var enchant =
            tab is { IsCash: not 1, IsShopDesc: not 1, GuildActiveLevelDesc: not 0 } && guild.HasGuild
                ? guild.GetGuildActiveEnchantDatas().Find(entry => (int)entry.enchantType == (int)GAE_Shop)
                : null;
        _guildShopLevel.Show(
            enchant is null
                ? null
                : T_GUILD_SHOP_LEVEL.Text(
                    Design.GetData_GuildActiveEnchant(enchant.CurGAEnchantZParamID)?.EnchantLevel ?? 0
                )
        );
    }

    private void _OnRenewal()
    {
        var box = Prompts.Show<MessageBoxUseCost>(eMessageBox.UseCost, T_WINDOW_SHOP_MB_RENEWAL_TITLE, "");
        box?.init(Logic.Shop.getCurrencyIconName(CurrencyType.Dia), 0, T_WINDOW_SHOP_MB_RENEWAL_MSG.Text());
        box?.SetWarning(T_WINDOW_SHOP_MB_RENEWAL_WARNING.Text());
        // Callback and tab are read when the button is pressed, not when the box opens; without a
        // tab the callback gets ID 0.
        box?.SetButtons(() => _callbackOnTouchRenewal?.Invoke(CurrentTab?.Index ?? 0, true));
    }
}
