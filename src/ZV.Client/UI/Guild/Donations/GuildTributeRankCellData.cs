namespace ZV.UI;

/// <summary>What one member has given as tribute.</summary>
public sealed class GuildTributeRankCellData : IReuseCellData
{
    public string GuildMemberName { get; set; } = "";
    public int GuildTributePoint { get; set; }
}
