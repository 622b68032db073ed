/*
 * Forwards a promotion's outcome to NotBuilt; its three lists share one type, so order matters.
 */
namespace ZV.UI;

public class WigWingPromotionResult : Widget
{
    public void SetData(
        int selectWingZParamID,
        List<WingStatInfo> preStatList,
        List<WingStatInfo> upgradedStatList,
        List<WingStatInfo> addedStatList
    ) => NotBuilt.Call();
}
