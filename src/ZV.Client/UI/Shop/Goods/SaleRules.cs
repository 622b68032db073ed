/*
 * Answers questions about shop goods from their records, the clock and the player's containers:
 * whether they are owned, sold out, past their sale or fit for the hero, and how their limits
 * read. It keeps no state, so an answer holds only for the moment of the call. CountdownOf adds
 * logging to SecondsToReset, and TimeText can format the seconds. The text methods give null for a
 * type without wording. LockOf gives null for an open tab, but also for one whose content has no
 * entry.
 */
using Shared;
using BuyLimitType = ZParam3.ZParamData_Ziv.BuyLimitType;
using SellLimitType = ZParam3.ZParamData_Ziv.SellLimitType;

namespace ZV.UI;

/// <summary>Whether goods can be bought, and how their limits read.</summary>
public static class SaleRules
{
    private const int AccountWide = 2;

    public static bool IsOwned(ShopGoods goods)
    {
        var id = goods.GoodsInfo.Param;
        // The design row must exist before a container is asked, so an unknown ID counts as not
        // owned. Kinds outside these four are reported as not owned too.
        return CurrencyContainer.ConvertToCurrencyType(goods.GoodsInfo) switch
        {
            CurrencyType.Ride => Design.GetData_RideInfo(id) is not null && Me.RideContainer.IsSummonRideZParamID(id),
            CurrencyType.Wing => Design.GetData_WingInfo(id) is not null && Me.WingContainer.HasWingCheckByZParamID(id),
            CurrencyType.Costume => Design.GetData_CostumeInfo(id) is not null
                && Me.CostumeContainer.GetHaveCostumeList().ContainsKey(id),
            CurrencyType.Fairy => Design.GetData_Fairy(id) is not null
                && Me.FairyContainer.FindFairyInfoByZParamID(id).IsObtained,
            _ => false,
        };
    }

    /// <summary>
    /// A mission limit is sold out at a count of exactly 1 and ignores BuyLimitValue1. The other
    /// types compare the two: with a limit of 3, a count of 2 is still open and 3 is sold out.
    /// </summary>
    public static bool IsSoldOut(ShopGoods goods) =>
        (BuyLimitType)goods.BuyLimitType switch
        {
            BuyLimitType.BLT_NoneType => false,
            BuyLimitType.BLT_Mission => goods.BuyLimitUserCount == 1,
            _ => goods.BuyLimitUserCount >= goods.BuyLimitValue1,
        };

    /// <summary>
    /// Season and timed sales end by the clock, and the very moment of ExpireTime still counts as
    /// on sale. A server sale ends when SellLimitValue2 falls below 1; other types never end here.
    /// </summary>
    public static bool HasSaleEnded(ShopGoodsInfo info) =>
        (SellLimitType)info.ShopGoods.SellLimitType switch
        {
            SellLimitType.SLT_Season or SellLimitType.SLT_Time => info.ExpireTime < Time.UtcNow,
            SellLimitType.SLT_Server => info.ShopGoods.SellLimitValue2 < 1,
            _ => false,
        };

    /// <summary>
    /// A number outside 1 to 4 puts no class limit on the goods.
    /// </summary>
    public static bool FitsHero(int buyableHero) =>
        buyableHero switch
        {
            1 => Me.CurrentHeroID == _ID_Hero.H_Warrior,
            2 => Me.CurrentHeroID == _ID_Hero.H_Assassin,
            3 => Me.CurrentHeroID == _ID_Hero.H_Mage,
            4 => Me.CurrentHeroID == _ID_Hero.H_Gunslinger,
            _ => true,
        };

    public static bool IsPricedInDia(ShopGoods goods) =>
        CurrencyContainer.ConvertToCurrencyType(goods.PriceInfo) == CurrencyType.Dia;

    public static bool IsAccountWide(ShopGoods goods) => goods.BuyAttribution == AccountWide;

    /// <summary>Null for a limit that is never reset.</summary>
    public static double? SecondsToReset(int buyLimitType)
    {
        // Without the reset time nothing can be counted, so a null result does not prove that the
        // limit is permanent.
        if (Me.TimeContainer.DailyResetTimeInfo is not { } reset)
            return null;

        var (now, hour, minute) = (reset.ServerTimeNow, reset.DailyResetTime.Hour, reset.DailyResetTime.Minute);
        // All three periods turn at the hour and minute of the daily reset, the week on a Monday
        // and the month on its first day.
        TimeSpan? left = (BuyLimitType)buyLimitType switch
        {
            BuyLimitType.BLT_Day => Utility.GetClosestRemainTime_TimeOfDay(now, hour, minute),
            BuyLimitType.BLT_Week => Utility.GetClosestRemainTime_DayOfWeek(now, DayOfWeek.Monday, hour, minute),
            BuyLimitType.BLT_Month => Utility.GetClosestRemainTime_FristDayOfMonth(now, hour, minute),
            _ => null,
        };
        return left is { } span ? Math.Max(0, span.TotalSeconds) : null;
    }

