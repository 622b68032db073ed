namespace ZV;

/// <summary>The terms on which materials are exchanged.</summary>
public static class MaterialExchange
{
    public static CurrencyType CurrencyOf(Data_ItemExchangeETCInfo offer) =>
        CurrencyContainer.ConvertToCurrencyType((ZParamData_Ziv.CostType)offer.CostType, offer.CostSubType);

    /// <summary>What the currency, the material and the limit allow.</summary>
    public static int MostExchanges(Data_ItemExchangeETCInfo offer, int bought)
    {
        static int Times(int held, int price) => price > 0 ? held / price : short.MaxValue;
        var most = Math.Min(
            Times(Holdings.Of(CurrencyOf(offer)), offer.CostAmount),
            Times(Holdings.CountOf(offer.PriceParam), offer.PriceAmount)
        );
        return offer.BuyLimitValue > 0 ? Math.Min(most, offer.BuyLimitValue - bought) : most;
    }
}
