namespace ZV.UI;

/// <summary>What the ranker classes, or all the others, earn each week; the highest first.</summary>
public sealed class WigAllianceReward : Widget
{
    private UIReuseGrid reuseGrid = null!;

    public void Refresh(bool isRanker) =>
        reuseGrid.SetItems(
            Design
                .GetAllData_AllianceReward()
                .Values.Where(row =>
                    Design.GetData_AllianceClasses(row.LinkedClass) is { } linked
                    && linked.IsRankerLevel != (isRanker ? 0 : 1)
                )
                .Reverse()
                .Select(row => new AllianceRewardCellData(row))
        );
}
