namespace ZV.UI;

/// <summary>Chooses a preset, a hair style or a make-up shape by its picture.</summary>
public sealed class WigCustomizingPicker : WigCustomizingChoice
{
    /// <summary>A preset overwrites the player's work, so its owner decides whether to run the action.</summary>
    public Action<int, Action>? OnClickPresetItem { get; set; }

    protected override string Title => TextInfo.CustomizingPickerInfo.Title.Of(_widgetID);

    private bool IsPreset => CustomizingControls.IsPresetPicker(_widgetID);

    protected override void Fill(float value)
    {
        var entries = CustomizingDNAValueConverter.EntriesOf(_widgetID, (int)Me.CurrentHeroID);
        AddCells(
            entries.OrderBy(entry => entry.Order).TakeWhile(entry => entry.Icon != ""),
            (cell, entry) => cell.GetComponentInChildren<Picture>(includeInactive: true)?.ShowIcon(entry.Icon)
        );
        _btnReset.SetActive(!IsPreset);

        // While the screen opens or resets, the first presets are applied; later a page only shows which are in use.
        if (!IsPreset || (!WigCharacterCustomizing.InitializeDone && value == 1))
            ResetTo(value);
        else
            SelectItem((int)value);
    }

    protected override void OnCellClicked(int idx)
    {
        if (IsPreset)
            OnClickPresetItem?.Invoke(_widgetID, () => Choose(idx));
        else
            Choose(idx);
    }
}
