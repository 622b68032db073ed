/*
 * Checks how a list of costs from the server ends up in the account's currencies and recharge
 * times. The request is sent first and then answered by hand.
 */
using Shared;
using ZV.Network;

namespace ZV.Tests;

public sealed class AccountRequestTests : ItemTest
{
    [Fact]
    public void CostDataFillsTheCurrenciesAndTimesOnlyThoseThatRecharge()
    {
        var isAnswered = false;
        Me.Req_CostDatas(() => isAnswered = true);
        // The null at index 1 is logged as an error, and the entries after it still count.
        Answer(
            "ReqCostDatas",
            ListOf(
                Cost(CostType.CT_Gold, 0, 500),
                null,
                Cost(CostType.CT_Item, 7, 1),
                Cost(CostType.CT_ModeTicket, 1, 4)
            )
        );

        TakeError("index:1");
        // The item cost is left out of the currencies, hence 0.
        Assert.Equal(
            [500, 0, 4],
            new[] { CurrencyType.Gold, CurrencyType.Item, CurrencyType.BloodWing }.Select(Me.getCurrency)
        );
        // Each cost carries 90 seconds, but gold does not recharge and keeps 0.
        Assert.Equal(
            [0, 90],
            new[] { CurrencyType.Gold, CurrencyType.BloodWing }.Select(Me.DungeonManager.GetRemainTimeChargeCurrency)
        );
        Assert.True(isAnswered);

        static CostData? Cost(CostType type, int param, int amount) =>
            new() { CostSet = CostSets.Of((int)type, param, amount), ChargedRemainTime = 90 };
    }
}
