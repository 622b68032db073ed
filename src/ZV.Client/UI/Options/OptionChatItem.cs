namespace ZV.UI;

/// <summary>A language of the chat filter, with its off and on buttons.</summary>
public sealed class OptionChatItem : Component
{
    private Label _name = null!;
    private OptionButton _button_off = null!;
    private OptionButton _button_on = null!;
    private int _language_type = -1;

    public int GetLanguageType() => _language_type;

    public bool GetCurrentState() => _button_on.GetSelect();

    /// <param name="dim">The row cannot be switched off.</param>
    public void SetData(int language_type, string language_name, bool value, bool dim)
    {
        (_language_type, _name.Text) = (language_type, language_name);
        _button_off.SetCallback(_ => Show(false));
        _button_on.SetCallback(_ => Show(true));
        Show(value);
        if (dim)
            _button_off.disable();
    }

    private void Show(bool on)
    {
        _button_off.SetSelect(!on, labelColor: true);
        _button_on.SetSelect(on, labelColor: true);
    }
}
