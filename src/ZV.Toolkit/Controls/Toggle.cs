namespace ZV.Toolkit;

/// <summary>
/// An on/off switch that a click flips. Siblings of one group, other than 0, let only one of them be on.
/// </summary>
public class Toggle : Behaviour
{
    [Authored]
    private bool _isOn;

    [Authored]
    public int Group { get; set; }

    /// <summary>Lets a click switch off the one toggle of a group that is on.</summary>
    [Authored]
    public bool AllowsNone { get; set; }

    /// <summary>Objects that are active exactly while the toggle is on: its mark, a tab's page.</summary>
    [Authored]
    public List<SceneObject> ShownWhenOn { get; set; } = [];

    [Authored]
    public List<SceneObject> ShownWhenOff { get; set; } = [];

    /// <summary>An element that is enabled exactly while the toggle is on.</summary>
    [Authored]
    public Element? Mark { get; set; }

    /// <summary>Gets one of the two colours with each change, where they are given.</summary>
    [Authored]
    public Element? Tinted { get; set; }

    [Authored]
    public Color? OnColor { get; set; }

    [Authored]
    public Color? OffColor { get; set; }

    /// <summary>Called with the new state. The state that a toggle starts in is not announced.</summary>
    public Action<bool>? Changed { get; set; }

    public bool Value
    {
        get => _isOn;
        set => Set(value, notify: true);
    }

    public void Set(bool on, bool notify)
    {
        if (_isOn == on)
            return;

        _isOn = on;
        if (on && Group != 0)
            SwitchOffSiblings(notify);
        Show();
        if (notify)
            Changed?.Invoke(on);
    }

    protected override void OnCreate() => Show();

    private void OnClick()
    {
        if (!_isOn || Group == 0 || AllowsNone)
            Value = !_isOn;
    }

    private void SwitchOffSiblings(bool notify)
    {
        foreach (var sibling in Transform.Parent?.Children ?? [])
        {
            if (sibling.GetComponent<Toggle>() is { } other && other != this && other.Group == Group)
                other.Set(false, notify);
        }
    }

    private void Show()
    {
        ShownWhenOff.ForEach(each => each.SetActive(!_isOn));
        ShownWhenOn.ForEach(each => each.SetActive(_isOn));
        Mark?.Enabled = _isOn;
        if ((_isOn ? OnColor : OffColor) is { } color)
            Tinted?.Color = color;
    }
}
