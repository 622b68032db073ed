namespace ZV.UI;

/// <summary>The icon and the price of a box, side by side.</summary>
public readonly record struct CostLine(Picture Icon, Label Label, Table Table)
{
    /// <param name="check">A price that the player cannot pay turns red and disables the first button.</param>
    public void Show(MessageBox box, CurrencyType currency, int price, bool check)
    {
        Icon.ShowCoin(currency);
        Label.Text = Formats.Grouped(price);
        Table.Reposition();
        if (!check)
            return;

        var affordable = Holdings.Of(currency) >= price;
        Label.Color = Formats.PriceColor(affordable);
        box.setButtonEnabledWithColor(MessageBox.ButtonType._1, affordable);
    }
}
