using Category = ZParam3.ZParamData_Ziv.DropDown_Category;

namespace ZV.UI;

/// <summary>A row of the class drop-down.</summary>
public sealed class ClassSortingButton : Component
{
    private Label _rowName = null!;
    private Sprite _mark = null!;
    private Category _type;
    private int _order = 1;
    private Action<Category, int>? _sortTypeCallback;

    public void Init(Category category, int order, string text, bool isCurrent)
    {
        (_type, _order, _rowName.Text) = (category, order, text);
        OnOff(isCurrent);
    }

    public void SetCallback(Action<Category, int>? callback) => _sortTypeCallback = callback;

    public Category GetItemSortType() => _type;

    public void OnOff(bool on) => _mark.Enabled = on;

    protected override void OnCreate() => SceneObject.OnTap(() => _sortTypeCallback?.Invoke(_type, _order));
}
