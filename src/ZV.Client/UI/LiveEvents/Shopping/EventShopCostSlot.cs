/*
 * Shows the player's holding of one thing that the shop takes, converting the record's type and
 * parameter to a currency first.
 */
namespace ZV.UI;

/// <summary>How much the player holds of something that an event's shop takes.</summary>
public sealed class EventShopCostSlot : RecordCell<WigShop.EventCostTypeSlotCellData>
{
    private ItemSlot _itmeSlot = null!;

    /// <summary>
    /// Items are counted by param, while for other currencies param has no effect.
    /// EventShopGoodsSlot uses this as well to decide which prices to dim.
    /// </summary>
    public static int Held(CurrencyType currency, int param) =>
        currency == CurrencyType.Item ? Holdings.CountOf(param) : Holdings.Of(currency);

    protected override void Draw(WigShop.EventCostTypeSlotCellData record)
    {
        var currency = CurrencyContainer.ConvertToCurrencyType((CostType)record.type, record.param);
        var amount = Held(currency, record.param);
        _itmeSlot.ShowGoods(currency, record.param, amount);
        if (currency == CurrencyType.Item)
            _itmeSlot.SetCountLabelZeroDisplay(amount);
    }
}
