using Shared;

namespace ZV.UI;

/// <summary>Last week's ranking of the realm, with the player's own entry pinned above it.</summary>
public sealed class WigAllianceRank : Widget
{
    private UIReuseGrid reuseGrid = null!;
    private SceneObject _notice = null!;
    private AllianceRankItem _myAllianceRankItem = null!;

    public void Refresh(int totalRanker, AllianceRankData myRankData, List<AllianceRankData> rankList)
    {
        _notice.SetActive(rankList.Count == 0);
        _myAllianceRankItem.UpdateData(
            new AllianceRankCellData(myRankData) { IsMyItem = true, TotalRanker = totalRanker }
        );
        _myAllianceRankItem.SetShown(true);
        reuseGrid.SetItems(rankList.Select(entry => new AllianceRankCellData(entry)));
    }
}
