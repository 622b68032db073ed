/*
 * Draws one fighter of a finished great battle, taking the rank and counts from the server's entry
 * and working out the total through PointInfo.
 */
namespace ZV.UI;

/// <summary>One player's line in the result of a great battle.</summary>
public sealed class HeadBattle_Result_RankItem : RecordCell<HeadBattleReuseItemCellData>
{
    private Label _labelRank = null!;
    private Label _labelNincName = null!;
    private Label _labelKillPoint = null!;
    private Label _labelHelpPoint = null!;
    private Label _labelTotalPoint = null!;
    private Sprite _imgIcon = null!;

    protected override void Draw(HeadBattleReuseItemCellData line)
    {
        var (entry, counts) = (line.BoardRankData, line.BoardRankData.Point);
        _labelRank.Text = $"{entry.Rank}";
        PvpLook.ShowClass(_imgIcon, entry.HeroZParamID);
        _labelNincName.Text = PvpLook.Highlight(entry.HeroName, entry.UnitIDX == Me.CurrentUnitIdx);
        // Kills and assists share one label, so 12 kills and 3 assists read 12/3.
        _labelKillPoint.Text = $"{Formats.Grouped(counts.PlayerKill)}/{Formats.Grouped(counts.PlayerAssist)}";
        _labelHelpPoint.Text = $"{Formats.Grouped(counts.NpcKill)}/{Formats.Grouped(counts.NpcAssist)}";
        // TotalBossDamage is set from the entry's own damage, as HeadBattle_Result does for the
        // player's page, so both totals are reached in the same way.
        _labelTotalPoint.Text = Formats.Grouped(
            new Logic.HeadBattle.PointInfo(counts) { TotalBossDamage = counts.BossDamage }.GetTotalPoint()
        );
    }
}
