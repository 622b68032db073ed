namespace ZV.UI;

/// <summary>The receipt for a purchase.</summary>
public sealed class MessageBoxShopPurchaseComplete : GoodsReceipt
{
    public void SetupShopGoods(ShopGoodsInfo goodsInfo)
    {
        var desc = Logic.Shop.GetGoodsDesc(goodsInfo.ShopGoods);
        ShowGoods(
            Logic.Shop.GetGoodsName(goodsInfo.ShopGoods),
            goodsInfo.GoodsImage,
            goodsInfo.IsIAPGoods ? desc.Tinted(Formats.Gain) : desc
        );
    }

    public void SetupItemInfo(Data_Item item) =>
        ShowGoods(Names.Item(item.ID), item.IconName, Names.ItemDescription(item.ID));
}
