/*
 * Keeps one choice's position, caption and callback, and shows the check mark when select names
 * that same position.
 */
namespace ZV.UI;

/// <summary>One choice of a developer option.</summary>
public sealed class MessageBoxDevOption_Button : Component
{
    public Label ButtonName = null!;
    public SceneObject CheckGO = null!;

    /// <summary>
    /// No list position is -1, so an unfilled button stays unchecked.
    /// </summary>
    private int _index = -1;
    private Action? _callback;

    public void setInfo(int index, string name, Action? callback) =>
        (_index, ButtonName.Text, _callback) = (index, name, callback);

    public void select(int index) => CheckGO.SetActive(index == _index);

    public void _onClick() => _callback?.Invoke();

    protected override void OnCreate() => CheckGO.SetActive(false);
}
