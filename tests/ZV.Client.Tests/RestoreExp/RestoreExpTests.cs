using Shared;
using ZV.Logic;

namespace ZV.Tests;

public sealed class RestoreExpTests() : ControllerTest()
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
}
