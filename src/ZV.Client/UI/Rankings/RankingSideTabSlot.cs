using ZV.Network;

namespace ZV.UI;

/// <summary>A side tab of the ranking window: one kind of ranking.</summary>
public sealed class RankingSideTabSlot : UIReuseScrollViewCell
{
    private SceneObject _selectedObject = null!;
    private Label _titleLabel = null!;
    private WinRanking.RankingTabSlotCellData? _currentSideCellData;

    public override int Index => _currentSideCellData?.Index ?? 0;

    private WinRanking? Window => GetComponentInParent<WinRanking>();

    public override void UpdateData(IReuseCellData cellData)
    {
        if (cellData is not WinRanking.RankingTabSlotCellData cell)
            return;
        _currentSideCellData = cell;
        _titleLabel.Text = StringTable.GetString(cell.zparamData.Desc);
        _selectedObject.SetActive(Window?.IsChosen(cell.zparamData) == true);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SceneObject.OnTap(Choose, offset: false);
    }

    private void Choose()
    {
        if (_currentSideCellData is { } cell && !PacketChecker.Instance.IsLock(PacketCheckType.Ranking))
            Window?.SelectLeftTab(cell.zparamData.Type);
    }
}
