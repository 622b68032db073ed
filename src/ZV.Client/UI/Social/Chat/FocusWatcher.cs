namespace ZV.UI;

/// <summary>Tells when the input on its node is entered and left.</summary>
public sealed class FocusWatcher : Behaviour
{
    public Action<bool>? FocusChanged { get; set; }

    public void OnSelect(bool selected) => FocusChanged?.Invoke(selected);
}
