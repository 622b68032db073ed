/*
 * Mirrors WinShop's Init, RefreshAll and ResPurchasShopGoods signatures, but stores no selection
 * of its own.
 */
namespace ZV.UI;

public class WinPopupShop : WindowBase
{
    public void Init(int shopID, int tabIndex, int shopGroupIndex, bool isShortCutMode) => NotBuilt.Call();

    public void RefreshAll() => NotBuilt.Call();

    public void ResPurchasShopGoods() => NotBuilt.Call();
}
