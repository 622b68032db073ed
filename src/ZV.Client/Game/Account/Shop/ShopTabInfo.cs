/*
 * Wraps server records as ShopGoodsInfo and keeps those that can be shown; adding does not sort,
 * so ShopContainer calls Sort after each change.
 */
using Shared;

namespace ZV;

/// <summary>The goods of one shop tab, in display order.</summary>
public sealed class ShopTabInfo
{
    public readonly List<ShopGoodsInfo> goodsInfoList = [];

    public ShopTabInfo(int tabIndex, List<ShopGoods> goods)
    {
        TabIndex = tabIndex;
        AddGoodsInfoList(goods);
    }

    public int TabIndex { get; }

    /// <summary>
    /// Drops goods without a design row, and offerwall goods unless the offerwall is enabled at the
    /// time of adding.
    /// </summary>
    public void AddGoodsInfoList(List<ShopGoods> goods) =>
        goodsInfoList.AddRange(
            goods
                .Select(record => new ShopGoodsInfo(record))
                .Where(info => info.IsValid && (!info.IsOfferwall || ZaltPromotion.isEnableOfferwall()))
        );

    public void ReplaceGoodsInfoList(List<ShopGoods> goods)
    {
        goodsInfoList.Clear();
        AddGoodsInfoList(goods);
    }

    public void Sort() => goodsInfoList.SortBy(info => info.ShopGoods.Priority);
}
