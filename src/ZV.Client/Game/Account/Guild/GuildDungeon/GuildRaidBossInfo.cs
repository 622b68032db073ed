namespace ZV;

/// <summary>A boss of the guild raid; its remaining time counts from <see cref="ReceivedTime"/> (UTC).</summary>
public sealed class GuildRaidBossInfo
{
    public required Shared.GuildRaidBossInfo Data;
    public int StageStep;
    public DateTime ReceivedTime;
}
