namespace ZV.UI;

/// <summary>A hero who waits to be let into the guild.</summary>
public sealed class GuildApplicantListItemData : IReuseCellData
{
    public long HeroIdx { get; set; }
    public bool ButtonEnable { get; set; }
    public Action? OnClickAccept { get; set; }
    public Action? OnClickReject { get; set; }
}
