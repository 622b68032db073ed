/*
 * Shows two reward amounts, one low and one high.
 */
namespace ZV.UI;

public class WigHallOfHeroReward : Widget
{
    public void UpdateUI(int rewardLowAmount, int rewardHighAmount) => NotBuilt.Call();
}
