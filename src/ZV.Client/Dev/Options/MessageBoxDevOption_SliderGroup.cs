/*
 * Turns a slider's fraction into a whole number between two limits and keeps it in
 * MessageBoxDevOption_Data. Call init and setInfo before setCurrent, which needs the title and the
 * range. Dragging then stores each number and hands it to the callback.
 */
namespace ZV.UI;

/// <summary>A developer option that is a whole number in a range. The number is remembered under the title.</summary>
public sealed class MessageBoxDevOption_SliderGroup : Component
{
    public Label Title = null!;
    public Label Min = null!;
    public Label Max = null!;
    public Label Current = null!;
    public Slider Slider = null!;

    private int _min;
    private int _max;
    private Action<int>? _callback;

    public void init(string title, int value)
    {
        Title.Text = title;
        MessageBoxDevOption_Data.init(title, value);
    }

    public void setInfo(int min, int max, Action<int>? callback)
    {
        (_min, _max, _callback) = (min, max, callback);
        (Min.Text, Max.Text) = ($"{min}", $"{max}");
    }

    public void setCurrent()
    {
        var value = MessageBoxDevOption_Data.getValue(Title.Text);
        // A range with no width gives 0 and avoids a division by zero. From 10 to 20, a value of
        // 15 gives 0.5.
        Slider.Set(_max > _min ? (float)(value - _min) / (_max - _min) : 0, notify: false);
        Current.Text = $"{value}";
    }

    public int _changeValueDisp()
    {
        // The cast drops the fraction: 0.58 of 0 to 10 gives 5.
        var value = (int)(Slider.Value * (_max - _min) + _min);
        Current.Text = $"{value}";
        return value;
    }

    public void _changeValue()
    {
        // Without a callback, neither the caption nor the stored number follows the slider.
        if (_callback is null)
            return;

        var value = _changeValueDisp();
        MessageBoxDevOption_Data.setValue(Title.Text, value);
        _callback(value);
    }

    private void OnSlid(float position) => _changeValue();
}
