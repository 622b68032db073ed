/*
 * Fills one line of the lists in a running great battle. Draw unwraps the cell data and passes its
 * ResultInfo to SetData. The rank arrives already decided by WigHeadBattle_State_RankInfo.
 */
namespace ZV.UI;

/// <summary>One player's line while a great battle runs.</summary>
public sealed class HeadBattle_State_RankItem : RecordCell<HeadBattleStateReuseItemCellData>
{
    private Label _labelRank = null!;
    private Label _labelNincName = null!;
    private Label _labelKillAndAssistPoint = null!;
    private Sprite _heroClassIcon = null!;

    public void SetData(ResultInfo info)
    {
        _labelRank.Text = Formats.Grouped(info.Rank);
        _labelNincName.Text = PvpLook.Highlight(info.Name, info.MyInfo);
        _labelKillAndAssistPoint.Text = Formats.Grouped(info.PointInfo.GetTotalPoint());
        PvpLook.ShowClass(_heroClassIcon, info.ZParamID);
    }

    public sealed record ResultInfo(Logic.HeadBattle.PointInfo PointInfo, int Rank, int ZParamID, string Name)
    {
        /// <summary>
        /// Compared at each read with the current unit, by index and not by name.
        /// </summary>
        public bool MyInfo => PointInfo.UnitIdx == Me.CurrentUnitIdx;
    }

    protected override void Draw(HeadBattleStateReuseItemCellData line) => SetData(line.RankingResultData);
}
