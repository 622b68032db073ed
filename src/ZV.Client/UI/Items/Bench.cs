namespace ZV.UI;

/// <summary>Shields, names and prices as the panels that work on items and cards use them.</summary>
internal static class Bench
{
    public static void RaiseShield() => Manager.Instance.ShowShield(Constants.DEPTH_POWERSAVEMODE, alphaZero: true);

    /// <summary>Hands the shield back to the windows and boxes that are open.</summary>
    public static void LowerShield()
    {
        Manager.Instance.HideShield();
        Manager.Instance.RefreshShieldHelper();
    }

    public static EscapeListenerInfo? SwallowBackKey() => BackKey.Listen(new EmptyEscapeListener());

    public static void ShowName(Label label, Data_Item row) =>
        (label.Text, label.Color) = (Names.Item(row.ID), Formats.GradeColor(row.Grade));

    /// <summary>Fills a price line, and tells whether the player can pay.</summary>
    public static bool ShowPrice(Picture icon, Label label, Table line, CurrencyType currency, int price, bool check)
    {
        var affordable = !check || Holdings.Of(currency) >= price;
        icon.ShowCoin(currency);
        (label.Text, label.Color) = (Formats.Grouped(price), Formats.PriceColor(affordable));
        line.Reposition();
        return affordable;
    }

    public static void CloseDetails(bool have, bool equip)
    {
        if (have)
            DetailPopups.Close(DetailPopups.Have);
        if (equip)
            DetailPopups.Close(DetailPopups.Worn);
    }

    public static ItemDetailInfo? ShowEquipment(Item item, ItemDetailInfo.DISPLAY_MODE mode, Action changed)
    {
        var side = item.IsEquipped() ? DetailPopups.Worn : DetailPopups.Have;
        DetailPopups.CloseBagPopups();
        var popup = DetailPopups.ShowEquipment(side, item, mode);
        popup?.SetCloseCallback(changed);
        popup?.SetRefreshCallback(changed);
        return popup;
    }
}
