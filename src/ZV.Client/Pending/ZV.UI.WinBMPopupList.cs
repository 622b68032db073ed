/*
 * Forwards popup data, the selected index read and a countdown in seconds to NotBuilt.
 */
namespace ZV.UI;

public class WinBMPopupList : WindowBase
{
    public void RefreshUI(BMPopupData data) => NotBuilt.Call();

    public int GetSelectedBMPopupDataIndex() => NotBuilt.Value<int>();

    public void SetBMPopupLeftTime(int seconds) => NotBuilt.Call();
}
