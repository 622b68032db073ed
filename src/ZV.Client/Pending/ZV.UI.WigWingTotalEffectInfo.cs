/*
 * Forwards total level and possession count, in that order, to NotBuilt.
 */
namespace ZV.UI;

public class WigWingTotalEffectInfo : Widget
{
    public void SetTotalEffectInfo(int totalLevel, int possessionCnt) => NotBuilt.Call();
}
