namespace ZV.UI;

/// <summary>A slider from 0 to 100, with a step button at either end.</summary>
public sealed class OptionSlider : Behaviour
{
    private const float Top = 100;

    private Slider _slider = null!;
    private SceneObject _plusBtn = null!;
    private SceneObject _minusBtn = null!;
    private Label _valueLabel = null!;
    private Action<int>? _touchedCallback;

    private int Value => (int)MathF.Round(_slider.Value * Top);

    public void SetCallback(Action<int>? callback) => _touchedCallback = callback;

    public void SetValue(int value)
    {
        _slider.Value = value / Top;
        _valueLabel.Text = $"{Value}";
    }

    protected override void OnCreate()
    {
        _plusBtn.OnTap(() => SetValue(Value + 1));
        _minusBtn.OnTap(() => SetValue(Value - 1));
        _slider.Changed += _ =>
        {
            _valueLabel.Text = $"{Value}";
            _touchedCallback?.Invoke(Value);
        };
    }
}
