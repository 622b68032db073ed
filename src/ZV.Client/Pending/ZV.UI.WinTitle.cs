/*
 * Reads the current title category from NotBuilt; callers cannot set it.
 */
namespace ZV.UI;

public class WinTitle : WindowBase
{
    public ZParamData_Ziv.TitleCategory currentTab => NotBuilt.Value<ZParamData_Ziv.TitleCategory>();

    public void RefreshBadge() => NotBuilt.Call();
}
