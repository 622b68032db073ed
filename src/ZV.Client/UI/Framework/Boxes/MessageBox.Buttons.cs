namespace ZV.UI;

public partial class MessageBox
{
    protected readonly Dictionary<ButtonType, MessageBoxButton> _buttons = [];
    protected Grid? _buttonGrid = null;

    [Runtime]
    private MessageBoxButton? _clickedButton;

    /// <summary>By custom the first button confirms and the second refuses.</summary>
    public enum ButtonType
    {
        None,
        _1,
        _2,
        _3,
        _4,
        _5,
        MAX,
    }

    /// <summary>Shows the buttons up to that number.</summary>
    public void SetButtonCount(int count)
    {
        foreach (var (type, button) in _buttons)
            button.SetShown((int)type <= count);
        _buttonGrid?.Reposition();
    }

    public void setButtonInfo(ButtonType type, Action? callback) => ButtonOf(type)?.setCallback(callback);

    public void setButtonInfo(ButtonType type, string? label, Action? callback = null)
    {
        ButtonOf(type)?.setLabel(label);
        setButtonInfo(type, callback);
    }

    public void setButtonInfo(ButtonType type, _ID_TextTable label, Action? callback = null) =>
        setButtonInfo(type, label.Text(), callback);

    /// <summary>Fills the two buttons of a question.</summary>
    public void SetButtons(
        Action? confirmed,
        Action? canceled = null,
        _ID_TextTable confirm = T_COMMON_CONFIRM,
        _ID_TextTable cancel = T_COMMON_CANCEL
    )
    {
        setButtonInfo(ButtonType._1, confirm, confirmed);
        setButtonInfo(ButtonType._2, cancel, canceled);
    }

    /// <param name="why">What a touch on the grey button says: mostly that the price is too high.</param>
    public void setButtonEnabledWithColor(
        ButtonType type,
        bool enabled,
        _ID_TextTable why = T_MESSAGE_BOX_NOT_ENOUGH_MONEY
    ) => HandlerOf(type)?.SetUsable(enabled, why: why);

    /// <summary>Replaces the click with a sound that follows the button's action.</summary>
    public void SetButtonSound(ButtonType type, string soundName)
    {
        HandlerOf(type)?.UseSound = false;
        ButtonOf(type)?.SetButtonSound(soundName);
    }

    /// <summary>What the enter key does.</summary>
    public void PressMainButton()
    {
        if (IsActived)
            Press(EnterButton);
    }

    /// <summary>Acts as a touch on the button, unless it is disabled.</summary>
    protected void Press(ButtonType type)
    {
        if (HandlerOf(type) is { Enabled: true } handler)
            handler.OnClick();
    }

    private MessageBoxButton? ButtonOf(ButtonType type) => _buttons.GetValueOrDefault(type);

    private ButtonHandler? HandlerOf(ButtonType type) => ButtonOf(type)?.GetComponent<ButtonHandler>();

    private void HookButtons()
    {
        foreach (var button in GetComponentsInChildren<MessageBoxButton>(includeInactive: true))
        {
            _buttons.Add(button.Type, button);
            button.SceneObject.OnTap(() => OnButtonClicked(button));
        }

        ListenToButtons(false);
    }

    // A button that the caller has disabled stays so.
    private void ListenToButtons(bool listen)
    {
        foreach (var type in _buttons.Keys)
        {
            if (HandlerOf(type) is { } handler)
                handler.Enabled = listen && handler.IsEnabled;
        }
    }

    private void OnButtonClicked(MessageBoxButton button)
    {
        if (button.Type != ButtonType.None)
            _clickedButton = button;
        ListenToButtons(false);
        _CloseBoxDone();
    }
}
