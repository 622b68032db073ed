/*
 * Forwards auto-target display data to NotBuilt, with a flag for a full reset.
 */
namespace ZV.UI;

public class WigTargetAutoDisplay : Widget
{
    public void UpdateUI(Logic.TargetAutoDisplay.DisaplayData[] dataList, bool resetAll) => NotBuilt.Call();
}
