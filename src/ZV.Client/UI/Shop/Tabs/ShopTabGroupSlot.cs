/*
 * Draws one tab group with its name and a selected or unselected look, both taken from the bound
 * record.
 */
namespace ZV.UI;

/// <summary>A group of tabs in the premium shop.</summary>
public sealed class ShopTabGroupSlot : RecordCell<WinShop.ShopTabGroupCellData>
{
    private SceneObject _selectedObject = null!;
    private SceneObject _unSelectedObject = null!;
    private Label _tabGroupLabel = null!;

    protected override void Draw(WinShop.ShopTabGroupCellData record)
    {
        _tabGroupLabel.Text = TextInfo.ShopTabGroup.GroupName.Of(record.tabGroupID);
        _selectedObject.ShowInsteadOf(_unSelectedObject, record.Selected);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Registered once but reads the record at the tap, so a reused cell reports the group it
        // shows now; without a record or callback nothing happens.
        SceneObject.OnTap(() => _currentCellData?.onClickCallback?.Invoke(_currentCellData), offset: false);
    }
}
