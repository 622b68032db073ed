/*
 * Lists the ranked heroes and puts the player's own line above them, with a notice when the list
 * is empty.
 */
using Shared;

namespace ZV.UI;

/// <summary>The week's ranking, under the player's own line.</summary>
public sealed class WigChallengeTowerRank : Widget
{
    private UIReuseGrid _reuseGrid = null!;
    private ChallengeTowerRankItem _myRankItem = null!;
    private SceneObject _noRankList = null!;

    public void Refresh(TOCData myRankData, List<TOCRankData> rankList)
    {
        var listed = rankList.Find(entry => IsMyHero(entry.HeroDisplayData.HIDX));
        // Rank and points come from the list when the player is in it, and otherwise from the last
        // known values; alliance and hero data are always the current ones.
        var mine = new TOCRankData
        {
            Rank = listed?.Rank ?? myRankData.LastRank,
            Point = listed?.Point ?? myRankData.LastPoint,
            AllianceType = (byte)Me.CurrentAlliance,
            HeroDisplayData = MainHero.Display,
        };
        _myRankItem.UpdateData(new ChallengeTowerRankCellData(mine));
        _reuseGrid.SetItems(rankList.Select(entry => new ChallengeTowerRankCellData(entry)));
        _noRankList.SetActive(rankList.Count == 0);
    }
}
