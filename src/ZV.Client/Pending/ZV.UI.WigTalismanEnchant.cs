/*
 * Forwards talisman enchant results to NotBuilt, with a close callback declared non-null.
 */
namespace ZV.UI;

public class WigTalismanEnchant : Widget
{
    public void OnReceiveEnchantResult(
        List<Shared.TalismanData> changedTalismanList,
        List<byte> results,
        Action closeCallback
    ) => NotBuilt.Call();
}
