using Shared;
using ZV.Logic;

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
}
