namespace ZV.UI;

/// <summary>The bosses of the guild's territory.</summary>
public sealed class WinGuildRaidBoss() : WindowBase(WinID.GuildRaidBoss)
{
    private UIReuseGrid reuseGrid = null!;

    /// <param name="perfectRefresh">False keeps the place to which the list was scrolled.</param>
    public void Refresh(List<GuildRaidBossInfo> infoList, bool perfectRefresh)
    {
        var cells = infoList.Select(boss => new GuildRaidBossCellData { BossInfo = boss });
        if (perfectRefresh)
            reuseGrid.SetItems(cells);
        else
            reuseGrid.ReplaceItems(cells);
    }

    public override UIBackShield.DisplayInfo? _GetBackShieldDisplayInfo() => new() { Depth = this.PanelDepth };
}
