/*
 * Forwards purchased event shop goods to NotBuilt for display.
 */
namespace ZV.UI;

public class WinEvent : WindowBase
{
    public void UpdatePurchasEventShopGoods(Shared.EventShopGoods goods) => NotBuilt.Call();
}
