/*
 * Scroll cell whose button callback receives a slot, so one handler can serve several cells.
 */
namespace ZV.UI;

public class ScrollViewSlot : UIReuseScrollViewCell
{
    public virtual void SetSlotBtnCallback(eArgument argument, Action<ScrollViewSlot> callbackBtn) => NotBuilt.Call();
}
