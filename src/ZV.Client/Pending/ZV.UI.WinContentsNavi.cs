/*
 * Forwards badge refreshes and a start-to-end range of content block indexes to NotBuilt.
 */
namespace ZV.UI;

public sealed class WinContentsNavi : WindowBase
{
    public void RefreshBadge() => NotBuilt.Call();

    public void UpdateReceiveContentNavigation(int startContentsBlockIndex, int endContentsBlockIndex) =>
        NotBuilt.Call();
}
