/*
 * Enchant widget that takes a list of outcomes and a required close callback.
 */
namespace ZV.UI;

public class WigItemEnchant : Widget
{
    public void OnReceiveEnchantResult(List<bool> resultList, Action closeCallback) => NotBuilt.Call();
}
