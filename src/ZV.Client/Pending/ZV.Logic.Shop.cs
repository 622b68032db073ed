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
}
