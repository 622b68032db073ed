/*
 * Drives the strip at the top of a window: it shows the window's name, puts the previous window's
 * name and an arrow before it when there is one, and passes taps on to the owning WindowBase.
 * OnCreate wires the buttons and records where the name was laid out; showing and hiding the
 * previous name both measure from that position. The first title that is set pushes out the
 * laid-out one, which is remembered and put back when the window is closed through this frame.
 */
namespace ZV.UI;

/// <summary>
/// A window's title bar: its name, the name of the window that it came from, and the back, help and close buttons.
/// </summary>
public sealed class WindowFrame : Behaviour
{
    private const float ArrowGap = 20;

    public SceneObject? objCloseButton;
    public SceneObject? objBackButton;

    private Label? _labelPreWindowName = null;
    private Label? _labelWindowName = null;
    private Sprite? _spriteBackArrow = null;
    private SceneObject? _helpBtn = null;

    private Func<_ID_Advice>? _helpAdviceIDSetter;
    private Vector3 _originalNamePos;

    public string WinName
    {
        get => _labelWindowName?.Text ?? "";
        set
        {
            if (_labelWindowName == null)
            {
                Logger.error("WindowFrame::_labelWindowName 가 셋팅되어 있지 않음");
                return;
            }

            // Only the first replacement saves the laid-out text; later titles must not overwrite
            // it.
            if (WinOriginalName == "")
                WinOriginalName = _labelWindowName.Text;
            _labelWindowName.Text = value;
        }
    }

    /// <summary>The laid-out title; empty until another one has been set.</summary>
    public string WinOriginalName { get; private set; } = "";

    public string? ActivePreWindowName
    {
        set
        {
            if (string.IsNullOrEmpty(value))
                HidePreviousName();
            else if (_labelPreWindowName != null)
                ShowPreviousName(_labelPreWindowName, value);
        }
    }

    /// <summary>
    /// A setter wins over the ID stored in the help button's link. OnTouchHelp writes the result
    /// back into that link, so the last answer stays there once the setter is removed.
    /// </summary>
    public _ID_Advice HelpAdviceID =>
        _helpAdviceIDSetter?.Invoke() ?? _helpBtn?.GetComponent<QuickLink>()?.AdviceID ?? default;

    /// <summary>
    /// The search starts at the parent, so a frame without a parent has no window.
    /// </summary>
    private WindowBase? Window => Transform.Parent?.GetComponentInParent<WindowBase>();

    public void SetActiveTitleBackButton(bool active)
    {
        objBackButton?.GetComponent<ButtonHandler>()?.IsEnabled = active;
        objBackButton?.GetComponent<Element>()?.Enabled = active;
    }

    public void SetActiveHelperIcon(bool active) => _helpBtn?.SetActive(active);

    public void EnableCloseButton(bool is_enable) => objCloseButton?.SetActive(is_enable);

    public void SetHelpAdviceIDSetter(Func<_ID_Advice>? setter) => _helpAdviceIDSetter = setter;

    public void OnTouchClose() => CloseWindow(backClose: false);

    public void OnTouchBack() => CloseWindow(backClose: true);

    protected override void OnCreate()
    {
        if (objCloseButton != null)
            objCloseButton.OnTap(OnTouchClose);
        if (objBackButton != null)
            objBackButton.OnTap(OnTouchBack, offset: false);
        if (_helpBtn != null)
            _helpBtn.OnTap(OnTouchHelp);

        // Must be read before HidePreviousName, which moves the name back to this position.
        _originalNamePos = _labelWindowName?.Transform.LocalPosition ?? default;
        _labelWindowName?.Overflow = Overflow.ResizeFreely;
        _labelPreWindowName?.Overflow = Overflow.ResizeFreely;
        HidePreviousName();
    }

    private void HidePreviousName()
    {
        _labelPreWindowName?.Enabled = false;
        _labelPreWindowName?.Text = "";
        _spriteBackArrow?.Enabled = false;
        _labelWindowName?.Transform.LocalPosition = _originalNamePos;
    }

    private void ShowPreviousName(Label label, string name)
    {
        label.Enabled = true;
        label.Transform.LocalPosition = _originalNamePos;
        label.Text = name;
        if (_spriteBackArrow == null)
            return;

        // The text has to be set before its printed size is read. With the name laid out at 10 and
        // a previous name 90 wide, the arrow goes to 10 + 90 + 20 = 120, and with an arrow 30 wide
        // the window's name starts at 150.
        var arrowX = _originalNamePos.X + label.PrintedSize.X + ArrowGap;
        _spriteBackArrow.Enabled = true;
        _spriteBackArrow.Transform.SetLocalPositionX(arrowX);
        _labelWindowName?.Transform.SetLocalPositionX(arrowX + _spriteBackArrow.Width);
    }

    private void CloseWindow(bool backClose)
    {
        Window?.Close(backClose);
        if (WinOriginalName != "")
            _labelWindowName?.Text = WinOriginalName;
    }

    private void OnTouchHelp()
    {
        if (WorldScreen.Main is not { } screen || _helpBtn?.GetComponent<QuickLink>() is not { } link)
            return;

        link.AdviceID = HelpAdviceID;
        link.Link(screen.GetWindowManager(), Window?.eWindowID ?? WinID.NONE);
    }
}
