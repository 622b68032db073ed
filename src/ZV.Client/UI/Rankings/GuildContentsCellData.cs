using Shared;

namespace ZV.UI;

/// <summary>A guild in one of the rankings: another's record, or the rank and value of the player's own.</summary>
public sealed class GuildContentsCellData : IReuseCellData
{
    public GuildOccupyRankData? guildRankData { get; set; }
    public GuildRankData? guildCpRankData { get; set; }
    public IntPair? myGuildValue { get; set; }
    public GuildWarRankData? guildWarPointRankData { get; set; }
    public IntPair? myGuildWarPointRankingValue { get; set; }
    public bool IsMyGuild { get; set; }
}
