/*
 * Builds the rows of one customizing page from three templates and passes their edits on through
 * OnChangeValue. Init stores the look and opens the menu's page, and SetTabPage replaces the rows
 * with a control for each id on the page. Values are read from the stored look, so Init has to
 * come before SetTabPage.
 */
using WidgetType = ZV.UI.CustomizingControls.WidgetType;

namespace ZV.UI;

/// <summary>The controls of the chosen customizing menu. They are made anew for every page.</summary>
public sealed class WigCustomizingSubMenu : Widget
{
    private const int SkinPicker = (int)_ID_CustomizingColorPickerInfo.ColorPicker_Skin;

    private readonly Dictionary<int, WigCustomizingControl> _controls = [];

    private Table _tapPageTable = null!;
    private ScrollView _scrollView = null!;
    private WigCustomizingSlider _sliderGameobject = null!;
    private WigCustomizingPicker _pickerGameobject = null!;
    private WigCustomizingColorPicker _colorPickerGameobject = null!;
    private Customizing _customizing = new();

    public CustomizingChange? OnChangeValue { get; set; }
    public Action<int, Action>? OnClickPresetItem { get; set; }

    public void Init(int menuID, Customizing customizing)
    {
        _customizing = customizing;
        // A menu that is not in the table opens page 0.
        SetTabPage(Design.GetData_CustomizingMenuInfo(menuID)?.TabPageID_1 ?? 0);
    }

    public void SetTabPage(int tabPageID)
    {
        _tapPageTable.RemoveRows();
        // Emptied together with the rows, so that a lookup cannot find a control of the previous
        // page.
        _controls.Clear();
        foreach (var id in CustomizingControls.On(tabPageID))
            _controls[id] = _CreateWidget(id);
        _tapPageTable.Reposition();
        _scrollView.ResetPosition();
    }

    private WigCustomizingControl _CreateWidget(int id)
    {
        WigCustomizingControl template = CustomizingControls.KindOf(id) switch
        {
            WidgetType.Picker => _pickerGameobject,
            WidgetType.ColorPicker => _colorPickerGameobject,
            _ => _sliderGameobject,
        };
        var control = _tapPageTable.AddRow(template);
        control.OnChangeValue += _OnChangeValue;
        (control as WigCustomizingPicker)?.OnClickPresetItem = OnClickPresetItem;
        // The initial value comes from InitPresetDNADesc and the shown one from the look being
        // edited, so the two can differ when a page is reopened.
        control.SetInitValue(CustomizingControls.ValueOf(id, WigCharacterCustomizing.InitPresetDNADesc));
        control.SetData(id, _GetWidgetIDToDNAValue(id));
        return control;
    }

    private float _GetWidgetIDToDNAValue(int id) => CustomizingControls.ValueOf(id, _customizing.GetDNADescription());

    private void _OnChangeValue(int id, float value)
    {
        // The owner is told first, because the swatch below is read from _customizing and shows
        // the preset's skin only if the handler has already applied it there.
        OnChangeValue?.Invoke(id, CustomizingControls.TargetOf(id), value);

        // A face preset brings its own skin.
        if (
            id != CustomizingControls.FacePresets
            || _controls.GetValueOrDefault(SkinPicker) is not WigCustomizingColorPicker skin
        )
            return;

        var swatch = _GetWidgetIDToDNAValue(SkinPicker);
        skin.SetInitValue(swatch);
        skin.SelectItem((int)swatch);
    }
}
