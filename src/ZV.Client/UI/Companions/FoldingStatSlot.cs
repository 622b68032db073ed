/*
 * Draws a row of the stat list as either a dividing bar or a stat with its value, leaving the stat
 * untouched for a bar.
 */
namespace ZV.UI;

/// <summary>A line of the folding stat list.</summary>
public sealed class FoldingStatSlot : RecordCell<WigFoldingStatViewer.StatSlotCellData>
{
    private StatInfo _statInfo = null!;
    private SceneObject _barObjct = null!;

    protected override void Draw(WigFoldingStatViewer.StatSlotCellData line)
    {
        _barObjct.ShowInsteadOf(_statInfo.SceneObject, line.isBar);
        if (!line.isBar)
            _statInfo.SetInfo(line.statType, line.statValue);
    }
}
