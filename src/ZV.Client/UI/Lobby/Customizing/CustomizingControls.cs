namespace ZV.UI;

/// <summary>A control of the customizing screen has a new value.</summary>
/// <param name="dna">The face, body or make-up value that it edits; null for a preset picker.</param>
public delegate void CustomizingChange(int widgetID, Enum? dna, float value);

/// <summary>What the design data says about the customizing screen's controls.</summary>
public static class CustomizingControls
{
    public const int FacePresets = (int)_ID_CustomizingPickerInfo.Picker_Preset_Face;
    public const int BodyPresets = (int)_ID_CustomizingPickerInfo.Picker_Preset_body;

    /// <summary>A control's body value is the model's factor times this.</summary>
    public const float BodyScale = 100;

    /// <summary>The player sees a slider's range as 0 to this.</summary>
    public const float ShownScale = 100;

    public enum WidgetType
    {
        Slider,
        Picker,
        ColorPicker,
    }

    public static bool IsPresetPicker(int widgetID) => widgetID is FacePresets or BodyPresets;

    /// <summary>A slider that has no range for the current class is left out.</summary>
    public static IEnumerable<int> On(int tabPageID) =>
        (Design.GetData_CustomizingTabInfo(tabPageID)?.WidgetIDs ?? [])
            .TakeWhile(id => id != 0)
            .Where(id => KindOf(id) != WidgetType.Slider || RangeOf(id) is not null);

    public static WidgetType KindOf(int widgetID) =>
        Design.GetData_CustomizingPickerInfo(widgetID) is not null ? WidgetType.Picker
        : Design.GetData_CustomizingColorPickerInfo(widgetID) is not null ? WidgetType.ColorPicker
        : WidgetType.Slider;

    public static Data_CustomizingSliderGroupInfo? RangeOf(int sliderID)
    {
        var group = Design.GetData_CustomizingSliderInfo(sliderID)?.SliderGroupInfo;
        return Design
            .GetAllData_CustomizingSliderGroupInfo()
            .Values.FirstOrDefault(range => range.GroupID == group && range.Owner == (int)Me.CurrentHeroID);
    }

    /// <summary>The value of a look that the control edits.</summary>
    public static Enum? TargetOf(int widgetID) =>
        Design.GetData_CustomizingPickerInfo(widgetID) is { } picker
            ? FirstOf(picker.FaceDNAType, picker.BodyDNAType, picker.MakeupDNAType)
        : Design.GetData_CustomizingColorPickerInfo(widgetID) is { } palette
            ? FirstOf(palette.FaceDNAType, palette.BodyDNAType, palette.MakeupDNAType)
        : Design.GetData_CustomizingSliderInfo(widgetID) is { } slider
            ? FirstOf(slider.FaceDNAType, slider.BodyDNAType, slider.MakeupDNAType)
        : null;

    /// <summary>What the control shows for that look.</summary>
    public static float ValueOf(int widgetID, DNADescription look) =>
        TargetOf(widgetID) switch
        {
            _ when widgetID == FacePresets => WigCharacterCustomizing.CurrentFacePresetIndex,
            _ when widgetID == BodyPresets => WigCharacterCustomizing.CurrentBodyPresetIndex,
            FaceDNAType face => look.GetEachDNA(face),
            BodyDNAType body => look.GetEachDNA(body) * BodyScale,
            MakeupDNAType color when KindOf(widgetID) == WidgetType.ColorPicker =>
                CustomizingDNAValueConverter.ConvertColorToIndex(widgetID, color, look.GetMakeUpColor(color)),
            MakeupDNAType choice => look.GetMakeUpDNAIndex(choice),
            _ => 0,
        };

    private static Enum? FirstOf(int face, int body, int makeup) =>
        face != (int)FaceDNAType.FD_None ? (FaceDNAType)face
        : body != (int)BodyDNAType.BD_None ? (BodyDNAType)body
        : makeup != (int)MakeupDNAType.MD_None ? (MakeupDNAType)makeup
        : null;
}
