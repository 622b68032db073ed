/*
 * Checks account requests against a fake server that is registered as the game's sender. It
 * answers within the call itself, so each test can assert right after a request, without running
 * frames. Tests steer it through its public fields and count the answers that come back in
 * _answers.
 */
using Shared;
using ZV.Network;

namespace ZV.Tests;

public sealed class AccountRequestTests : AccountTest
{
    private readonly Server _server = new();
    private int _answers;

    /// <summary>
    /// Registered before any request is made, so that the account's calls reach this server.
    /// </summary>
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

        // The null is logged as an error under its index, 1, without stopping the entries behind
        // it.
        _server.Costs =
        [
            Cost(CostType.CT_Gold, 0, 500),
            null!,
            Cost(CostType.CT_Item, 7, 1),
            Cost(CostType.CT_ModeTicket, 1, 4),
        ];
        Me.Req_CostDatas(() => _answers++);

        TakeError("index:1");
        // The item cost is not counted as a currency. Below, only the recharging BloodWing takes
        // over the 90 seconds that each cost carries.
        Assert.Equal(
            [500, 0, 4],
            new[] { CurrencyType.Gold, CurrencyType.Item, CurrencyType.BloodWing }.Select(Me.getCurrency)
        );
        Assert.Equal(
            [0, 90],
            new[] { CurrencyType.Gold, CurrencyType.BloodWing }.Select(Me.DungeonManager.GetRemainTimeChargeCurrency)
        );
        // The callback runs once for the whole list, despite the faulty entry.
        Assert.Equal(1, _answers);
    }

    [Fact]
    public void TheRestoreButtonFollowsTheListAndARefusalChangesNothing()
    {
        List<bool> buttonStates = [];
        Logic.RefreshUI.SetBeyondExpButtonState = buttonStates.Add;
        // The server has no losses yet, so the button goes off, and the attempt to restore that
        // follows logs an error.
        Me.Req_RestoreBeyondExpList(() => _answers++);
        Me.Req_RestoreBeyondExp(RestoreBeyondExpCostType.Gold, () => _answers++);
        TakeError("복구할 경험치가 없는데");

        _server.Losses = [new() { tableIndex = 8 }, new() { tableIndex = 9 }];
        Me.Req_RestoreBeyondExpList(() => _answers++);
        (_server.Result, _server.Losses) = ((ErrorResult)1, []);
        // This refusal comes with an empty list, which must replace neither the known losses nor
        // the button's state.
        Me.Req_RestoreBeyondExpList(() => _answers++);
        Me.Req_RestoreBeyondExp(RestoreBeyondExpCostType.Gold, () => _answers++);

        Assert.Equal([false, true], buttonStates);
        // Four of the five requests answer, and the refusals leave two errors. The index 8 is that
        // of the first loss, which shows that the list from before the refusal was still in use.
        Assert.Equal((4, 2, 8L), (_answers, TakeErrors().Count, _server.Restored));
    }

    private sealed class Server : SilentGameSender
    {
        public List<CostData> Costs = [];
        public List<RestoreBeyondExpData> Losses = [];
        public ErrorResult Result = ErrorResult.SUCCESS;
        public long Restored;

        public override void ReqCostDatas(Action<List<CostData>>? callback) => callback!(Costs);

        public override void Req_RestoreBeyondExpList(
            Action<ErrorResult, List<RestoreBeyondExpData>, List<AdvertiseData>>? callback
        ) => callback!(Result, Losses, []);

        public override void Req_RestoreBeyondExp(
            long tableIndex,
            RestoreBeyondExpCostType costType,
            Action<ErrorResult, List<ItemData>, List<CostData>>? callback
        )
        {
            // Noted before answering, so a refused request still shows which loss was asked for.
            Restored = tableIndex;
            callback!(Result, [], []);
        }
    }
}
