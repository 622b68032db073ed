namespace ZV.UI;

/// <summary>The tab of one group of the guided path.</summary>
public sealed class ContentsNaviTab : UIReuseScrollViewCell
{
    private SceneObject _selectedObject = null!;
    private Label _title = null!;
    private BadgeItem _badge = null!;
    private IReuseCellData? _currentCellData;

    public override int Index => _currentCellData?.Index ?? -1;

    public override void UpdateData(IReuseCellData cellData)
    {
        var group = ((WinContentsNavi.ContentsNaviTabCellData)(_currentCellData = cellData)).tabIndex;
        _title.Text = StringTable.GetString(
            TextInfo.OpenCondition.Type,
            TextInfo.OpenCondition.Field.OpenGroupName,
            group
        );
        _selectedObject.SetActive(cellData.Selected);
        _badge.SetBadge(QuestLook.BadgeOf(Me.ContentsNaviContainer.ContentsNaviGroups[group].IsRewardable()));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SceneObject.OnTap(() => GetComponentInParent<WinContentsNavi>()?.SelectedTab(Index), offset: false);
    }
}
