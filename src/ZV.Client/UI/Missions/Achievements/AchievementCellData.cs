namespace ZV.UI;

/// <summary>An achievement or a mission in a list.</summary>
public sealed class AchievementCellData : IReuseCellData
{
    public required AchievementInfo AchievementInfo { get; set; }
}
