using Shared;

namespace ZV.UI;

/// <summary>A member in the guild's list.</summary>
public sealed class GuildMemberListItemData : IReuseCellData
{
    public required GuildMemberData GuildMemberData { get; set; }
}
