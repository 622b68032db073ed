namespace ZV.UI;

/// <summary>Asks how much of a currency to spend, from one to some limit.</summary>
public sealed class MessageBoxCounter : MessageBox
{
    private const int Min = 1;
    private const float SlotScale = 0.5f;
    private const float CountScale = 2.5f;

    private Label _minLabel = null!;
    private Label _maxLabel = null!;
    private ProgressBar _slider = null!;
    private WigCounter _counter = null!;
    private Transform _costSlotTr = null!;
    private Label _costLabel = null!;

    [Runtime]
    private ItemSlot _costSlot = null!;

    public void Init(string desc, int max, CurrencyType cost_type)
    {
        setDesc(desc);
        (_minLabel.Text, _maxLabel.Text) = ($"{Min}", $"{max}");
        _costSlot.SetInfo(cost_type, Holdings.Of(cost_type));
        _costSlot.SetScaleAtCountLabel(CountScale);
        _costLabel.Text = _costSlot.GetName();
        max = Math.Max(max, Min);
        _counter.SetOnClickBtnCallback(count => _slider.Value = (float)count / max);
        _counter.Set_MinMax(Min, max, Min);
    }

    public int GetCurrentValue() => _counter.GetCount();

    protected override void OnCreate()
    {
        base.OnCreate();
        _costSlot = ItemHelper.CreateItemSlot(_costSlotTr, SlotScale);
    }
}
