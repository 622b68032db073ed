using Shared;

namespace ZV;

/// <summary>Goods that show a badge while the player can afford them.</summary>
public sealed class BadgeShopGoods(ShopGoods goods)
{
    public ShopGoods Goods = goods;
    public bool Show;
}
