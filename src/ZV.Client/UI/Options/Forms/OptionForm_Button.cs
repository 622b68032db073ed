/*
 * Maps a choice among buttons to its index. A tap reaches Choose, which may refuse it, ask first
 * or apply it at once; only Apply moves the selection and reports the value.
 */
namespace ZV.UI;

/// <summary>A row of buttons of which one is chosen. Its value is that button's position.</summary>
public sealed class OptionForm_Button : OptionForm
{
    private List<OptionButton> _btnList = [];

    public override void Init(Data_Options row)
    {
        base.Init(row);
        // Zip stops at the shorter list, so buttons beyond the last caption get neither label nor
        // callback.
        foreach (var (button, caption) in _btnList.Zip(CaptionsOf(row)))
        {
            button.SetLabel(caption);
            button.SetCallback(touched => Choose(_btnList.IndexOf(touched)));
        }
    }

    public override void Refresh(int select)
    {
        foreach (var (i, button) in _btnList.Index())
            button.SetSelect(i == select, labelColor: true);
    }

    public override void disableButton(int index) => _btnList.ElementAtOrDefault(index)?.disable();

    public override void enableButton(int index) => _btnList.ElementAtOrDefault(index)?.enable();

    public override void Dim(bool flag)
    {
        base.Dim(flag);
        _btnList.ForEach(button => button.Dim(_disabled || flag));
    }

    private void Choose(int index)
    {
        if (_btnList[index].GetSelect())
            return;

        // WarningIndex counts from 1 and index from 0: a WarningIndex of 3 asks first for index 2
        // and above, and 0 never asks. Until Apply runs, the old choice stays lit.
        if (!IsAllowed(index))
            Prompts.Notice(T_WINDOW_OPTIONS_WARNING_TITLE, (_ID_TextTable)Row.PreCheckFailDesc);
        else if (Row.WarningIndex >= 1 && index + 1 >= Row.WarningIndex)
            Prompts.Ask(T_WINDOW_OPTIONS_WARNING_TITLE, (_ID_TextTable)Row.WarningDesc, Apply);
        else
            Apply();

        void Apply()
        {
            Refresh(index);
            Report(index);
        }
    }
}
