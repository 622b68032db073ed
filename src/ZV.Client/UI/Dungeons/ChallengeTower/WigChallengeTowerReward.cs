namespace ZV.UI;

/// <summary>What each band of the ranking earns.</summary>
public sealed class WigChallengeTowerReward : Widget
{
    private UIReuseGrid _reuseGrid = null!;

    public void Refresh() =>
        _reuseGrid.SetItems(
            Design.GetAllData_ChallengeTowerRankReward().Values.Select(band => new ChallengeTowerRewardCellData(band))
        );
}
