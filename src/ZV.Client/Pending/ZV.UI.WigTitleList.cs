/*
 * Forwards clearing and filling of the title list to NotBuilt as separate calls.
 */
namespace ZV.UI;

public class WigTitleList : Widget
{
    public void ClearAllCell() => NotBuilt.Call();

    public void AddTitleList(List<TitleInfo> titles) => NotBuilt.Call();
}
