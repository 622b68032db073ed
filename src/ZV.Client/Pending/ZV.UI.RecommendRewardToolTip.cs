/*
 * Reward tooltip filled from a Data_Item, with a mode call that takes no argument.
 */
namespace ZV.UI;

public class RecommendRewardToolTip : Behaviour
{
    public void SetPotionSimpleInfo(Data_Item item) => NotBuilt.Call();

    public void SetMode() => NotBuilt.Call();
}
