/*
 * Enchant widget that takes its outcome as one Error_Extra value.
 */
namespace ZV.UI;

public class WigItemEnchantPlus : Widget
{
    public void SetResult(Shared.Error_Extra result) => NotBuilt.Call();
}
