/*
 * Checks the timers of CoroutineDelegate, the ageing of TimeoutPool and the Ticker. Call makes an
 * action that records its name with the real time rounded to whole seconds, so f2 means that f ran
 * at about second two.
 */
namespace ZV.Tests;

public sealed class TimerTests : ClientTest
{
    private readonly List<string> _calls = [];

    private static CoroutineDelegate Timers => CoroutineDelegate.Instance;

    /// <summary>
    /// An immediate start moves all calls one interval forward. With a count of 0 it still calls f
    /// once and never g, while a delayed start calls only g. At half speed an interval of 1 takes
    /// two real seconds.
    /// </summary>
    [Theory]
    [InlineData(3, false, 1, "f1 f2 f3 g3")]
    [InlineData(3, true, 1, "f0 f1 f2 g2")]
    [InlineData(0, true, 1, "f0")]
    [InlineData(0, false, 1, "g0")]
    [InlineData(2, false, 0.5f, "f2 f4 g4")]
    public void AnIntervalCallsSoManyTimesAndThenFinishes(int count, bool immediate, float timeScale, string calls)
    {
        Time.Scale = timeScale;
        Timers.interval(1, count, immediate, Call("f"), Call("g"));
        Host.Run(5);

        Assert.Equal(calls, string.Join(' ', _calls));
    }

    [Fact]
    public void StoppingDropsEverythingButTheLateQueueWhichOutlivesAFailure()
    {
        // A delay of zero runs at once, before the stop can reach it. The timer and the next-frame
        // action are dropped, and the late callback after the throwing one must still run.
        Timers.frame(0, Call("now"));
        Timers.startTimer(1, Call("timer"));
        Timers.nextFrame(Call("frame"));
        Timers.LateUpdateCallback(() => throw new InvalidOperationException("broken"));
        Timers.LateUpdateCallback(Call("late"));
        Timers.stopAllAction();
        Host.Run(2);

        TakeError("broken");
        Assert.Equal(["now0", "late0"], _calls);
    }

    [Fact]
    public void AnIdlePoolKeyLosesOneObjectEachLifetime()
    {
        var pool = TimeoutPool.Instance;
        pool.PrePush("path", (key, _) => new SceneObject(key), null, 2, lifetime: 3);
        Host.Run(1.5f);
        // Taking and returning an object restarts the key's idle time at 1.5. Both objects are
        // therefore left at 3.5, one at 4.5 and none at 7.5.
        pool.Recycle("path", pool.Pop("path", null)!);

        Host.Run(2);
        Assert.EndsWith(": 2", $"{pool:cn}");
        Host.Run(1);
        Assert.EndsWith(": 1", $"{pool:cn}");
        Host.Run(3);
        Assert.EndsWith(": 0", $"{pool:cn}");
        // A known key gives an object even when its pool is empty; an unknown one gives null.
        Assert.NotNull(pool.Pop("path", null));
        Assert.Null(pool.Pop("unknown", null));
    }

    /// <summary>
    /// Time beyond the interval is not carried over: two frames of 0.75 make 1.5 and tick, then the
    /// count restarts at 0 rather than 0.5. The frame of 5 gives one tick, not five. Ticker.Due
    /// ticks on its first frame, however short.
    /// </summary>
    [Theory]
    [InlineData(false, "0.75 0.75 0.75 0.75 5 0.75 0.75", ".x.xx.x")]
    [InlineData(true, "0.25 0.75 0.75", "x.x")]
    public void ATickerStartsAfreshAtEachTickHoweverLongTheFrame(bool due, string frames, string ticks)
    {
        var ticker = due ? Ticker.Due : default;
        Assert.Equal(
            ticks,
            string.Concat(frames.Split(' ').Select(frame => ticker.Ticks(float.Parse(frame), 1) ? 'x' : '.'))
        );
    }

    private Action Call(string name) => () => _calls.Add($"{name}{Time.Real:0}");
}
