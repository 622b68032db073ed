/*
 * Turns the limits and times of goods into text for shop cells, and decides the badge for a set of
 * tabs. CountdownOf takes its seconds from SaleRules.SecondsToReset, and TimeText formats them.
 * LeftText changes a bought count into what is left, never below 0, and hands it to LimitText: 7
 * bought with a limit of 5 gives 0 and 5. A null string means that the type has no wording.
 */
namespace ZV.UI;

/// <summary>How the limits of goods read, and the marks of their tabs.</summary>
public static class SaleTexts
{
    /// <summary>How long until a cell's limit is reset; complains of what cannot be counted down.</summary>
    public static double? CountdownOf(int buyLimitType)
    {
        // Logging does not end the call: without reset data the result is still returned, as null.
        if (Me.TimeContainer.DailyResetTimeInfo is null)
            Logger.error("ShopGoodsSlot, resetInfo null");
        else if (buyLimitType > (int)BuyLimitType.BLT_Month)
            ReportUnknownLimit(buyLimitType);
        return SaleRules.SecondsToReset(buyLimitType);
    }

    public static void ReportUnknownLimit(int buyLimitType) =>
        Logger.error("FieldBossShopItem, 구현되지 않은 상점 판매타입 않은 타입. {0}", buyLimitType);

    /// <summary>
    /// Null stays null, for limits without a countdown. SaleRules.TimeText uses another formatter,
    /// so the two need not read alike.
    /// </summary>
    public static string? TimeText(double? seconds) => seconds is { } left ? Utility.GetRemainTime(left) : null;

    /// <summary>How many may still be bought.</summary>
    public static string? LeftText(int limitType, int bought, int limit) =>
        LimitText(limitType, Math.Max(0, limit - bought), limit);

    /// <param name="count">What the place counts: the goods that are left, or the rewards that are taken.</param>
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
        // Zero for a sale that is over, which falls through to the seconds form below.
        var left = end > Time.UtcNow ? end - Time.UtcNow : TimeSpan.Zero;
        // The largest unit that is not zero picks the form of a timed sale: 2 hours, 5 minutes and
        // 40 seconds gives 2 and 5, and 45 seconds gives 45 alone. Days do not roll over into
        // months, so 40 days stays 40.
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
        if (Me.ShopDataContainer is not { } stock)
            return BadgeState.Hide;

        // One free offer in a listed tab is enough; the marked goods are searched only when none
        // matched.
        foreach (var tabID in stock.GetShopTabsWithFreeShopGoods())
        {
            if (tabIDs.Contains(tabID))
                return BadgeState.Always;
        }
        foreach (var marked in stock.GetBadgeGoodsList())
        {
            if (marked.Show && tabIDs.Contains(marked.Goods.TabIndex))
                return BadgeState.Always;
        }
        return BadgeState.Hide;
    }
}
