/*
 * Shows a price with a confirm button that works only if the price and any materials are met; the
 * derived box reuses it through Offer with its own material check.
 */
namespace ZV.UI;

/// <summary>Asks for the price of taking a jewel out of its socket.</summary>
public class MessageBoxJewelleryExtract : MessageBox
{
    private Picture _costIcon = null!;
    private Label _costLabel = null!;
    private Table _table = null!;

    public void Init(CurrencyType priceType, int itemID, int cost, string desc) =>
        Offer(priceType, itemID, cost, desc, true);

    protected void Offer(CurrencyType priceType, int itemID, int cost, string desc, bool hasMaterials)
    {
        setDesc(desc);
        var affordable = _table.ShowPrice(_costIcon, _costLabel, priceType, cost);
        if (priceType == CurrencyType.Item)
            _costIcon.ShowIcon(Design.GetData_Item(itemID)?.IconName);
        // Matters only when the button is disabled: short money is named first, and if the price
        // is affordable, materials must be what is lacking.
        var why = affordable ? T_SYSTEM_MESSAGE_NOT_ENOUGH_MATERIAL : T_MESSAGE_BOX_NOT_ENOUGH_MONEY;
        SetCallbackOpenFinished(() => setButtonEnabledWithColor(ButtonType._1, affordable && hasMaterials, why));
    }
}
