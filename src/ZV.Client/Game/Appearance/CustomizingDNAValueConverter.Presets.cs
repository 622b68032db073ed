/*
 * Looks up presets and palette colours in the design tables, where a picker's group and a hero
 * class together select the rows. A preset row names a JSON document, which Load turns into a look
 * by matching its keys to properties of DNADescription. Keys for colours hold a palette position
 * instead of a colour, so TrySet goes from the property to its colour picker and on to the swatch
 * of that class.
 */
using ZV.UI;
using Picker = ZParam3.ZParamData_Ziv._ID_CustomizingColorPickerInfo;

namespace ZV;

// Presets and palettes are those of the class that the account is creating or editing.
public static partial class CustomizingDNAValueConverter
{
    private const string PRESET_PATH = "GameData/CustomizingPreset/{0}";
    private const string PaletteSuffix = "_Index";

    /// <summary>
    /// The keys are also what preset documents use, so renaming one of these properties means
    /// changing the documents as well.
    /// </summary>
    private static readonly Dictionary<string, Picker> dictPropertyNameToWidgetID = new()
    {
        [nameof(DNADescription.Skin_Color)] = Picker.ColorPicker_Skin,
        [nameof(DNADescription.Pupil_Color)] = Picker.ColorPicker_Iris,
        [nameof(DNADescription.Cheek_Color)] = Picker.ColorPicker_Cheek,
        [nameof(DNADescription.Eyebrows_Color)] = Picker.ColorPicker_Eyebrow,
        [nameof(DNADescription.EyeShadows_Color)] = Picker.ColorPicker_Eyeshadow,
        [nameof(DNADescription.Eyelash_Color)] = Picker.ColorPicker_Eyelashes,
        [nameof(DNADescription.EyeLine_Color)] = Picker.ColorPicker_Eyeline,
        [nameof(DNADescription.Lip_Color)] = Picker.ColorPicker_Lip,
        [nameof(DNADescription.Hair_Color)] = Picker.ColorPicker_Hair,
    };

    private static int CurrentClass => (int)Me.CurrentHeroID;

    /// <summary>
    /// The neutral look for an entry that the picker lacks, and null when the entry's document is missing.
    /// </summary>
    public static DNADescription? GetDNADescription(int widgetID, int index) =>
        EntriesOf(widgetID, CurrentClass).Find(entry => entry.Order == index) is { } entry
            ? LoadDNADescription(string.Format(PRESET_PATH, entry.PrefabName))
            : DNADescription.Create();

    /// <summary>The look with which a class is first shown, whichever class is being edited.</summary>
    public static DNADescription FirstLookOf(_ID_Hero hero) =>
        (
            EntriesOf(CustomizingControls.FacePresets, (int)hero).Find(entry => entry.Order == 1) is { } entry
                ? Load(string.Format(PRESET_PATH, entry.PrefabName), (int)hero)
                : null
        ) ?? DNADescription.Create();

    /// <summary>What the document does not name is 0, but for the body's factors, which are 1.</summary>
    public static DNADescription? LoadDNADescription(string fullPath) => Load(fullPath, CurrentClass);

    /// <summary>White for an entry that the palette lacks.</summary>
    public static Color32 GetColor(int widgetID, MakeupDNAType makeupDNAType, int index) =>
        Swatch(widgetID, index, CurrentClass);

    /// <summary>1 for a colour that is not in the palette.</summary>
    public static int ConvertColorToIndex(int widgetID, MakeupDNAType makeupDNAType, Color32 currColor) =>
        PaletteOf(widgetID).Find(swatch => ColorOf(swatch) == currColor)?.Order ?? 1;

    /// <summary>
    /// Gives 0 for a property that has no colour picker.
    /// </summary>
    public static int GetPropertyToWidgetID(string propertyName) =>
        (int)dictPropertyNameToWidgetID.GetValueOrDefault(propertyName);

