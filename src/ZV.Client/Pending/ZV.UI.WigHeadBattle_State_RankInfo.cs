/*
 * Shows both head battle teams with titles and rankings. The parameter names ask for sorted lists,
 * so callers should rank the points beforehand.
 */
namespace ZV.UI;

public class WigHeadBattle_State_RankInfo : Widget
{
    public void SetTeamTitle(
        string leftDecoIconName,
        string rightDecoIconName,
        _ID_TextTable leftTeamNameID,
        _ID_TextTable rightTeamNameID
    ) => NotBuilt.Call();

    public void BuildRankListInfo(
        List<Logic.HeadBattle.PointInfo> leftTeamRankSortedList,
        List<Logic.HeadBattle.PointInfo> rightTeamRankSortedList
    ) => NotBuilt.Call();
}
