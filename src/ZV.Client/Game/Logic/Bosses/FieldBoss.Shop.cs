/*
 * Loads the goods of the field boss shop and passes a click on a cell to the purchase dialog.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

public static partial class FieldBoss
{
    public static void Req_GetShopGoodsList(int shopID, Action? callback)
    {
        // Emptied before the request goes out, so goods of another shop are not shown while the
        // answer is awaited.
        Me.ShopDataContainer.Clear();
        Server.ReqGetShopGoodsList(
            Shop.TabsOf(shopID),
            Prompts.Awaiting<Error_Shop, List<ShopGoods>, List<AdvertiseData>>(
                (error, goods, adverts) =>
                {
                    if (error != 0)
                        Logger.error("상점리스트 요청 결과 실패{0}", error);
                    Shop.UpdateShopGoodsList(goods, true, adverts);
                    callback?.Invoke();
                }
            )
        );
    }

    private static void _ItemBuyClickCallback(FieldBossShopCellData cellData)
    {
        var goods = cellData.ShopGoodsInfo;
        // The purchase is handed over as an action for the dialog, and the package view closes
        // without waiting for it.
        ShopLook.AskToBuy(goods, 0, () => Shop.ReqPurchasShopGoods(goods.ShopGoods, 0));
        ShopLook.ClosePackage();
    }
}
