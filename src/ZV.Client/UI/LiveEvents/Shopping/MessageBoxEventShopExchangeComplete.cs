using Shared;

namespace ZV.UI;

/// <summary>The receipt for an exchange.</summary>
public sealed class MessageBoxEventShopExchangeComplete : GoodsReceipt
{
    public void SetupEventShopGoods(EventShopGoods goods) =>
        ShowGoods(
            StringTable.GetString(TextInfo.EventShopGoods.Type, TextInfo.EventShopGoods.Field.Name, goods.Index),
            Design.GetData_EventShopGoods(goods.Index)?.GoodsImage,
            StringTable.GetString(TextInfo.EventShopGoods.Type, TextInfo.EventShopGoods.Field.Desc, goods.Index)
        );
}
