/*
 * Draws one choice and passes taps to its owner. A tap does not select the button: it hands the
 * button to the callback, and the owner then calls SetSelect.
 */
namespace ZV.UI;

/// <summary>One of several choices, lit while it is the chosen one.</summary>
public sealed class OptionButton : Behaviour
{
    private const string ChosenColor = "171717";

    private SceneObject _selectGO = null!;
    private Label _label = null!;
    private Action<OptionButton>? _touchedCallback;
    private bool _disabled;

    public void SetCallback(Action<OptionButton>? callback) => _touchedCallback = callback;

    public void SetLabel(string label) => _label.Text = label;

    public void SetSelect(bool select, bool labelColor)
    {
        _selectGO.SetActive(select);
        if (labelColor)
            SetLabelColor(select);
    }

    public void SetLabelColor(bool select) => _label.Tint = select ? ChosenColor : Formats.Unchosen;

    /// <summary>
    /// The mark's active flag is itself the stored selection, so hiding the mark by other means
    /// would deselect the button.
    /// </summary>
    public bool GetSelect() => _selectGO.ActiveSelf;

    public void disable() => SetDisabled(true);

    public void enable() => SetDisabled(false);

    /// <summary>A dimmed button still answers.</summary>
    public void Dim(bool flag) =>
        GetComponent<Element>()?.Alpha =
            _disabled ? 0.25f
            : flag ? 0.55f
            : 1;

    protected override void OnCreate() => SceneObject.OnTap(() => _touchedCallback?.Invoke(this));

    private void SetDisabled(bool disabled)
    {
        // Must be set before Dim, which reads it: a disabled button stays at 0.25 whatever flag is
        // passed.
        _disabled = disabled;
        GetComponent<TouchBox>()?.Enabled = !disabled;
        Dim(false);
    }
}
