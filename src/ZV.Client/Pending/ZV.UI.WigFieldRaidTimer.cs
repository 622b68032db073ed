/*
 * Raid timer started from a boss event instead of a number of seconds.
 */
namespace ZV.UI;

public class WigFieldRaidTimer : Widget
{
    public void StartTimer(BossEventInfo info) => NotBuilt.Call();

    public void HideTimer() => NotBuilt.Call();
}
