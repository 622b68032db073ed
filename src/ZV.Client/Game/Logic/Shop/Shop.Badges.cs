using Shared;
using ZV.UI;

namespace ZV.Logic;

// The shops' marks on the main menu, and the daily attendance for shop missions.
public static partial class Shop
{
    private const float SendShopMissionAttendIntervalTime = TimeSpan.SecondsPerDay;
    private const float BadgeInterval = 1;

    private static Ticker _checkTimer = Ticker.Due;
    private static DateTime _shopMissionResetTime;

    /// <summary>
    /// Loads every tab once, to learn of free and flagged goods. Always calls back, since the world's load waits for
    /// it.
    /// </summary>
    public static void SetupShopGoods(Action? callback)
    {
        Me.ShopDataContainer.Clear();
        Me.ShopDataContainer.GetFreeShopGoods().Clear();
        Me.ShopDataContainer.GetBadgeGoodsList().Clear();
        if (Design.GetAllData_ShopTab().Count == 0)
        {
            callback?.Invoke();
            return;
        }

        RequestGoods(
            [.. Design.GetAllData_ShopTab().Keys],
            received =>
            {
                foreach (var goods in received ?? [])
                {
                    if (SaleRules.IsFree(goods))
                        Me.ShopDataContainer.GetFreeShopGoods().Add(goods);
                    if (Design.GetData_ShopGoods(goods.Index)?.ShowBadge == 1)
                        Me.ShopDataContainer.GetBadgeGoodsList().Add(new(goods));
                }
                CheckBadge();
                callback?.Invoke();
            }
        );
    }

    /// <summary>Flagged goods are marked while the player can pay for them, and has a use for them.</summary>
    public static void CheckBadge()
    {
        foreach (var flagged in Me.ShopDataContainer.GetBadgeGoodsList())
            flagged.Show =
                flagged.Goods.PriceInfo.Amount > 0
                && SaleRules.Covers(flagged.Goods, fee: 0)
                && !SaleRules.IsOwned(flagged.Goods)
                && !SaleRules.IsSoldOut(flagged.Goods)
                && SaleRules.FitsHero(flagged.Goods.BuyAbleHero);
    }

    public static void RefreshBadge()
    {
        if (!WorldScreen.IsReady)
            return;

        CheckBadge();
        var tabs = Me.ShopDataContainer.GetShopTabsWithFreeShopGoods();
        tabs.Clear();
        foreach (var goods in Me.ShopDataContainer.GetFreeShopGoods())
        {
            if (_CanBuy(goods))
                tabs.Add(goods.TabIndex);
        }
        WorldScreen.Menu?.SetBadge(
            WinID.RelayShop,
            BadgeState.Of(
                awaits: tabs.Count > 0
                    || Me.ShopDataContainer.GetBadgeGoodsList().Exists(static flagged => flagged.Show)
            ),
            CashWindowID
        );
    }

    public static void RefreshPremiumShopBadge() =>
        WorldScreen.Menu?.SetBadge(
            WinID.Shop,
            BadgeState.Of(awaits: Me.ShopDataContainer.ShopMissionRewardable),
            PremiumWindowID
        );

    public static void Update(float delta_time)
    {
        if (Me.TimeContainer.DailyResetTimeInfo is not { } clock)
            return;

        if (_checkTimer.Ticks(delta_time, BadgeInterval))
            RefreshBadge();
        if (_shopMissionResetTime <= clock.ServerTimeNow)
        {
            _shopMissionResetTime = _shopMissionResetTime.AddSeconds(SendShopMissionAttendIntervalTime);
            Server.ReqShopMissionAttend();
            // What was sold out for the day is on sale again, and the day's gift waits. A machine that has slept ends
            // several days in a row.
            if (_shopMissionResetTime > clock.ServerTimeNow)
                SetupShopGoods(ReloadShownShop);
        }
    }

    public static void InitShopMissionResetTime() =>
        _shopMissionResetTime = Me.TimeContainer.DailyResetTimeInfo?.DailyResetTime ?? DateTime.MaxValue;

    public static void ReqCheckShopMissionRewardable(Action? callback) =>
        Server.Req_CheckShopMissionRewardable(
            Prompts.Awaiting<bool>(waiting =>
            {
                Me.ShopDataContainer.ShopMissionRewardable = waiting;
                RefreshPremiumShopBadge();
                callback?.Invoke();
            })
        );

    private static bool _CanBuy(ShopGoods goods) =>
        SaleRules.IsFree(goods) && goods.BuyLimitUserCount < goods.BuyLimitValue1;
}
