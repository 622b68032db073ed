namespace ZV.UI;

/// <summary>A boss in the territory's list.</summary>
public sealed class GuildRaidBossCellData : IReuseCellData
{
    public required GuildRaidBossInfo BossInfo { get; set; }
}
