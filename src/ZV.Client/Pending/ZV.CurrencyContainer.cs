/*
 * Looks up cost type data for a CurrencyType; callers must handle null.
 */
namespace ZV;

public class CurrencyContainer
{
    public static Data_CostTypeInfo? GetCostTypeInfo(CurrencyType currencyType) => NotBuilt.Value<Data_CostTypeInfo?>();
}
