namespace ZV.UI;

public sealed class WinContentsNavi : WindowBase
{
    public void RefreshBadge() => NotBuilt.Call();
}
