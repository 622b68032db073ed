/*
 * Writes the texts of a slot. Counts, remaining amounts and enchant levels share _label_count, so
 * the last call decides what it shows, while jewel level, extra level and name have labels of
 * their own. A slot may lack any of these labels, and the call then does nothing to it. Levels
 * below 1 are shown as blank.
 */
namespace ZV.UI;

// Counts, levels and the name.
public partial class ItemSlot
{
    private const string White = Formats.White;

    private Label? _label_count = null;
    private Label? _label_name = null;
    private Label? _label_enchant_jewel = null;
    private Label? _label_enchant_jewel_max = null;
    private Label? _extraLevelLabel = null;

    // Large counts show as the cap and a plus sign.
    private bool _countOverPlus = false;

    /// <param name="isZero">Shows a count of nothing, in red.</param>
    public void SetCountLabel(int count, string hexColor = White, bool isZero = false)
    {
        // A count below 1 blanks the label unless isZero is set.
        if (count >= 1 || isZero)
            SetCountLabelZeroDisplay(count, count < 1 ? Formats.Lacking : hexColor);
        else
            _label_count?.Text = "";
    }

    public void SetCountLabelZeroDisplay(int count, string hexColor = White)
    {
        var cap = Config.ItemSlotDisplayMaxCount;
        // With a cap of 999, 999 is written out and 1000 becomes "999+", provided that
        // _countOverPlus is set.
        Write(_label_count, _countOverPlus && count > cap ? $"{cap}+" : Formats.Grouped(count), hexColor);
    }

    public void SetCountCheckLabel(
        int have,
        int need,
        bool slash = true,
        string strColor = White,
        string lackColor = Formats.Lacking
    )
    {
        // Having 3 of 5 gives "3" in lackColor and " / 5" in strColor. The label itself is set to
        // white because the parts carry their own colours. Without the slash only the needed
        // number appears, and a need of 0 leaves the label blank.
        var color = have < need ? lackColor : strColor;
        if (slash)
            Write(
                _label_count,
                Formats.Grouped(have).Tinted(color) + $" / {Formats.Grouped(need)}".Tinted(strColor),
                White
            );
        else
            SetCountLabel(need, color);
    }

    /// <summary>
    /// Sets the text alone, so the first number keeps the tint of an earlier call.
    /// </summary>
    public void SetRemainCount(int remainCount, int totalCount, string totalCountColor = White) =>
        _label_count?.Text = remainCount + $"({totalCount})".Tinted(totalCountColor);

    public void SetRemainCount2(int remainCount, int totalCount, string totalCountColor = White) =>
        _label_count?.Text = $"{remainCount} / {totalCount}";

    public void SetLabelEnchantLevel(int level, string hexColor = White) =>
        Write(_label_count, level < 1 ? "" : $"+{level}", hexColor);

    public void SetLabelImmortalDBEnchantLevel(int level, string hexColor = White) =>
        Write(_label_count, level < 1 ? "" : T_TEXT_LEVEL_TEXT_DEFAULT.Text(level), hexColor);

    public void SetLabelExtraLevel(int level, string hexColor = White) =>
        Write(_extraLevelLabel, level < 1 ? "" : Utility.ToRoman(level), hexColor);

    public void SetLabelEnchantJewelLevel(int level, string hexColor = White)
    {
        Write(_label_enchant_jewel, level < 1 ? "" : $"+{level}", hexColor);
        // The check for level 1 keeps the mark hidden on an item without a jewel level, even if
        // the maximum were 0.
        _label_enchant_jewel_max?.SetShown(level >= 1 && level >= Logic.Jewellery.GetMaxJewelEnchantLv());
    }

    public void SetNameLabel(string? name, string hexColor = White) => SetNameLabel(name, Utility.hexToColor(hexColor));

    public void SetNameLabel(string? str, Color color)
    {
        _label_name?.Text = str ?? "";
        _label_name?.Color = color;
    }

    public void SetActiveNameLabel(bool active) => _label_name?.SetShown(active);

    public string GetName() => _label_name?.Text ?? "";

    /// <summary>Lets a long name run on downwards under the slot.</summary>
    public void SetNameLabelPositionAtFieldRaidEntry()
    {
        const int Width = 110;
        if (_label_name is null)
            return;

        (_label_name.Pivot, _label_name.Overflow, _label_name.Width) = (Pivot.Top, Overflow.ResizeHeight, Width);
        // Works out as 55 across and 110 down. With the pivot at the top, added lines leave the
        // first one in place.
        _label_name.Transform.LocalPosition = new(Width / 2, -Width, 0);
    }

    public void SetScaleAtCountLabel(float scale) => _label_count?.Transform.LocalScale = new(scale, scale, 1);

    /// <summary>
    /// Sets text and tint together, so that no colour is left over from the label's previous use.
    /// </summary>
    private static void Write(Label? label, string text, string hexColor)
    {
        label?.Text = text;
        label?.Tint = hexColor;
    }

    private void ClearLevels()
    {
        SetLabelEnchantJewelLevel(0);
        SetLabelExtraLevel(0);
    }
}
