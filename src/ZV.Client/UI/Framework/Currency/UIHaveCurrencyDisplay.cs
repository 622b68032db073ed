namespace ZV.UI;

/// <summary>A row of purses that grows to the left, the last of them at the row's own position.</summary>
public sealed class UIHaveCurrencyDisplay : Component
{
    private readonly List<CurrencyData> _createdTypes = [];
    private SceneObject _prefabUI = null!;
    private List<CurrencyData> _currencyList = [];
    private int _UIWidth = 200;

    public void AddType(CurrencyData data, bool reposition = true)
    {
        var purse = _prefabUI.CopyAs<WigNewCurrencyUI>(Transform);
        purse.SceneObject.Name = $"HaveCurrency_{data.CurrencyType}";
        purse.SetCurrencyType(data.CurrencyType, data.ItemID);
        _createdTypes.Add(data);
        if (reposition)
            PositionRecalculate();
    }

    public void PositionRecalculate()
    {
        float x = 0;
        foreach (var purse in Enumerable.Reverse(GetWigNewCurrencyUIs()))
        {
            purse.Transform.LocalPosition = new(x, 0, 0);
            if (purse.Enabled && purse.IsShown())
                x -= _UIWidth;
        }
    }

    public List<CurrencyData> GetCreatedTypeList() => [.. _createdTypes];

    public WigNewCurrencyUI[] GetWigNewCurrencyUIs() =>
        GetComponentsInChildren<WigNewCurrencyUI>(includeInactive: true);

    protected override void OnCreate()
    {
        _currencyList.ForEach(data => AddType(data, reposition: false));
        PositionRecalculate();
    }

    /// <summary>What one purse shows: a currency, or an item by its name.</summary>
    [Authored]
    public sealed class CurrencyData
    {
        public CurrencyType CurrencyType;
        public string ItemID = "";
    }
}
