namespace ZV.UI;

/// <summary>Asks how much of a currency to spend, from one to some limit.</summary>
public sealed class MessageBoxCounter : MessageBox
{
    private const int Min = 1;
    private const float SlotScale = 0.5f;
    private const float CountScale = 2.5f;

    private Label _currentValueLabel = null!;
    private Label _minLabel = null!;
    private Label _maxLabel = null!;
    private ProgressBar _slider = null!;
    private SceneObject _minusButton = null!;
    private SceneObject _plusButton = null!;
    private Transform _costSlotTr = null!;
    private Label _costLabel = null!;

    [Runtime]
    private ItemSlot _costSlot = null!;
    private int _currentValeu;
    private int _max;

    public void Init(string desc, int max, CurrencyType cost_type)
    {
        setDesc(desc);
        (_max, _minLabel.Text, _maxLabel.Text) = (max, $"{Min}", $"{max}");
        _costSlot.SetInfo(cost_type, Holdings.Of(cost_type));
        _costSlot.SetScaleAtCountLabel(CountScale);
        _costLabel.Text = _costSlot.GetName();
        SetValue(Min);
    }

    public int GetCurrentValue() => _currentValeu;

    protected override void OnCreate()
    {
        base.OnCreate();
        _costSlot = ItemHelper.CreateItemSlot(_costSlotTr, SlotScale);
        _plusButton.OnTap(() => SetValue(_currentValeu + 1));
        _minusButton.OnTap(() => SetValue(_currentValeu - 1));
    }

    private void SetValue(int value)
    {
        var max = Math.Max(_max, Min);
        _currentValeu = Math.Clamp(value, Min, max);
        _currentValueLabel.Text = $"{_currentValeu}";
        _slider.Value = (float)_currentValeu / max;
        _minusButton.SetSteps(_currentValeu > Min);
        _plusButton.SetSteps(_currentValeu < max);
    }
}
