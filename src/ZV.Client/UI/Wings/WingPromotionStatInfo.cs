/*
 * Keeps the stats whose flag matches the asked kind, fills one line for each, and hides the whole
 * panel when none match.
 */
namespace ZV.UI;

/// <summary>The stats that a promotion adds, or those that it raises.</summary>
public sealed class WingPromotionStatInfo : Component
{
    private Label _title = null!;
    private Table _statGrid = null!;
    private List<WingStatItem> _statList = [];

    public void SetStatList(List<WingStatInfo_Promotion> list, bool addedStat)
    {
        var stats = list.FindAll(stat => stat.AddedStat == addedStat);
        this.SetShown(stats.Count > 0);
        _title.Text = (addedStat ? T_WING_STAT_ADD : T_TEXT_STAT_UPGRADE).Text();
        _statList.Fill(stats, (line, stat) => line.SetStat(stat, addedStat ? WingStatItem.AddedIcon : "icon_up"));
        // Laid out after the fill, which can change the number of lines.
        _statGrid.Reposition();
    }
}
