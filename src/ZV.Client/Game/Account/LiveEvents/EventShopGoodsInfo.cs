/*
 * Wraps the goods of an event shop and answers, from the current counts and holdings at each call,
 * whether the purchase limit and the player's means allow another purchase.
 */
using Shared;
using static ZParam3.ZParamData_Ziv;

namespace ZV;

/// <summary>Goods of an event shop, and whether the player may and can buy them.</summary>
public sealed class EventShopGoodsInfo(EventShopGoods eventShopGoods)
{
    public EventShopGoods EventShopGoods { get; } = eventShopGoods;

    /// <summary>
    /// BLT_Mission allows a single purchase whatever the limit value says; for the other limited
    /// types, a limit of 3 with 2 bought still passes.
    /// </summary>
    public bool IsEnoughBuyCount =>
        (BuyLimitType)EventShopGoods.BuyLimitType switch
        {
            BuyLimitType.BLT_NoneType => true,
            BuyLimitType.BLT_Mission => EventShopGoods.BuyLimitUserCount < 1,
            _ => EventShopGoods.BuyLimitUserCount < EventShopGoods.BuyLimitValue1,
        };

    /// <summary>
    /// Prices in the same currency add up: 60 and 50 gold need 110. Items are left to
    /// Holdings.Covers, which adds up by item id. The sum is a long so that large amounts cannot
    /// overflow, and goods without a price pass.
    /// </summary>
    public bool IsEnoughCost =>
        EventShopGoods
            .PriceInfos.GroupBy(price => CurrencyContainer.ConvertToCurrencyType(price))
            .All(prices =>
                prices.Key == CurrencyType.Item
                    ? Holdings.Covers(prices.Select(price => (price.Param, price.Amount)))
                    : Holdings.Of(prices.Key) >= prices.Sum(price => (long)price.Amount)
            );
}
