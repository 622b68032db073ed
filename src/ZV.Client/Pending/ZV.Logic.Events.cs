namespace ZV.Logic;

public static class Events
{
    public static void ReqGetEventConnectedTimeInfo(Action? callback) => NotBuilt.Call();

    public static UI.HelperCard_Event? GetOrCreateEventHelperCard() => NotBuilt.Value<UI.HelperCard_Event?>();

    public static void DeleteEventHelperCard() => NotBuilt.Call();

    public static void UpdateShopBanner(Shared.ShopGoods goods) => NotBuilt.Call();

    public static void CheckBadge_Shop() => NotBuilt.Call();
}
