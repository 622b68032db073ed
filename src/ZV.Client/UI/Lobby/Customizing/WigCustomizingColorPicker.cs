/*
 * Fills the grid with the palette's swatches in their set order, then selects the cell for the
 * given value.
 */
namespace ZV.UI;

/// <summary>Chooses a swatch of a palette.</summary>
public sealed class WigCustomizingColorPicker : WigCustomizingChoice
{
    protected override string Title => TextInfo.CustomizingColorPickerInfo.Title.Of(_widgetID);

    protected override void Fill(float value)
    {
        // Sorting comes before cutting: the palette ends at the first row in order that has no
        // colour.
        var swatches = CustomizingDNAValueConverter
            .PaletteOf(_widgetID)
            .OrderBy(swatch => swatch.Order)
            .TakeWhile(swatch => swatch.Color != "");
        AddCells(
            swatches,
            (cell, swatch) => cell.GetComponent<Element>()?.Color = CustomizingDNAValueConverter.ColorOf(swatch)
        );
        // Needs the cells in place; it also reports the choice, so filling already raises a
        // change.
        ResetTo(value);
    }
}
