namespace ZV;

/// <summary>An event shop, open until <see cref="ExpireTime"/> (UTC).</summary>
public sealed class EventShopInfo
{
    public DateTime ExpireTime { get; set; }
    public List<EventShopGoodsInfo> EventShopGoodsInfoList { get; } = [];

    public bool IsBuyAble => EventShopGoodsInfoList.Exists(goods => goods.IsEnoughBuyCount && goods.IsEnoughCost);
}
