namespace ZV.UI;

/// <summary>Asks how many passive points to buy.</summary>
public sealed class MessageBoxPurchasePassivePoint : MessageBox
{
    private const string LackingColor = "e2260c";

    private Label costInfoLabel = null!;
    private Label currentCostLabel = null!;
    private Label limiteLabel = null!;
    private Slider silder = null!;
    private SceneObject minusButton = null!;
    private SceneObject plusButton = null!;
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
        Choose(purchaseAblePoint);
        minusButton.OnTap(() => Choose(_currentCost > 1 ? _currentCost - 1 : _currentCost), replace: true);
        plusButton.OnTap(() => Choose(Math.Min(_currentCost + 1, _purchaseAblePoint)), replace: true);
        limiteLabel.Text =
            string.Format(T_MB_PASSIVE_PURCHASEPOINT_SUM.Text(), purchasePointSum)
            + "\n"
            + string.Format(T_MB_PASSIVE_PURCHASEABLEPOINT.Text(), purchaseAblePoint);
    }

    public int GetCost() => _currentCost;

    // The slider rests on steps, whose product with the maximum may fall just short of a whole number.
    public void ChangeSilderValue(float value) => Choose((int)MathF.Round(value * _purchaseAblePoint));

    private void Choose(int count)
    {
        _currentCost = count;
        silder.Set(_purchaseAblePoint > 0 ? (float)count / _purchaseAblePoint : 0, notify: false);
        var price = (ServicePrices.Of(_ID_ContentsCostInfo.CostPassivePoint) ?? new(0)).Times(count);
        currentCostLabel.Color = price.IsAffordable ? Color.White : Utility.hexToColor(LackingColor);
        currentCostLabel.Text = Formats.Grouped(price.Money);
        costInfoLabel.Text = $"{count}";
        minusButton.SetSteps(count > 1);
        plusButton.SetSteps(count < _purchaseAblePoint);
        setButtonEnabledWithColor(ButtonType._1, true);
        costTable.Reposition();
    }
}
