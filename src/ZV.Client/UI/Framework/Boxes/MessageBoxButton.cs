namespace ZV.UI;

/// <summary>A button of a message box. It closes the box, and then runs its action.</summary>
public sealed class MessageBoxButton : Component
{
    public MessageBox.ButtonType type;

    private Action? _clicked;
    private string _buttonSoundName = "";

    public MessageBox.ButtonType Type => type;

    public void setLabel(string? text)
    {
        if (GetComponentInChildren<Label>(includeInactive: true) is not { } label)
            return;

        if (!string.IsNullOrEmpty(text))
            label.GetComponent<LabelSetter>().DestroyNow();
        label.Text = text ?? "";
    }

    public void setCallback(Action? callback) => _clicked = callback;

    public void SetButtonSound(string soundName) => _buttonSoundName = soundName;

    public void triggerCallback()
    {
        if (_clicked is null)
            return;

        _clicked();
        if (_buttonSoundName != "")
            SoundHelper.startSound(_buttonSoundName, Transform.Position);
    }
}
