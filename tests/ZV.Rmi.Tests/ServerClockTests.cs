namespace ZV.Rmi.Tests;

public sealed class ServerClockTests
{
    [Fact]
    public void FollowsTheQuickestRoundTripAndNeverGoesBack()
    {
        var clock = new ServerClock();
        Assert.Equal(0, clock.At(500));

        clock.AddSample(sentAt: 1000, serverTime: 5000, receivedAt: 1100);
        Assert.Equal(5050, clock.At(1100));

        clock.AddSample(sentAt: 2000, serverTime: 6000, receivedAt: 2900);
        Assert.Equal((6950, 900), (clock.At(3000), clock.LastRoundTrip));

        clock.AddSample(sentAt: 3000, serverTime: 6910, receivedAt: 3020);
        Assert.Equal(6950, clock.At(3020));
        Assert.Equal(7900, clock.At(4000));
    }
}
