/*
 * Ranks both teams of a running great battle and hands the lines to two grids. BuildRankListInfo
 * sends each list through Ranked, which makes the cells. The lists must arrive sorted by total
 * points, because Ranked compares an entry only with the one before it.
 */
namespace ZV.UI;

/// <summary>Both sides of a great battle, ranked by their points.</summary>
public sealed class WigHeadBattle_State_RankInfo : Widget
{
    private UIReuseGrid _grid_Left = null!;
    private UIReuseGrid _grid_Right = null!;
    private Picture _texDecoLeft = null!;
    private Picture _texDecoRight = null!;
    private Label _label_LeftTeamName = null!;
    private Label _label_RightTeamName = null!;

    public void SetTeamTitle(
        string leftDecoIconName,
        string rightDecoIconName,
        _ID_TextTable leftTeamNameID,
        _ID_TextTable rightTeamNameID
    )
    {
        _texDecoLeft.ShowIcon(leftDecoIconName);
        _texDecoRight.ShowIcon(rightDecoIconName);
        (_label_LeftTeamName.Text, _label_RightTeamName.Text) = (leftTeamNameID.Text(), rightTeamNameID.Text());
    }

    public void BuildRankListInfo(
        List<Logic.HeadBattle.PointInfo> leftTeamRankSortedList,
        List<Logic.HeadBattle.PointInfo> rightTeamRankSortedList
    )
    {
        _grid_Left.SetItems(Ranked(leftTeamRankSortedList));
        _grid_Right.SetItems(Ranked(rightTeamRankSortedList));
    }

    /// <summary>Equal totals share a rank, and the next total skips the ranks that they took up.</summary>
    private static IEnumerable<HeadBattleStateReuseItemCellData> Ranked(List<Logic.HeadBattle.PointInfo> sorted)
    {
        // tied counts the entries that share the current rank. Totals of 50, 50 and 30 give ranks
        // 1, 1 and 3: the second raises tied to 2, and the third adds it to the rank.
        var (rank, tied) = (1, 1);
        foreach (var (i, entry) in sorted.Index())
        {
            // The line needs the hero's class and name, so an entry without a Hero gets none.
            if (UnitWith(entry.UnitIdx) is not Hero hero)
                continue;
            if (i > 0)
                (rank, tied) =
                    sorted[i - 1].GetTotalPoint() == entry.GetTotalPoint() ? (rank, tied + 1) : (rank + tied, 1);
            yield return new(new(entry, rank, hero.ZParamID, hero.Name));
        }
    }
}
