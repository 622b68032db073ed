/*
 * Stores the shop, tab and group selection in settable properties, which start at 0 and false, and
 * sends setup and refreshes to NotBuilt.
 */
namespace ZV.UI;

public class WinShop : WindowBase
{
    public int CurrentShopID { get; set; }

    public int SelectedTabIndex { get; set; }

    public int CurrentShopGroupIndex { get; set; }

    public bool IsGroupTabSelected { get; set; }

    public void Init(int shopID, int tabIndex, int shopGroupIndex, bool isShortCutMode) => NotBuilt.Call();

    public void RefreshAll() => NotBuilt.Call();

    public void ResPurchasShopGoods() => NotBuilt.Call();
}
