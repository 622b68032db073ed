/*
 * Opens shop windows and finds the way to them. OpenShop and OpenPopupShop set up their window
 * with callbacks before opening it, and load the goods only once it is open. A shop holds tabs and
 * is listed in groups; relay windows show a group and stand behind a shop as the place to return
 * to. The link methods turn a currency or a shop into shop, tab position and group, and end in
 * InitRelayShopAndOpenShop. The lookups answer null or an empty list when the data has no match.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

/// <summary>The shops: opening their windows, loading their goods, and buying.</summary>
public static partial class Shop
{
    /// <summary>
    /// These three are group indexes, which InitRelayShopAndOpenShop maps to the window ids below.
    /// They are not shop ids.
    /// </summary>
    public const int RelayShopIndex = 1;
    public const int CashShopIndex = 11;
    public const int PreminumShopIndex = 101;
    /// <summary>
    /// Passed as the group by OpenPremiumShop, which opens its shop directly and without a relay
    /// window.
    /// </summary>
    public const int NoGroup = -1;

    // A shop window's unique id tells the main menu which of its buttons the window belongs to.
    public const int RelayWindowID = 1;
    public const int CashWindowID = 2;
    public const int PremiumWindowID = 3;

    /// <summary>
    /// Looked up again at each use rather than kept, so callers must expect null whenever the
    /// window is not open.
    /// </summary>
    private static WinShop? ShownShop => WorldScreen.IfOpen<WinShop>();
    private static WinPopupShop? ShownPopupShop => WorldScreen.IfOpen<WinPopupShop>();
    private static WinRelayShop? RelayWindow => WorldScreen.Window<WinRelayShop>();

    /// <summary>
    /// Hooks the shop to collaboration events, so the account's container must exist before this is
    /// called.
    /// </summary>
    public static void prepare() => Me.CollaboEventContainer.AddEventCallback(_RerefshByCollaboEvent);

    /// <param name="isRefresh">Only loads the goods again.</param>
    public static void OpenShop(
        int shopID,
        int tabIndex,
        int shopGroupIndex,
        bool isRefresh,
        bool isShortCutMode,
        WinID returnWinID,
        int winUniqueID,
        Action<WindowBase>? closeCallback
    )
    {
        if (RequireWindow<WinShop>("상점오픈 실패! - ShopWindow 가져오기 실패함.") is not { } window)
            return;

        // Set before the refresh check, so a refresh also changes which menu button the window
        // belongs to.
        window.UniqueID = winUniqueID;
        // A refresh ignores the tab, the group and the close callback, and does not open the
        // window.
        if (isRefresh)
        {
            LoadGoods(shopID);
            return;
        }

        BMPopupManager.Instance?.CheckBMPopup(BMActiveType.BM_MoveShop, shopID);
        // Read before the shop opens, because the shop may then be the top window itself. It stays
        // null unless the top window is the one to return to.
        var cameFrom = WorldScreen.TopWindow is { } top && top.GetID() == returnWinID ? top : null;
        window.addCallbacks(
            _ =>
            {
                // Init comes first so that the window knows its shop and tab before goods arrive.
                // The earlier window is closed only now, when the shop has opened.
                window.Init(shopID, tabIndex, shopGroupIndex, isShortCutMode);
                cameFrom?.Close();
                LoadGoods(shopID);
            },
            closeCallback
        );
        // Must follow addCallbacks, since the open callback is what initialises the window and
        // loads its goods.
        window.Open(returnWinID);
    }

    /// <summary>
    /// Differs from OpenShop in leaving the previous window open, and in what it does for outlaw
    /// and village shops at the end.
    /// </summary>
    public static void OpenPopupShop(
        int shopID,
        int tabIndex,
        int shopGroupIndex,
        bool isRefresh,
        bool isShortCutMode,
        WinID returnWinID,
        int winUniqueID,
        Action<WindowBase>? closeCallback
    )
    {
        if (RequireWindow<WinPopupShop>("상점오픈 실패! - VilegeShopWindow 가져오기 실패함.") is not { } window)
            return;

        window.UniqueID = winUniqueID;
        // Unlike OpenShop this does not return after a refresh, so the steps below the branch run
        // in both cases.
        if (isRefresh)
        {
            LoadGoods(shopID);
        }
        else
        {
            window.addCallbacks(
                _ =>
                {
                    window.Init(shopID, tabIndex, shopGroupIndex, isShortCutMode);
                    LoadGoods(shopID);
                },
                closeCallback
            );
            window.Open(returnWinID);
        }

        // An outlaw shop closes itself when the environment type changes. The assignment replaces
        // any earlier callback, and OrNull covers a window that is gone by the time it runs.
        if (IsOutlawShop(shopID))
            OutLawField._changed_EnvironmentType_Close_Shop_Callback = () => window.OrNull()?.Close();
        else if (shopID == (int)_ID_ShopBase.ShopBase_Village1)
            BMPopupManager.Instance?.CheckBMPopup(BMActiveType.BM_MoveShop, shopID);
    }

    public static void OpenPremiumShop(int tabIndex = 0) =>
        OpenShop(
            (int)_ID_ShopBase.ShopBase_Premuim_1,
            tabIndex,
            NoGroup,
            isRefresh: false,
            isShortCutMode: false,
            WinID.NONE,
            PremiumWindowID,
            null
        );

    public static void OpenCashShop() => ReadyRelayWindow(OnOpenCashShop, CashWindowID)?.Open();

    public static void OpenRelayShop() => ReadyRelayWindow(OnOpenRelayShop, RelayWindowID)?.Open();

    /// <summary>
    /// A window of another type makes the cast null, and nothing happens.
    /// </summary>
    public static void OnOpenCashShop(WindowBase window) => (window as WinRelayShop)?.Init(CashShopIndex);

    public static void OnOpenRelayShop(WindowBase window) => (window as WinRelayShop)?.Init(RelayShopIndex);

    /// <summary>Opens a shop with its group's relay window ready behind it, to return to.</summary>
    public static void InitRelayShopAndOpenShop(
        int shopID,
        int tabIndex,
        int shopGroupIndex,
        bool isRefresh,
        bool isShortCutMode,
        WinID winID,
        Action<WindowBase>? closeCallback
    )
    {
        // A group other than these three gives 0, and then no window is prepared or opened.
        var uniqueID = shopGroupIndex switch
        {
            RelayShopIndex => RelayWindowID,
            CashShopIndex => CashWindowID,
            PreminumShopIndex => PremiumWindowID,
            _ => 0,
        };
        if (uniqueID == 0)
            return;

        // The premium group shares the branch of the relay shop. Group 101 thus gives the shop
        // window id 3 but the relay window id 1.
        var relay =
            shopGroupIndex == CashShopIndex
                ? ReadyRelayWindow(OnOpenCashShop, CashWindowID)
                : ReadyRelayWindow(OnOpenRelayShop, RelayWindowID);
        // Initialises the relay window for the requested group without opening it; only the shop
        // is opened here.
        relay?.Init(shopGroupIndex);
        OpenShop(shopID, tabIndex, shopGroupIndex, isRefresh, isShortCutMode, winID, uniqueID, closeCallback);
    }

    /// <summary>Opens a shop at a tab, from wherever the player is.</summary>
    public static void OpenAt(int shopID, int tabIndex, int groupIndex) =>
        InitRelayShopAndOpenShop(
            shopID,
            tabIndex,
            groupIndex,
            isRefresh: false,
            isShortCutMode: true,
            WinID.RelayShop,
            null
        );

    /// <summary>Opens a shop at a tab, in the first group that lists it. False when none does.</summary>
    public static bool OpenAt(int shopID, int tabIndex)
    {
        // The returned value says that a group was found, not that the window really opened.
        var group = GroupOf(shopID);
        if (group is not null)
            OpenAt(shopID, tabIndex, group.Index);
        return group is not null;
    }

    /// <summary>Asks a player who is short of diamonds whether to go and buy some.</summary>
    public static void OfferDiamonds() =>
        Prompts.Ask(
            T_MB_MESSAGE_ASKMOVECHARGESHOP_TITLE,
            T_MB_MESSAGE_ASKMOVECHARGESHOP,
            () => OpenCurrencyShop(CurrencyType.Dia)
        );

    /// <summary>Buys, or offers diamonds to a player who is short, whatever the price is in.</summary>
    /// <param name="shortage">Said instead where the price is in something else and diamonds would not help.</param>
    public static void Pay(Price price, Action buy, _ID_TextTable? shortage = null)
    {
        // With an affordable price buy runs at once. A player short of another currency hears the
        // shortage text if one was given; a diamond price, or no text, leads to the offer of
        // diamonds.
        if (price.IsAffordable)
            buy();
        else if (shortage is { } reason && price.Currency != CurrencyType.Dia)
            Prompts.Tell(reason);
        else
            OfferDiamonds();
    }

    public static void OpenCurrencyShop(CurrencyType currencyType)
    {
        // Leaves quietly when the currency has no row or no group lists its shop. A shop id of 0
        // counts as unlisted, because GroupOf never matches it.
        if (
            CurrencyContainer.GetCostTypeInfo(currencyType) is not { } currency
            || GroupOf(currency.ShopBase) is not { } group
        )
            return;

        // TabNum counts from 1 and tab positions from 0, so 3 becomes 2. Max keeps a TabNum of 0
        // at position 0 instead of -1.
        var target = (Shop: currency.ShopBase, Tab: Math.Max(0, currency.TabNum - 1), Group: group.Index);
        // Shop, tab and group must all match for the open window to be left alone; if one differs,
        // the shop is opened at the target.
        if (
            ShownShop is not { } shown
            || (shown.CurrentShopID, shown.SelectedTabIndex, shown.CurrentShopGroupIndex) != target
        )
            OpenAt(target.Shop, target.Tab, target.Group);
    }

    /// <summary>The first group that lists the shop.</summary>
    public static Data_ShopGroup? GroupOf(int shopID) =>
        Design.GetAllData_ShopGroup().Values.FirstOrDefault(row => shopID != 0 && row.Links.Contains(shopID));

    /// <summary>A shop's tabs, in the order that links count them by.</summary>
    public static List<int> TabsOf(int shopID) =>
        [
            .. (Design.GetData_ShopBase(shopID)?.TabIDs ?? "")
                .Split(',')
                .Select(part => int.TryParse(part, out var id) ? id : 0)
                .Where(id => id != 0),
        ];

    /// <summary>The shop that a tab belongs to.</summary>
    public static Data_ShopBase? ShopOfTab(int tabID) =>
        Design.GetAllData_ShopBase().Values.FirstOrDefault(shop => TabsOf(shop.ID).Contains(tabID));

    /// <summary>A tab's shop and its place there, to open it at; null for a tab that no shop has.</summary>
    public static (int ShopID, int Place)? PlaceOfTab(int tabID) =>
        ShopOfTab(tabID) is { ID: var shop } ? (shop, TabsOf(shop).IndexOf(tabID)) : null;

    /// <summary>
    /// Store goods and ordinary goods have their texts in separate tables, so the index alone does
    /// not tell which text is meant.
    /// </summary>
    public static string GetGoodsName(ShopGoods goods) =>
        IsInApp(goods) ? TextInfo.InAppPurchaseGoods.Desc.Of(goods.Index) : TextInfo.ShopGoods.Desc.Of(goods.Index);

    public static string GetGoodsDesc(ShopGoods goods) =>
        IsInApp(goods)
            ? TextInfo.InAppPurchaseGoods.GoodsDesc.Of(goods.Index)
            : TextInfo.ShopGoods.GoodsAccount.Of(goods.Index);

    /// <summary>
    /// A currency without a row or an icon falls back to a fixed icon name, so the result is never
    /// null.
    /// </summary>
    public static string getCurrencyIconName(CurrencyType type) =>
        CurrencyContainer.GetCostTypeInfo(type)?.Icon ?? "item/tempicon";

    /// <summary>Whether the player's limit is used up, or the sale is over.</summary>
    public static bool IsExpire(ShopGoods goods) =>
        SaleRules.IsSoldOut(goods)
        || ((SellLimitType)goods.SellLimitType, goods.SellLimitValue2)
            is
                (SellLimitType.SLT_Season or SellLimitType.SLT_Time, < 0)
                or
                (SellLimitType.SLT_Server, < 1);

    public static void ShowGoodsDescToolTip(string desc, Vector3 position, Vector2 offset)
    {
        // With no window on top, no tooltip is created.
        if (WorldScreen.TopWindow is not null)
            WorldScreen
                .CreatePopup<ShopGoodsDescToolTip>(Constants.DEPTH_FAIRY_SKILL_TOOLTIP)
                ?.SetDesc(desc, position, offset);
    }

    /// <summary>
    /// The complaint is logged only while a world exists; otherwise a missing window just gives
    /// null. Callers must check the result either way.
    /// </summary>
    private static T? RequireWindow<T>(string complaint)
        where T : WindowBase, IWindow
    {
        var window = WorldScreen.Window<T>();
        if (window is null && World.Exists)
            Logger.error(complaint);
        return window;
    }

    /// <summary>
    /// Compares enum values as a closed range, so a value placed between the first and the last
    /// counts as an outlaw shop.
    /// </summary>
    private static bool IsOutlawShop(int shopID) =>
        (_ID_ShopBase)shopID is >= _ID_ShopBase.ShopBase_OutLawShop_01 and <= _ID_ShopBase.ShopBase_OutLawShop_04;

    /// <summary>
    /// Adds the open callback and the id but leaves opening to the caller, because
    /// InitRelayShopAndOpenShop only wants the window prepared.
    /// </summary>
    private static WinRelayShop? ReadyRelayWindow(Action<WindowBase> opened, int uniqueID)
    {
        var window = RelayWindow;
        window?.addOpenCallback(opened);
        window?.UniqueID = uniqueID;
        return window;
    }

    /// <summary>
    /// The product id decides whether goods belong to the store; null and empty both mean that they
    /// do not.
    /// </summary>
    private static bool IsInApp(ShopGoods goods) => !string.IsNullOrEmpty(goods.ProductID);
}
