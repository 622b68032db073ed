/*
 * Forwards raid result setup and opening to NotBuilt; opening needs result and boss data.
 */
namespace ZV.UI;

public class WinFieldRaidResult : WindowBase
{
    public void InitData() => NotBuilt.Call();

    public void Open(Shared.RaidBossResult result, BossEventInfo info) => NotBuilt.Call();
}
