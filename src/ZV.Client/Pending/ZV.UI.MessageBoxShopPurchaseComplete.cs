/*
 * Accepts either shop goods or a plain item.
 */
namespace ZV.UI;

public class MessageBoxShopPurchaseComplete : MessageBox
{
    public void SetupShopGoods(ShopGoodsInfo goodsInfo) => NotBuilt.Call();

    public void SetupItemInfo(Data_Item item) => NotBuilt.Call();
}
