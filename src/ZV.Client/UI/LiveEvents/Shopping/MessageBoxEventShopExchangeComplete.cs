/*
 * Shows the goods of an exchange by passing their name, picture and description, all found through
 * goods.Index, to the inherited ShowGoods.
 */
using Shared;

namespace ZV.UI;

/// <summary>The receipt for an exchange.</summary>
public sealed class MessageBoxEventShopExchangeComplete : GoodsReceipt
{
    public void SetupEventShopGoods(EventShopGoods goods) =>
        ShowGoods(
            Names.EventGoods(goods.Index),
            Design.GetData_EventShopGoods(goods.Index)?.GoodsImage,
            Names.EventGoodsDescription(goods.Index)
        );
}
