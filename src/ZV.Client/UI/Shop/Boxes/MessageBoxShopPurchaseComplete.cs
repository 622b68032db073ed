namespace ZV.UI;

/// <summary>The receipt for a purchase.</summary>
public sealed class MessageBoxShopPurchaseComplete : GoodsReceipt
{
    public void SetupShopGoods(ShopGoodsInfo goodsInfo, int lots)
    {
        var desc =
            lots > 1
                ? T_SHOP_BOUGHT_IN_ALL.Text(Formats.Grouped((long)lots * goodsInfo.ShopGoods.GoodsInfo.Amount))
                : Logic.Shop.GetGoodsDesc(goodsInfo.ShopGoods);
        ShowGoods(
            Logic.Shop.GetGoodsName(goodsInfo.ShopGoods),
            goodsInfo.GoodsImage,
            goodsInfo.IsIAPGoods ? $"[41b98f]{desc}[-]" : desc
        );
    }

    public void SetupItemInfo(Data_Item item) =>
        ShowGoods(
            Names.Item(item.ID),
            item.IconName,
            StringTable.GetString(TextInfo.Item.Type, TextInfo.Item.Field.Desc, item.ID)
        );
}
