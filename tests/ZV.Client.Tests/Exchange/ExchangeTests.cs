/*
 * Checks that the number of possible exchanges is the smallest of what gold, material and the
 * remaining purchase limit allow.
 */
namespace ZV.Tests;

public sealed class ExchangeTests : ItemTest
{
    /// <summary>
    /// With 1050 gold, two materials per exchange and a limit of 8: 7 materials allow 3, 6 already
    /// bought leave 2, a price of 600 allows 1, and a price of 0 puts no bound on gold, so the
    /// limit of 8 decides.
    /// </summary>
    [Theory]
    [InlineData(100, 7, 5, 3)]
    [InlineData(100, 99, 6, 2)]
    [InlineData(600, 99, 0, 1)]
    [InlineData(0, 99, 0, 8)]
    public void AnExchangeIsBoundByMoneyMaterialAndLimit(int price, int materials, int bought, int most)
    {
        Give(CurrencyType.Gold, 1050);
        Data_ItemExchangeETCInfo offer = new()
        {
            CostType = (int)CostType.CT_Gold,
            CostAmount = price,
            PriceParam = Own("Material_enchant_stone_M_Wea", materials).ZParamID,
            PriceAmount = 2,
            BuyLimitValue = 8,
        };
        Assert.Equal(most, MaterialExchange.MaxExchanges(offer, bought));
    }
}
