/*
 * Forwards rank entries and a scroll stop to NotBuilt; cell refresh is optional per entry.
 */
namespace ZV.UI;

public class WinDeathmatch : WindowBase
{
    public void StopRankItemScroll() => NotBuilt.Call();

    public void AddRankData(Shared.DeathMatchRankData rankData, bool refreshCell) => NotBuilt.Call();
}
