/*
 * Sets up the exchange message from one event shop goods record.
 */
namespace ZV.UI;

public class MessageBoxEventShopExchangeComplete : MessageBox
{
    public void SetupEventShopGoods(Shared.EventShopGoods goods) => NotBuilt.Call();
}
