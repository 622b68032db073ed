/*
 * Previews a shop package. Init takes the icon and texts, while AddContentsProduct takes one
 * product per call.
 */
namespace ZV.UI;

public class ShopPreviewPackage : Widget
{
    public void Init(string packageIconName, string packageName, string desc) => NotBuilt.Call();

    public void AddContentsProduct(CurrencyType packageCurrency, int rewardType, int rewardParam, int amount) =>
        NotBuilt.Call();

    public void Close() => NotBuilt.Call();
}
