/*
 * Draws a side tab's caption and selection mark, and hands a tap to the WinRanking above it. The
 * window marks the chosen tab through its grid, so the slot never changes its own mark on a tap.
 */
using ZV.Network;

namespace ZV.UI;

/// <summary>A side tab of the ranking window: one kind of ranking.</summary>
public sealed class RankingSideTabSlot : RecordCell<WinRanking.RankingTabSlotCellData>
{
    private SceneObject _selectedObject = null!;
    private Label _titleLabel = null!;

    private WinRanking? Window => GetComponentInParent<WinRanking>();

    protected override void OnCreate()
    {
        base.OnCreate();
        SceneObject.OnTap(Choose, offset: false);
    }

    protected override void Draw(WinRanking.RankingTabSlotCellData cell)
    {
        _titleLabel.Text = StringTable.GetString(cell.zparamData.Desc);
        _selectedObject.SetActive(cell.Selected);
    }

    private void Choose()
    {
        // Taps are dropped while the ranking packet check is locked.
        if (_currentCellData is { } cell && !PacketChecker.Instance.IsLock(PacketCheckType.Ranking))
            Window?.SelectLeftTab(cell.zparamData.Type);
    }
}
