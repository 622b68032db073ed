namespace ZV.UI;

/// <summary>A guild in the list of those on offer.</summary>
public sealed class RecommendGuildItemData : IReuseCellData
{
    public long GuildIdx { get; set; }
    public string? SymbolName { get; set; }
    public string? SymbolBackName { get; set; }
    public Action<SceneObject>? OnClickListItem { get; set; }
}
