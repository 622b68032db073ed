namespace ZV.UI;

/// <summary>The four dragon bloods of a synthesis.</summary>
public sealed class WigExchangeImmortalDBInfo : ExchangeOffering
{
    public void SetInfo(IEnumerable<Item?> bloods)
    {
        foreach (var (place, blood) in bloods.Index())
            Show(place, blood);
    }
}
