namespace ZV.Toolkit;

/// <summary>Hands an object's pointer events to methods that a layout, or code on another object, names.</summary>
public sealed class PointerEvents : Component
{
    public Action? Clicked { get; set; }
    public Action? Pressed { get; set; }
    public Action? Released { get; set; }

    /// <summary>With true when the object is pressed, with false when something else is.</summary>
    public event Action<bool>? SelectionChanged;

    private void OnClick() => Clicked?.Invoke();

    private void OnPress(bool isPressed) => (isPressed ? Pressed : Released)?.Invoke();

    private void OnSelect(bool isSelected) => SelectionChanged?.Invoke(isSelected);
}
