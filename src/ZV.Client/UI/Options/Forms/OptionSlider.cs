/*
 * Keeps a whole number from 0 to 100 in a slider that holds it as a fraction. The slider is the
 * only store: the counter and the label are refreshed from it.
 */
namespace ZV.UI;

/// <summary>A slider from 0 to 100, with a step button at either end.</summary>
public sealed class OptionSlider : Behaviour
{
    private const int Top = 100;

    private Slider _slider = null!;
    private WigCounter _counter = null!;
    private Label _valueLabel = null!;
    private Action<int>? _touchedCallback;

    /// <summary>
    /// Rounds to the nearest step, so 0.256 reads as 26, not 25.
    /// </summary>
    private int Value => (int)MathF.Round(_slider.Value * Top);

    public void SetCallback(Action<int>? callback) => _touchedCallback = callback;

    public void SetValue(int value)
    {
        // The cast avoids integer division, which would turn 35 / 100 into 0.
        _slider.Value = (float)value / Top;
        ShowValue();
    }

    protected override void OnCreate()
    {
        _counter.Set_MinMax(0, Top, Value);
        _counter.SetOnClickBtnCallback(SetValue);
        _slider.Changed += _ =>
        {
            ShowValue();
            _touchedCallback?.Invoke(Value);
        };
    }

    private void ShowValue()
    {
        _counter.SetCount(Value);
        _valueLabel.Text = $"{Value}";
    }
}
