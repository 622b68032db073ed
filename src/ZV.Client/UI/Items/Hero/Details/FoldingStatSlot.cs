using static ZV.UI.CompanionLook;

namespace ZV.UI;

/// <summary>A line of the folding stat list.</summary>
public sealed class FoldingStatSlot : UIReuseScrollViewCell
{
    private StatInfo _statInfo = null!;
    private SceneObject _barObjct = null!;
    private WigFoldingStatViewer.StatSlotCellData? _currentCellData;

    public override int Index => _currentCellData?.Index ?? 0;

    public override void UpdateData(IReuseCellData cellData)
    {
        _currentCellData = cellData as WigFoldingStatViewer.StatSlotCellData;
        if (_currentCellData is not { } line)
            return;

        ShowEither(_barObjct, _statInfo.SceneObject, line.isBar);
        if (!line.isBar)
            _statInfo.SetInfo(line.statType, line.statValue);
    }
}
