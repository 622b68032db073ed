using Shared;
using ZV.Network;

namespace ZV.Tests;

public sealed class AccountRequestTests : AccountTest
{
    private readonly Server _server = new();
    private int _answers;

    public AccountRequestTests() => Interface.register<IGameSender>(_server);

    [Fact]
    public void CostDataFillsTheCurrenciesAndTimesOnlyThoseThatRecharge()
    {
        static CostData Cost(CostType type, int param, int amount) =>
            new()
            {
                CostSet = new()
                {
                    Type = (byte)type,
                    Param = param,
                    Amount = amount,
                },
                ChargedRemainTime = 90,
            };

        _server.Costs =
        [
            Cost(CostType.CT_Gold, 0, 500),
            null!,
            Cost(CostType.CT_Item, 7, 1),
            Cost(CostType.CT_ModeTicket, 1, 4),
        ];
        Me.Req_CostDatas(() => _answers++);

        TakeError("index:1");
        Assert.Equal(
            [500, 0, 4],
            new[] { CurrencyType.Gold, CurrencyType.Item, CurrencyType.BloodWing }.Select(Me.getCurrency)
        );
        Assert.Equal(
            [0, 90],
            new[] { CurrencyType.Gold, CurrencyType.BloodWing }.Select(Me.DungeonManager.GetRemainTimeChargeCurrency)
        );
        Assert.Equal(1, _answers);
    }

    private sealed class Server : SilentGameSender
    {
        public List<CostData> Costs = [];

        public override void ReqCostDatas(Action<List<CostData>>? callback) => callback!(Costs);
    }
}
