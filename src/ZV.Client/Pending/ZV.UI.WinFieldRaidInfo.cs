/*
 * Forwards field raid refreshes and move-to-boss clicks to NotBuilt.
 */
namespace ZV.UI;

public class WinFieldRaidInfo : WindowBase
{
    public void ClickMoveToBoss(BossEventInfo info) => NotBuilt.Call();

    public void Refresh() => NotBuilt.Call();
}
