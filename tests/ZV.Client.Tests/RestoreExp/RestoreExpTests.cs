using Shared;
using ZV.Logic;
using ZV.Network;

namespace ZV.Tests;

public sealed class RestoreExpTests : ControllerTest
{
    [Fact]
    public void ARevivalIsAskedForAfterTheRestorableExperience()
    {
        Heroes.RequestRevivalHero(true);
        Answer(
            "Req_RestoreBeyondExpList",
            ErrorResult.SUCCESS,
            ListOf<RestoreBeyondExpData>(),
            ListOf<AdvertiseData>()
        );
        Assert.True(Argument<bool>("ReqRevivalHero"));
    }

    [Fact]
    public void ASkippedAdvertIsCreditedAtOnceAndARefusedOneCanBeTriedAgain()
    {
        Me.CurrentHeroRestoreBeyondExpDataList = [new() { tableIndex = 8 }];
        Me.RestoreBeyondExpAdvertiseDataList = [new()];
        var refusals = 0;
        void Watch(AdvertiseMessage answer, int serialKey)
        {
            Me.Req_RestoreExpAdvertise(() => refusals++);
            Answer("Req_AdvertiseSkipData", AdvertiseSkipMessage.AD_SUCCESS, new AdvertiseSkipData { IsSkip = true });
            Answer("Req_StartAdvertise", answer, serialKey);
        }

        Watch(AdvertiseMessage.AD_OVER_WATCH_COUNT, 0);
        Assert.Equal((1, 0), (refusals, Count("Req_EndRestoreBeyondExpAdvertise")));
        Watch(AdvertiseMessage.AD_SUCCESS, 77);
        Assert.Equal(
            (77, 8L),
            (
                Argument<int>("Req_EndRestoreBeyondExpAdvertise", 1),
                Argument<long>("Req_EndRestoreBeyondExpAdvertise", 2)
            )
        );
    }

    [Fact]
    public void TheRestoreButtonFollowsTheListAndARefusalChangesNothing()
    {
        var (server, answers) = (new Server(), 0);
        Interface.replace<IGameSender>(server);
        List<bool> buttonStates = [];
        Logic.RefreshUI.SetBeyondExpButtonState = buttonStates.Add;
        Me.Req_RestoreBeyondExpList(() => answers++);
        Me.Req_RestoreBeyondExp(RestoreBeyondExpCostType.Gold, () => answers++);
        TakeError("복구할 경험치가 없는데");

        server.Losses = [new() { tableIndex = 8 }, new() { tableIndex = 9 }];
        Me.Req_RestoreBeyondExpList(() => answers++);
        (server.Result, server.Losses) = ((ErrorResult)1, []);
        Me.Req_RestoreBeyondExpList(() => answers++);
        Me.Req_RestoreBeyondExp(RestoreBeyondExpCostType.Gold, () => answers++);

        Assert.Equal([false, true], buttonStates);
        Assert.Equal((4, 2, 8L), (answers, TakeErrors().Count, server.Restored));
    }

    private sealed class Server : SilentGameSender
    {
        public List<RestoreBeyondExpData> Losses = [];
        public ErrorResult Result = ErrorResult.SUCCESS;
        public long Restored;

        public override void Req_RestoreBeyondExpList(
            Action<ErrorResult, List<RestoreBeyondExpData>, List<AdvertiseData>>? callback
        ) => callback!(Result, Losses, []);

        public override void Req_RestoreBeyondExp(
            long tableIndex,
            RestoreBeyondExpCostType costType,
            Action<ErrorResult, List<ItemData>, List<CostData>>? callback
        )
        {
            Restored = tableIndex;
            callback!(Result, [], []);
        }
    }
}
