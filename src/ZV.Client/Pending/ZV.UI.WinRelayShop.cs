/*
 * Stores a purchase flag, false until set; Init goes to NotBuilt.
 */
namespace ZV.UI;

public class WinRelayShop : WindowBase
{
    public bool IsSuccessPurchas { get; set; }

    public void Init(int shopGroupIndex) => NotBuilt.Call();
}
