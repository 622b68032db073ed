/*
 * Draws the tab of a group with its name, selection and reward badge. A tap sends the window the
 * cell's position in the list, whereas tabIndex holds the group's key.
 */
namespace ZV.UI;

/// <summary>The tab of one group of the guided path.</summary>
public sealed class ContentsNaviTab : RecordCell<WinContentsNavi.ContentsNaviTabCellData>
{
    private SceneObject _selectedObject = null!;
    private Label _title = null!;
    private BadgeItem _badge = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        SceneObject.OnTap(() => GetComponentInParent<WinContentsNavi>()?.SelectedTab(Index), offset: false);
    }

    protected override void Draw(WinContentsNavi.ContentsNaviTabCellData tab)
    {
        var group = tab.tabIndex;
        _title.Text = TextInfo.OpenCondition.OpenGroupName.Of(group);
        _selectedObject.SetActive(tab.Selected);
        // The indexer throws on an unknown key, so tabs must be made from groups in the container.
        _badge.SetBadge(awaits: Me.ContentsNaviContainer.ContentsNaviGroups[group].IsRewardable());
    }
}
