/*
 * Forwards arena results and the remaining time to NotBuilt; play time is in seconds.
 */
namespace ZV.UI;

public class WinArenaResult : WindowBase
{
    public void SetResult(string guid_matchid, List<Shared.ArenaResult> result_datas, int playTimeSec) =>
        NotBuilt.Call();

    public void SetRemainTime(int remainTime) => NotBuilt.Call();
}
