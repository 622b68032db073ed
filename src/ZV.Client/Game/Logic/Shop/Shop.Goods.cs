using Shared;
using ZV.UI;
using static ZParam3.ZParamData_Ziv.AchievementMission;

namespace ZV.Logic;

// The container holds the goods of the shop opened last, and the missions that come with its mission tabs.
public static partial class Shop
{
    public static void UpdateShopGoodsList(
        List<ShopGoods> shopGoodsList,
        bool isAdd,
        List<AdvertiseData>? advertiseDatas = null
    )
    {
        Me.ShopDataContainer.UpdateShopGoodsList(shopGoodsList, isAdd);
        if (advertiseDatas is not null)
            Me.ShopDataContainer.UpdateShopAdGoodsDatas(advertiseDatas);

        var free = Me.ShopDataContainer.GetFreeShopGoods();
        for (var i = 0; i < free.Count; i++)
            free[i] = Newest(free[i]);
        foreach (var flagged in Me.ShopDataContainer.GetBadgeGoodsList())
            flagged.Goods = Newest(flagged.Goods);

        ShopGoods Newest(ShopGoods known) => shopGoodsList.FindLast(goods => goods.Index == known.Index) ?? known;
    }

    public static void ReqGetShopGoodsCallback()
    {
        ShownShop?.RefreshAll();
        ShownPopupShop?.RefreshAll();
    }

    public static void SendUpdateShopMissionList(List<ShopMissionData> missions)
    {
        Me.ShopDataContainer.UpdateShopMission(missions);
        ShownShop?.ResPurchasShopGoods();
    }

    public static bool CheckGrowthMission(int GroupIndex) =>
        Me.ShopDataContainer.GetZparamDataShopMissions(GroupIndex) is [{ MissionType: (int)AM_HeroLevel }, ..];

    public static bool CheckAwakenMission(int GroupIndex) =>
        Me.ShopDataContainer.GetZparamDataShopMissions(GroupIndex) is [{ MissionType: (int)AM_AwakenLevel }, ..];

    internal static void _openShop(int shopID)
    {
        Me.ShopDataContainer.Clear();
        var tabs = TabsOf(shopID);
        if (IsOutlawShop(shopID))
            Server.ReqGetShopGoodsListOutlaw(
                NpcManager.Instance?.FocusedNpc.InWorld()?.ZParamID ?? 0,
                Prompts.Awaiting<Error_Shop, List<ShopGoods>>(
                    (result, goods) =>
                    {
                        if (Store("ReqGetShopGoodsListOutlaw", result, goods, null))
                            LoadMissions(tabs);
                    }
                )
            );
        else if (tabs.Count > 0)
            RequestGoods(
                tabs,
                goods =>
                {
                    if (goods is not null)
                        LoadMissions(tabs);
                }
            );
    }

    private static ShopTabType? TabTypeOf(int tabID) => (ShopTabType?)Design.GetData_ShopTab(tabID)?.TabType;

    private static bool HasMissions(int tabID) =>
        TabTypeOf(tabID) is ShopTabType.STT_Mission or ShopTabType.STT_Mission_Payback;

    // Store purchases that were paid but never delivered are settled first.
    private static void LoadGoods(int shopID)
    {
        if (IAPManager.Exists)
            IAPManager.Instance.CheckAndRestore(() => _openShop(shopID));
        else
            _openShop(shopID);
    }

    /// <param name="answered">Gets null when the server refuses.</param>
    private static void RequestGoods(List<int> tabs, Action<List<ShopGoods>?> answered) =>
        Server.ReqGetShopGoodsList(
            tabs,
            Prompts.Awaiting<Error_Shop, List<ShopGoods>, List<AdvertiseData>>(
                (result, goods, adverts) =>
                    answered(Store("ReqGetShopGoodsList", result, goods, adverts) ? goods : null)
            )
        );

    private static bool Store(string request, Error_Shop result, List<ShopGoods> goods, List<AdvertiseData>? adverts)
    {
        if (result == Error_Shop.SUCCESS)
            UpdateShopGoodsList(goods, true, adverts);
        else
            Logger.error("{0} Fail : {1}", request, result);
        return result == Error_Shop.SUCCESS;
    }

    private static void LoadMissions(List<int> tabs)
    {
        List<int> groups =
        [
            .. tabs.Where(HasMissions)
                .Select(tab => Me.ShopDataContainer.GetShopTabInfo(tab)?.goodsInfoList.FirstOrDefault()?.GroupIndex)
                .OfType<int>(),
        ];
        if (groups.Count == 0)
            ReqGetShopGoodsCallback();
        else
            RequestMissions(groups, ReqGetShopGoodsCallback);
    }

    private static void RequestMissions(List<int> groups, Action stored) =>
        Server.ReqGetShopMissionList(
            groups,
            new(
                Prompts.Awaiting<List<ShopMissionData>>(missions =>
                {
                    Me.ShopDataContainer.UpdateShopMission(missions);
                    Me.ShopDataContainer.UpdateShopMissionRewardAble();
                    stored();
                    RefreshPremiumShopBadge();
                })
            )
        );

    private static void ReloadShownShop()
    {
        if (ShownShop is { } window)
            LoadGoods(window.CurrentShopID);
    }

    private static void _RerefshByCollaboEvent()
    {
        if (WorldScreen.IsReady && Me.CollaboEventContainer.Changed.Any(status => SellsGoodsOf(status.EventIdx)))
            ReloadShownShop();

        static bool SellsGoodsOf(int collabo) =>
            Design.GetAllData_ShopGoods().Values.Any(row => row.EventCollaboIndex == collabo)
            || Design.GetAllData_InAppPurchaseGoods().Values.Any(row => row.EventCollaboIndex == collabo);
    }
}