    /// <summary>The same, for a cell, which complains of what it cannot count down.</summary>
    public static double? CountdownOf(int buyLimitType)
    {
        // These checks only log; SecondsToReset alone decides the result. Missing reset data is
        // reported first, and then the type is not looked at.
        if (Me.TimeContainer.DailyResetTimeInfo is null)
            Logger.error("ShopGoodsSlot, resetInfo null");
        else if (buyLimitType > (int)BuyLimitType.BLT_Month)
            ReportUnknownLimit(buyLimitType);
        return SecondsToReset(buyLimitType);
    }

    public static void ReportUnknownLimit(int buyLimitType) =>
        Logger.error("FieldBossShopItem, 구현되지 않은 상점 판매타입 않은 타입. {0}", buyLimitType);

    /// <summary>
    /// Null passes through, so a limit without a countdown gets no text.
    /// </summary>
    public static string? TimeText(double? seconds) =>
        seconds is { } left ? Utility.GetTimeToString(TimeSpan.FromSeconds(left)) : null;

    public static string? LimitText(int limitType, int count, int limit) =>
        (BuyLimitType)limitType switch
        {
            BuyLimitType.BLT_Forever => T_SHOP_GOODS_BUY_LIMIT_MESSAGE_FORMAT_FOREVER.Text(count, limit),
            BuyLimitType.BLT_Day => T_SHOP_GOODS_BUY_LIMIT_MESSAGE_FORMAT_DAY.Text(count, limit),
            BuyLimitType.BLT_Week => T_SHOP_GOODS_BUY_LIMIT_MESSAGE_FORMAT_WEEK.Text(count, limit),
            BuyLimitType.BLT_Month => T_SHOP_GOODS_BUY_LIMIT_MESSAGE_FORMAT_MONTH.Text(count, limit),
            _ => null,
        };

    public static string? SaleTimeText(ShopGoodsInfo info)
    {
        var end = info.ExpireTime;
        // Held at zero once the sale is over, so the seconds form shows 0 and not a negative time.
        var left = end > Time.UtcNow ? end - Time.UtcNow : TimeSpan.Zero;
        // A timed sale takes its form from the largest unit that is left: 1 day, 2 hours, 3
        // minutes and 4 seconds gives 1, 2 and 3 and drops the seconds, while 59 minutes and 10
        // seconds gives 59 and 10.
        return (SellLimitType)info.ShopGoods.SellLimitType switch
        {
            SellLimitType.SLT_Season => T_SHOP_GOODS_SELL_LIMIT_MESSAGE_FORMAT_SEASON.Text(
                end.Year,
                end.Month,
                end.Day
            ),
            SellLimitType.SLT_Time => left switch
            {
                { Days: > 0 } => T_SHOP_GOODS_SELL_LIMIT_MESSAGE_FORMAT_TIME_WITH_DAY_HOUR_MINUTE.Text(
                    left.Days,
                    left.Hours,
                    left.Minutes
                ),
                { Hours: > 0 } => T_SHOP_GOODS_SELL_LIMIT_MESSAGE_FORMAT_TIME_WITH_HOUR_MINUTE.Text(
                    left.Hours,
                    left.Minutes
                ),
                { Minutes: > 0 } => T_SHOP_GOODS_SELL_LIMIT_MESSAGE_FORMAT_TIME_WITH_MINUTE_SECOND.Text(
                    left.Minutes,
                    left.Seconds
                ),
                _ => T_SHOP_GOODS_SELL_LIMIT_MESSAGE_FORMAT_TIME_WITH_SECOND.Text(left.Seconds),
            },
            SellLimitType.SLT_Server => T_SHOP_GOODS_SELL_LIMIT_MESSAGE_FORMAT_SERVER.Text(
                info.ShopGoods.SellLimitValue2
            ),
            _ => null,
        };
    }

    /// <summary>Lit while one of the tabs has something free or newly marked.</summary>
    public static BadgeState BadgeOfTabs(params ReadOnlySpan<int> tabIDs)
    {
        // Without shop data there is nothing to mark, so the badge stays hidden.
        if (Me.ShopDataContainer is not { } stock)
            return BadgeState.Hide;

        foreach (var tabID in stock.GetShopTabsWithFreeShopGoods())
        {
            if (tabIDs.Contains(tabID))
                return BadgeState.Always;
        }
        foreach (var marked in stock.GetBadgeGoodsList())
        {
            // An entry can be on the list with Show off, and then it does not light the tab.
            if (marked.Show && tabIDs.Contains(marked.Goods.TabIndex))
                return BadgeState.Always;
        }
        return BadgeState.Hide;
    }

    /// <summary>The content that a tab waits for, while it does.</summary>
    public static ContentsInfo? LockOf(Data_ShopTab tab) =>
        Design.GetData_ContentsControll(tab.ContentsControllID) is { } row
        && ContentsVersionController.Instance.contentsInfos?.GetValueOrDefault(
            (ContentsVersionController.ContentsType)row.ContentsType
        )
            is { } content
        && !(content.isServerOpen && content.isOpen)
            ? content
            : null;
}
