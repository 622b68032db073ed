/*
 * Keeps what the server sent for the shop, indexed for lookup by tab, product id, mission and
 * mission group. UpdateShopGoodsList does the main work: it files goods under their tabs, sorts
 * the tabs, and from them fills the product index and the mission rows. UpdateShopGoods later
 * changes those same records in place after a purchase. Missions arrive separately through
 * UpdateShopMission, and the reward flag is recomputed only when UpdateShopMissionRewardAble is
 * called.
 */
using Shared;
using static ZParam3.ZParamData_Ziv;

namespace ZV;

/// <summary>The goods and missions of the shop being shown, and the goods that carry badges.</summary>
public sealed class ShopContainer
{
    private readonly Dictionary<int, ShopTabInfo> _shopTabInfos = [];
    private readonly Dictionary<int, ShopMissionData> _shopMissionDatas = [];
    private readonly Dictionary<int, List<Data_PrimiumShopMissionList>> _zparamDataShopMissions = [];
    /// <summary>
    /// Holds the same ShopGoods objects as the tabs, so limits changed in UpdateShopGoods show here
    /// too.
    /// </summary>
    private readonly Dictionary<string, ShopGoods> _iapShopGoods = [];
    private readonly List<ShopGoods> _freeShopGoods = [];
    private readonly List<int> _shopTabsWithFreeShopGoods = [];
    private readonly List<BadgeShopGoods> _badgeGoodsList = [];
    private readonly List<AdvertiseData> _advertiseGoodsDataList = [];

    public bool ShopMissionRewardable { get; set; }

    /// <summary>Forgets the shop being shown; the badge lists and the advert goods stay.</summary>
    public void Clear()
    {
        _shopTabInfos.Clear();
        _shopMissionDatas.Clear();
        _zparamDataShopMissions.Clear();
        _iapShopGoods.Clear();
    }

    public ShopTabInfo? GetShopTabInfo(int tabID) => _shopTabInfos.GetValueOrDefault(tabID);

    public ShopGoods? GetIAPShopGoods(string productID) => _iapShopGoods.GetValueOrDefault(productID);

    public ShopMissionData? GetShopMissionsData(int shopMissionIndex) =>
        _shopMissionDatas.GetValueOrDefault(shopMissionIndex);

    /// <summary>
    /// An unknown group gives a new empty list that is not stored, so adding to it has no effect
    /// here.
    /// </summary>
    public List<Data_PrimiumShopMissionList> GetZparamDataShopMissions(int shopGoodsGroupIndex) =>
        _zparamDataShopMissions.GetValueOrDefault(shopGoodsGroupIndex) ?? [];

    /// <summary>
    /// This and the next two getters hand out the stored list itself; what a caller adds or removes
    /// is seen by later readers.
    /// </summary>
    public List<ShopGoods> GetFreeShopGoods() => _freeShopGoods;

    public List<int> GetShopTabsWithFreeShopGoods() => _shopTabsWithFreeShopGoods;

    public List<BadgeShopGoods> GetBadgeGoodsList() => _badgeGoodsList;

    public AdvertiseData? GetAdvertiseData(int zparamID) =>
        _advertiseGoodsDataList.Find(advert => advert.zparamID == zparamID);

    /// <summary>
    /// Replaces missions by index and keeps those not mentioned. Call UpdateShopMissionRewardAble
    /// afterwards, or the flag still reflects the older states.
    /// </summary>
    public void UpdateShopMission(List<ShopMissionData> missions) =>
        missions.ForEach(mission => _shopMissionDatas[mission.Index] = mission);

    public void UpdateShopMissionRewardAble() =>
        ShopMissionRewardable = _shopMissionDatas.Values.Any(mission => mission.State == AchievementState.Completed);

    /// <summary>Takes the new limits from the answer to a purchase.</summary>
    public void UpdateShopGoods(ShopGoods shopGoods)
    {
        // A tab that is not loaded gives an empty loop, so the answer is dropped. There is no
        // early exit: each entry with the same index is updated.
        foreach (var info in GetShopTabInfo(shopGoods.TabIndex)?.goodsInfoList ?? [])
        {
            var stored = info.ShopGoods;
            if (stored.Index != shopGoods.Index)
                continue;

            stored.SellLimitValue1 = shopGoods.SellLimitValue1;
            stored.SellLimitValue2 = shopGoods.SellLimitValue2;
            stored.BuyLimitValue1 = shopGoods.BuyLimitValue1;
            stored.BuyLimitUserCount = shopGoods.BuyLimitUserCount;
            // Passes on the stored record, since only its limits are taken from the answer.
            Logic.Events.UpdateShopBanner(stored);
        }
    }

    public void UpdateShopGoodsList(List<ShopGoods> shopGoodsList, bool isAdd)
    {
        shopGoodsList.ForEach(Logic.Events.UpdateShopBanner);
        foreach (var goods in shopGoodsList.GroupBy(goods => goods.TabIndex))
        {
            // A new tab is created with its goods whatever isAdd says; the flag matters only for a
            // tab already held. Tabs absent from the list keep their goods.
            if (GetShopTabInfo(goods.Key) is not { } tab)
                _shopTabInfos[goods.Key] = new(goods.Key, [.. goods]);
            else if (isAdd)
                tab.AddGoodsInfoList([.. goods]);
            else
                tab.ReplaceGoodsInfoList([.. goods]);
        }

        foreach (var tab in _shopTabInfos.Values)
        {
            // Sorting must precede CollectMissions, which takes the mission group from the first
            // goods of the tab.
            tab.Sort();
            foreach (var goods in tab.goodsInfoList.Where(goods => goods.IsIAPGoods))
                _iapShopGoods[goods.ProductID] = goods.ShopGoods;
            CollectMissions(tab);
        }
    }

    public void UpdateShopAdGoodsDatas(List<AdvertiseData> adverts)
    {
        foreach (var advert in adverts)
        {
            // Replacing in place keeps the advert's position; FindIndex gives -1 for an unknown
            // id, which is then appended.
            if (_advertiseGoodsDataList.FindIndex(held => held.zparamID == advert.zparamID) is >= 0 and var index)
                _advertiseGoodsDataList[index] = advert;
            else
                _advertiseGoodsDataList.Add(advert);
        }
    }

    private void CollectMissions(ShopTabInfo tab)
    {
        var type = (ShopTabType?)Design.GetData_ShopTab(tab.TabIndex)?.TabType;
        // A tab without a design row has a null type and leaves here, as does a mission tab with
        // no goods.
        if (
            type is not (ShopTabType.STT_Mission or ShopTabType.STT_Mission_Payback)
            || tab.goodsInfoList is not [{ GroupIndex: var group }, ..]
        )
            return;

        // Only describes the query. It runs when the list is built below, so a group already
        // collected costs no scan of the table.
        var missions = Design
            .GetAllData_PrimiumShopMissionList()
            .Values.Where(row => row.InAppPurchaseGoodsGroupIndex == group);
        if (!_zparamDataShopMissions.ContainsKey(group))
            _zparamDataShopMissions[group] = [.. missions.OrderBy(row => row.Order)];
    }
}
