/*
 * Groups static shop calls for badges, goods, missions and opening shops. No state is kept here,
 * and each body is a single NotBuilt call. Request methods return void, so whatever they report
 * has to travel through their nullable callbacks.
 */
namespace ZV.Logic;

public static class Shop
{
    public static void CheckBadge() => NotBuilt.Call();

    public static void Update(float elapsed_time) => NotBuilt.Call();

    public static void SetupShopGoods(Action? callback) => NotBuilt.Call();

    public static void ReqCheckShopMissionRewardable(Action? callback) => NotBuilt.Call();

    public static void InitShopMissionResetTime() => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();

    public static void ReqCHPayRoleInfo(ZaltPlayerInfo.WqInfoType type, Action<bool>? payCallback) => NotBuilt.Call();

    public static string GetGoodsName(Shared.ShopGoods goods) => NotBuilt.Value<string>();

    public static void OpenCurrencyShop(CurrencyType currencyType) => NotBuilt.Call();

    public static void RefreshBadge() => NotBuilt.Call();

    public static void RefreshPremiumShopBadge() => NotBuilt.Call();

    /// <summary>
    /// Has the same parameter list as OpenPopupShop, so a call can switch between them by name
    /// alone. Neighbouring ints and bools can be swapped without a compile error, for example tab
    /// with shopGroup; named arguments prevent that.
    /// </summary>
    public static void OpenShop(
        _ID_ShopBase shopID,
        int tab,
        int shopGroup,
        bool refresh,
        bool shortcutMode,
        UI.WinID returnWinID,
        int uniqueID,
        Action? closeCallback
    ) => NotBuilt.Call();

    public static void OpenPopupShop(
        _ID_ShopBase shopID,
        int tab,
        int shopGroup,
        bool refresh,
        bool shortcutMode,
        UI.WinID returnWinID,
        int uniqueID,
        Action? closeCallback
    ) => NotBuilt.Call();
}
