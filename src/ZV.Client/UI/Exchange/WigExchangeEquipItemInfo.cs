namespace ZV.UI;

/// <summary>The armour that is to be exchanged.</summary>
public sealed class WigExchangeEquipItemInfo : ExchangeOffering
{
    private Label _lblItemName = null!;

    /// <summary>Null empties the slot.</summary>
    public void SetInfo(Item? item)
    {
        Show(0, item);
        _lblItemName.Text = "";
        if (item is not null)
            _lblItemName.ShowName(item.Data);
    }
}
