/*
 * Forwards the guild raid boss list and a full-refresh flag to NotBuilt.
 */
namespace ZV.UI;

public class WinGuildRaidBoss : WindowBase
{
    public void Refresh(List<GuildRaidBossInfo> infoList, bool perfectRefresh) => NotBuilt.Call();
}
