/*
 * Asks how many storage slots to buy and keeps the new size, the price and the slider in step with
 * the counter. Init stores the figures and sets the counter's range, and SetCount recomputes the
 * display for each count. Normal pricing goes by the step, the other kinds by each cell's place
 * across the pages. The opener reads the count and total when the player agrees.
 */
namespace ZV.UI;

/// <summary>Lets the player choose how many storage slots to buy. The opener does the buying.</summary>
public class MessageBoxChargeSlot : MessageBox
{
    private Label _currentValueLabel = null!;
    private Label _nextValueLabel = null!;
    private Label _measurement_curr = null!;
    private Label _measurement_next = null!;
    private ProgressBar _slider = null!;
    private Label _minLabel = null!;
    private Label _maxLabel = null!;
    private WigCounter _counter = null!;
    private Picture _costIcon = null!;
    private Label _costLabel = null!;
    private Table _costTable = null!;
    private MessageBoxChargeSlotType _kind;
    private CurrencyType _costType;
    private int _currentValue;
    private int _measurement;
    private int _max;
    private int _cost;
    private int _page;
    private int _currTotalCost;

    /// <summary>
    /// Fixes the page at 1, where PriceOfCells adds no cells of earlier pages.
    /// </summary>
    public void Init(
        string desc,
        string subDesc,
        int current,
        int step,
        string unit,
        int max,
        CurrencyType currency,
        int cost,
        MessageBoxChargeSlotType kind
    ) => Init(desc, subDesc, current, step, unit, max, currency, cost, 1, kind);

    public void Init(
        string desc,
        string subDesc,
        int current,
        int step,
        string unit,
        int max,
        CurrencyType currency,
        int cost,
        int page,
        MessageBoxChargeSlotType kind
    )
    {
        setDesc(desc);
        _currentValue = current;
        _measurement = step;
        _max = max;
        _costType = currency;
        _cost = cost;
        _page = page;
        _kind = kind;
        _measurement_curr.Text = _measurement_next.Text = unit;
        _currentValueLabel.Text = _minLabel.Text = $"{current}";
        _maxLabel.Text = $"{max}";
        _costIcon.ShowCoin(currency);
        _counter.SetOnClickBtnCallback(SetCount);
        // The steps needed to reach the maximum, rounded up: from 95 to 120 by 10 is (25 + 9) / 10
        // = 3. The outer Math.Max keeps one step selectable when nothing is left, the inner one
        // prevents a division by zero.
        _counter.Set_MinMax(1, Math.Max(1, (max - current + step - 1) / Math.Max(1, step)), 1);
        // Draws the first price and size when the box has opened, without waiting for a click on
        // the counter.
        SetCallbackOpenFinished(() => SetCount(GetCount()));
    }

    public int GetCount() => _counter.GetCount();

    /// <summary>
    /// The price from the latest SetCount, and 0 until that has first run.
    /// </summary>
    public int GetTotalCost() => _currTotalCost;

    private void SetCount(int count)
    {
        if (_kind == MessageBoxChargeSlotType.None)
            return;

        var byStep = _kind == MessageBoxChargeSlotType.Normal;
        // The last step may be partial: 95 + 10 * 3 is cut to a maximum of 120. The outer Math.Max
        // stops the size from shrinking if it already exceeds the maximum. The other kinds add one
        // cell per count.
        var next = byStep
            ? Math.Max(_currentValue, Math.Min(_currentValue + _measurement * count, _max))
            : _currentValue + count;
        // For cells, _cost is added once on top of their prices; SlotPurchase passes 0 for it.
        _currTotalCost = byStep
            ? ServicePrices.ForSteps(_cost, count, _measurement, _max - _currentValue)
            : _cost + PriceOfCells(count);
        _nextValueLabel.Text = $"{next}";
        _costLabel.ShowNeed(_currTotalCost, Holdings.Of(_costType) >= _currTotalCost);
        // The cast comes first, so this is no integer division: 2 steps of 10 with 40 left give
        // 0.5.
        _slider.Value = (float)count * _measurement / Math.Max(1, _max - _currentValue);
        _costTable.Reposition();
    }

    private int PriceOfCells(int count)
    {
        // Counts the cells of the earlier pages as well, since the price depends on the overall
        // place: page 3 with 20 cells a page and 5 open gives 5 + 20 * 2 = 45.
        var open = _currentValue + _max * (_page - 1);
        return _kind == MessageBoxChargeSlotType.Talisman
            ? TalismanPrices.ForCells(open, count)
            : JewelPrices.ForCells(open, count);
    }
}
