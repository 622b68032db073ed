namespace ZV.UI;

/// <summary>Asks before a page is rolled anew.</summary>
public sealed class MessageBoxSpellPatternSeal : MessageBox
{
    private Picture _costIcon = null!;
    private Label _costLabel = null!;
    private Table _table = null!;
    private SceneObject _mileageIcon = null!;
    private Label _mileageLabel = null!;

    public void Init(CurrencyType currency, int itemID, int price, string text)
    {
        setDesc(text);
        _costIcon.ShowIcon(GoodsLook.Of(currency, itemID)?.Icon);
        _costLabel.Text = Formats.Grouped(price);
        var mileage = SpellPatternPrices.MileageFor(currency, price);
        _mileageIcon.SetActive(mileage > 0);
        _mileageLabel.Show(mileage > 0 ? $"+ {Formats.Grouped(mileage)}" : null);
        _table.Reposition();
    }
}
