/*
 * Takes the commission separately from the goods.
 */
namespace ZV.UI;

public class MessageBoxShopPurchaseConfirm : MessageBox
{
    public void SetupShopGoods(ShopGoodsInfo goodsInfo, int commission) => NotBuilt.Call();
}
