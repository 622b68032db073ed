/*
 * Converts between a list of ticks and a bit mask in which tick i owns bit i. Zero therefore means
 * that all are on, and reordering the list changes what a stored value means.
 */
namespace ZV.UI;

/// <summary>Several ticks as one number, with a bit set for each one that is off.</summary>
public sealed class OptionToggle : Behaviour
{
    private List<Toggle> ToggleList = [];
    private Action<int>? _touchedCallback;

    public void SetCallback(Action<int>? callback) => _touchedCallback = callback;

    public void SetLabel(List<string> captions)
    {
        foreach (var (toggle, caption) in ToggleList.Zip(captions))
            toggle.SceneObject.Part<Label>("Label").Text = caption;
    }

    public void SetValues(int value)
    {
        // A value of 5 (binary 101) turns ticks 0 and 2 off and leaves tick 1 on. With notify off,
        // showing a value is not reported as a change.
        foreach (var (i, toggle) in ToggleList.Index())
            toggle.Set((value & (1 << i)) == 0, notify: false);
    }

    public void Dim(bool flag)
    {
        foreach (var toggle in ToggleList)
        {
            toggle.GetComponent<Element>()?.Alpha = flag ? 0.4f : 1;
            toggle.GetComponent<TouchBox>()?.Enabled = !flag;
        }
    }

    protected override void OnCreate()
    {
        foreach (var toggle in ToggleList)
            toggle.Changed += _ =>
                _touchedCallback?.Invoke(ToggleList.Index().Sum(each => each.Item.Value ? 0 : 1 << each.Index));
    }
}
