/*
 * Keeps a count within its bounds and reports it to a callback. Buttons and typing both end in
 * _Refresh, which clamps the count, sets which buttons can be used, calls the callback and then
 * rewrites the text field. Input_Data supplies the bounds and the callback.
 */
namespace ZV.UI;

/// <summary>A number between two bounds, which can be stepped or typed.</summary>
public sealed class WigCheatCounter : Widget
{
    private SceneObject _btnMinus = null!;
    private SceneObject _btnPlus = null!;
    private SceneObject _btnMin = null!;
    private SceneObject _btnMax = null!;
    private TextInput _CounterInputField = null!;
    private int _cur_count = 1;
    private int _min_count = 1;
    private int _max_count = 5;
    private Action<int>? _callback_count_change;

    public void Input_Data(int min, int max, Action<int>? callback)
    {
        // Stored before Set_MinMax, so the new callback hears the clamped count at once.
        _callback_count_change = callback;
        Set_MinMax(min, max, _cur_count);
    }

    public void Set_MinMax(int min, int max, int current)
    {
        (_min_count, _max_count) = (min, max);
        _Refresh(current);
    }

    /// <summary>Either way the counter is left at zero, with nowhere to go until it has bounds again.</summary>
    public void UpdateEnable(bool enabled) => Set_MinMax(0, 0, 0);

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnMinus.OnTap(() => Step(-1));
        _btnPlus.OnTap(() => Step(1));
        _btnMin.OnTap(() => _Refresh(_min_count));
        _btnMax.OnTap(() => _Refresh(_max_count));
        _CounterInputField.Changed = OnTyped;
    }

    private void OnTyped(string text) => Step(0);

    /// <summary>
    /// Counts from the text in the field, not from _cur_count; text that does not parse as an int
    /// changes nothing.
    /// </summary>
    private void Step(int change)
    {
        if (int.TryParse(_CounterInputField.Text, out var typed))
            _Refresh((long)typed + change);
    }

    private void _Refresh(long count)
    {
        // The maximum wins if the bounds cross. With bounds 1 and 5, a typed 9 becomes 5. The
        // count arrives as a long so that int.MaxValue plus 1 is clamped instead of wrapping.
        _cur_count = (int)Math.Min(Math.Max(count, _min_count), _max_count);
        _btnMin.SetUsable(_cur_count > _min_count);
        _btnMinus.SetUsable(_cur_count > _min_count);
        _btnMax.SetUsable(_cur_count < _max_count);
        _btnPlus.SetUsable(_cur_count < _max_count);
        _callback_count_change?.Invoke(_cur_count);

        // Showing the number must not count as typing it.
        _CounterInputField.Changed = null;
        _CounterInputField.Text = $"{_cur_count}";
        _CounterInputField.Changed = OnTyped;
    }
}
