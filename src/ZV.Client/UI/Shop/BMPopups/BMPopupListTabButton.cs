namespace ZV.UI;

/// <summary>One offer's tab.</summary>
public sealed class BMPopupListTabButton : RecordCell<WinBMPopupList.BMPopupTabCellData>
{
    private SceneObject _selectedObject = null!;
    private Label _title = null!;

    protected override void Draw(WinBMPopupList.BMPopupTabCellData record)
    {
        _title.Text = TextInfo.BMPopup.TitleName.Of(record.bmPopupdata.bmPopupGroupData.popupID);
        _selectedObject.SetActive(record.Selected);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SceneObject.OnTap(() => GetComponentInParent<WinBMPopupList>()?.SelectedTab(Index), offset: false);
    }
}
