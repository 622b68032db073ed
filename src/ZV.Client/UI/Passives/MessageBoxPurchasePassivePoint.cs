namespace ZV.UI;

/// <summary>Asks how many passive points to buy.</summary>
public sealed class MessageBoxPurchasePassivePoint : MessageBox
{
    private Label currentCostLabel = null!;
    private Label limiteLabel = null!;
    private Slider silder = null!;
    private WigCounter counter = null!;
    private Picture iconTex = null!;
    private Table costTable = null!;

    private int _purchaseAblePoint;

    /// <summary>The chosen count of points, not their price.</summary>
    private int _currentCost;

    public void Init(int purchaseAblePoint, int purchasePointSum)
    {
        _purchaseAblePoint = purchaseAblePoint;
        silder.Steps = purchaseAblePoint + 1;
        iconTex.ShowCoin(CurrencyType.Dia);
        counter.SetOnClickBtnCallback(Choose);
        counter.Set_MinMax(1, purchaseAblePoint, purchaseAblePoint);
        limiteLabel.Text =
            T_MB_PASSIVE_PURCHASEPOINT_SUM.Text(purchasePointSum)
            + "\n"
            + T_MB_PASSIVE_PURCHASEABLEPOINT.Text(purchaseAblePoint);
    }

    public int GetCost() => _currentCost;

    // The slider rests on steps, whose product with the maximum may fall just short of a whole number. Unlike
    // the counter, it goes down to 0.
    public void ChangeSilderValue(float value)
    {
        counter.SetCount((int)MathF.Round(value * _purchaseAblePoint));
        Choose(counter.GetCount());
    }

    private void Choose(int count)
    {
        _currentCost = count;
        silder.Set(_purchaseAblePoint > 0 ? (float)count / _purchaseAblePoint : 0, notify: false);
        var price = (ServicePrices.Of(_ID_ContentsCostInfo.CostPassivePoint) ?? new(0)).Times(count);
        currentCostLabel.ShowNeed(price.Money, price.IsAffordable);
        setButtonEnabledWithColor(ButtonType._1, true);
        costTable.Reposition();
    }
}
