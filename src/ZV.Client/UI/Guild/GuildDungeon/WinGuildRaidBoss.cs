namespace ZV.UI;

/// <summary>The bosses of the guild's territory.</summary>
public sealed class WinGuildRaidBoss() : WindowBase(ID), IWindow
{
    private UIReuseGrid reuseGrid = null!;

    public static WinID ID => WinID.GuildRaidBoss;

    protected override bool DimsScreen => true;

    /// <param name="perfectRefresh">Also stops a list that is being scrolled.</param>
    public void Refresh(List<GuildRaidBossInfo> infoList, bool perfectRefresh)
    {
        var cells = infoList.Select(boss => new GuildRaidBossCellData { BossInfo = boss });
        reuseGrid.SetItems(cells, scroll: !perfectRefresh);
    }
}
