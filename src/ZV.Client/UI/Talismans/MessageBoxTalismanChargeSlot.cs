namespace ZV.UI;

/// <summary>Buys cells of one board page, each at the price of its place.</summary>
public sealed class MessageBoxTalismanChargeSlot : MessageBoxChargeSlot
{
    public void Init(
        string desc,
        string sub_desc,
        int current_value,
        int measurement,
        string measurement_name,
        int max,
        int page,
        CurrencyType cost_type,
        int cost
    ) =>
        Init(
            desc,
            sub_desc,
            current_value,
            measurement,
            measurement_name,
            max,
            cost_type,
            cost,
            page,
            MessageBoxChargeSlotType.Talisman
        );
}
