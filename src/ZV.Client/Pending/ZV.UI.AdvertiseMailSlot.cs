/*
 * Overrides UpdateData to take the interface type IReuseCellData, not a concrete cell.
 */
namespace ZV.UI;

public class AdvertiseMailSlot : UIReuseScrollViewCell
{
    public override void UpdateData(IReuseCellData cellData) => NotBuilt.Call();
}
