namespace ZV;

/// <summary>The terms on which materials are exchanged.</summary>
public static class MaterialExchange
{
    public static Price PriceOf(Data_ItemExchangeETCInfo offer) =>
        Price.In(offer.CostType, offer.CostSubType, offer.CostAmount) with
        {
            Materials = [(offer.PriceParam, offer.PriceAmount)],
        };

    /// <summary>What the currency, the material and the limit allow.</summary>
    public static int MaxExchanges(Data_ItemExchangeETCInfo offer, int bought)
    {
        var most = Math.Min(PriceOf(offer).TimesAffordable, short.MaxValue);
        return offer.BuyLimitValue > 0 ? Math.Min(most, offer.BuyLimitValue - bought) : most;
    }
}
