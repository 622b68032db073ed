namespace ZV.UI;

/// <summary>The list of achievements, which keeps its place when it is redrawn.</summary>
public sealed class WigAchievement : Widget
{
    private UIReuseGrid reuseGrid = null!;

    public void Refresh(List<AchievementInfo> infoList) =>
        reuseGrid.SetItems(infoList.Select(info => new AchievementCellData { AchievementInfo = info }));

    public void Clear() => reuseGrid.Rewind();
}
