/*
 * Checks a waiting relic's price: the rows fit 1 plus the whole part of 100 × secondsLeft / 36000,
 * so 18000 gives 51.
 */
namespace ZV.Tests;

public sealed class RelicsTests()
    : ItemTest("RelicOpenInfo: [{ ItemID: Random_Relic_01, OpenAmount: 100, OpenHour: 10 }]")
{
    [Theory]
    [InlineData(36000, 101)]
    [InlineData(18000, 51)]
    [InlineData(1, 1)]
    public void ARelicGetsCheaperAsItWaits(int secondsLeft, int price) =>
        Assert.Equal(price, ItemHelper.GetCurrentNeedCost(Id("Random_Relic_01"), secondsLeft));
}
