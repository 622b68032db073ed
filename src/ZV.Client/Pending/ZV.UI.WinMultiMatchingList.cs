/*
 * Takes a list of MultiMatchInfo for the window and passes control to NotBuilt.
 */
namespace ZV.UI;

public class WinMultiMatchingList : WindowBase
{
    public void Refresh(List<MultiMatchInfo> infoList) => NotBuilt.Call();
}