    /// <summary>
    /// An unknown picker yields a null group, which matches no row that has one, so the list is
    /// empty rather than an error.
    /// </summary>
    internal static List<Data_CustomizingResourceInfo> EntriesOf(int pickerID, int heroID)
    {
        var group = Design.GetData_CustomizingPickerInfo(pickerID)?.ResourceGroupID;
        return Design
            .GetAllData_CustomizingResourceInfo()
            .Values.Where(row => row.GroupID == group && row.Owner == heroID)
            .ToList();
    }

    /// <summary>
    /// Without a hero the class being edited is used; Load passes its own, so that a first look
    /// takes colours from the class it belongs to.
    /// </summary>
    internal static List<Data_CustomizingColorInfo> PaletteOf(int colorPickerID, int? heroID = null)
    {
        var group = Design.GetData_CustomizingColorPickerInfo(colorPickerID)?.ColorGroupID;
        return Design
            .GetAllData_CustomizingColorInfo()
            .Values.Where(row => row.GroupID == group && row.Owner == (heroID ?? CurrentClass))
            .ToList();
    }

    /// <summary>
    /// Eight hex digits in the order red, green, blue, alpha: "FF8000FF" gives 255, 128, 0, 255.
    /// Another number of whole bytes gives the default colour, while text that is not hex throws.
    /// </summary>
    internal static Color32 ColorOf(Data_CustomizingColorInfo swatch) =>
        Convert.FromHexString(swatch.Color) is [var r, var g, var b, var a] ? new Color32(r, g, b, a) : default;

    /// <summary>
    /// Only a missing document gives null. An entry that is refused is logged and skipped, and the
    /// rest still apply.
    /// </summary>
    private static DNADescription? Load(string fullPath, int heroID)
    {
        if (ResourceManager.Instance.Load<TextAsset>(fullPath) is not { } asset)
        {
            Logger.error("ZParam에 등록한 {0} 파일이 없습니다.", fullPath);
            return null;
        }

        // Body factors start at 1 before the document is read, so its own values win. A thickness
        // left at 0 would flatten the limb, since a bone group replaces a zero length but not a
        // zero thickness.
        var look = new DNADescription();
        foreach (var type in DNATypes.Body)
            look.SetEachDNA(type, 1);

        foreach (var (key, value) in Json.Deserialize<Dictionary<string, object>>(asset.Text) ?? [])
        {
            // Strings, booleans and nested values are refused here, before any conversion is
            // tried.
            if (value is not (int or double) || !TrySet(look, key, Convert.ToSingle(value), heroID))
                Logger.error("The preset {0} cannot set {1}.", fullPath, key);
        }

        return look;
    }

    private static Color32 Swatch(int colorPickerID, int index, int heroID) =>
        PaletteOf(colorPickerID, heroID).Find(swatch => swatch.Order == index) is { } swatch
            ? ColorOf(swatch)
            : Color.White;

    /// <summary>
    /// False when the key names no public property, or when its form and the property's type
    /// disagree.
    /// </summary>
    private static bool TrySet(DNADescription look, string key, float number, int heroID)
    {
        // "Hair_Color_Index" is cut to "Hair_Color" and its number read as a palette position; a
        // key without that ending is taken as the property name itself.
        var isSwatch = key.EndsWith("Color" + PaletteSuffix, StringComparison.Ordinal);
        var property = typeof(DNADescription).GetProperty(isSwatch ? key[..^PaletteSuffix.Length] : key);
        // A bare "Hair_Color" is refused, because a single number cannot be a colour.
        if (property is null || isSwatch != (property.PropertyType == typeof(CustomColor)))
            return false;

        // A palette position is truncated, while ChangeType rounds for an integer property: 2.6
        // becomes swatch 2 but integer 3.
        property.SetValue(
            look,
            isSwatch
                ? CustomColor.ColorToCustom(Swatch(GetPropertyToWidgetID(property.Name), (int)number, heroID))
                : Convert.ChangeType(number, property.PropertyType)
        );
        return true;
    }
}
