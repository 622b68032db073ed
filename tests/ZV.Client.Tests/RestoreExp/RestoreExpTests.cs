/*
 * Plays the server's part in restoring lost experience: each test makes a request, answers it by
 * name and checks what is sent next. The order of answers matters, since a later request goes out
 * only once the earlier one has been answered.
 */
using Shared;
using ZV.Logic;

namespace ZV.Tests;

public sealed class RestoreExpTests : ControllerTest
{
    [Fact]
    public void ARevivalIsAskedForAfterTheRestorableExperience()
    {
        // Asking for a revival first requests the restorable list; ReqRevivalHero, with the same
        // true, follows its answer.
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
        // A refused start runs the callback once and sends no end request, which leaves the way
        // open for the second try.
        Assert.Equal((1, 0), (refusals, Count("Req_EndRestoreBeyondExpAdvertise")));
        Watch(AdvertiseMessage.AD_SUCCESS, 77);
        // The end request carries the serial key from the start answer and the tableIndex of the
        // listed loss.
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
        var answers = 0;
        List<bool> buttonStates = [];
        Logic.RefreshUI.SetBeyondExpButtonState = buttonStates.Add;
        List(ErrorResult.SUCCESS);
        Me.Req_RestoreBeyondExp(RestoreBeyondExpCostType.Gold, () => answers++);
        // With an empty list the restore only logs this error, so the test has no answer to give.
        TakeError("복구할 경험치가 없는데");

        List(ErrorResult.SUCCESS, new() { tableIndex = 8 }, new() { tableIndex = 9 });
        List((ErrorResult)1);
        Me.Req_RestoreBeyondExp(RestoreBeyondExpCostType.Gold, () => answers++);
        Answer("Req_RestoreBeyondExp", (ErrorResult)1, ListOf<ItemData>(), ListOf<CostData>());

        // The empty list turns the button off and the filled one turns it on; the refused third
        // answer adds no state.
        Assert.Equal([false, true], buttonStates);
        // Five calls were given the counter and four ran it. The two errors left come from the
        // refusals, and 8 is the index of the first loss, so the refused list did not replace the
        // stored one.
        Assert.Equal((4, 2, 8L), (answers, TakeErrors().Count, Argument<long>("Req_RestoreBeyondExp")));

        void List(ErrorResult result, params List<RestoreBeyondExpData> losses)
        {
            Me.Req_RestoreBeyondExpList(() => answers++);
            Answer("Req_RestoreBeyondExpList", result, losses, ListOf<AdvertiseData>());
        }
    }
}
