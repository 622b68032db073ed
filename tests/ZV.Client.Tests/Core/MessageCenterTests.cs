/*
 * Checks that the message bus queues posts until the next update and delivers them by exact type.
 * Post puts hits on the shared Bus, Host.Step delivers them, and See records the damage of those
 * that arrive in _seen.
 */
namespace ZV.Tests;

public sealed class MessageCenterTests : ClientTest
{
    private readonly List<int> _seen = [];

    private static MessageCenter Bus => MessageCenter.Instance;

    /// <summary>
    /// A message stopped by the filter does not use up a one-time observer: with a least damage of
    /// 2, the 1 is skipped and the 2 still arrives.
    /// </summary>
    [Theory]
    [InlineData(false, 0, new[] { 1, 2, 3 })]
    [InlineData(true, 0, new[] { 1 })]
    [InlineData(false, 2, new[] { 2, 3 })]
    [InlineData(true, 2, new[] { 2 })]
    public void PostsArriveAtTheNextUpdateThroughFilterAndOnce(bool once, int least, int[] seen)
    {
        Bus.Add<Message_Hit>(See, (_, hit) => hit.Damage >= least, once);
        Bus.Add<Message>((_, _) => Assert.Fail("Types match exactly."));
        Post(1, 2, 3);
        Assert.Empty(_seen);

        Host.Step();

        Assert.Equal(seen, _seen);
    }

    [Fact]
    public void AnObserverMayPostSubscribeAndUnsubscribe()
    {
        // This runs for hit 1. See is removed before its turn, and the new observer starts with
        // hit 2; the 3 posted here still arrives in the same step, which gives -2 and -3. Both
        // removals answer true although See was added once; after the step the answer is false.
        Bus.Add<Message_Hit>(
            (_, _) =>
            {
                Post(3);
                Bus.Add<Message_Hit>((_, hit) => _seen.Add(-hit.Damage));
                Assert.True(Bus.Remove<Message_Hit>(See) && Bus.Remove<Message_Hit>(See));
            },
            once: true
        );
        Bus.Add<Message_Hit>(See);
        Post(1, 2);

        Host.Step();

        Assert.Equal([-2, -3], _seen);
        Assert.False(Bus.Remove<Message_Hit>(See));
    }

    [Fact]
    public void ClearingFromInsideADeliveryDropsTheRestOfTheQueue()
    {
        // The delivery of hit 1 is completed, so See still gets it, but hit 2 is gone.
        Bus.Add<Message_Hit>((_, _) => Bus.ClearAll(), once: true);
        Bus.Add<Message_Hit>(See);
        Post(1, 2);

        Host.Step();

        Assert.Equal([1], _seen);
    }

    private void Post(params int[] damages) =>
        Array.ForEach(damages, damage => Bus.Post(this, new Message_Hit { Damage = damage }));

    private void See(object? sender, Message_Hit hit) => _seen.Add(hit.Damage);
}
