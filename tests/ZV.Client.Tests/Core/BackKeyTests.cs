/*
 * Pins the order in which the escape key closes listeners: the latest group goes first, group 0
 * gives each listener a place of its own, and a shared non-zero group closes as one. With groups
 * 1, 0, 1 the third listener joins the place of the first, so b closes alone and then a and c
 * together.
 */
namespace ZV.Tests;

public sealed class BackKeyTests
{
    // Listeners a, b, c... register with these groups and close on the key, which is pressed four times.
    [Theory]
    [InlineData(new[] { 0, 0 }, "b|a|||")]
    [InlineData(new[] { 1, 1, 1 }, "abc||||")]
    [InlineData(new[] { 1, 0, 1 }, "b|ac|||")]
    [InlineData(new[] { 24, 25, 0 }, "c|b|a||")]
    [InlineData(new[] { 0, 1, 0, 0 }, "d|c|b|a|")]
    public void EachPressClosesTheGroupOnTop(int[] groups, string closed)
    {
        var (manager, log) = (new EscapeListenerManager(), new StringWriter());
        foreach (var (index, group) in groups.Index())
        {
            var listener = new Closing(() => log.Write((char)('a' + index)));
            listener.Handle = manager.AddListner(listener, group);
        }

        for (var press = 0; press < 4; press++)
        {
            manager.OnTouchEscapeKey();
            log.Write('|');
        }

        Assert.Equal(closed, log.ToString());
    }

    private sealed class Closing(Action closed) : IEscapeKeyListener
    {
        public EscapeListenerInfo? Handle { get; set; }

        public void OnTouchEscapeKey()
        {
            closed();
            // Releasing the handle is what lets the next press reach the group below.
            Handle?.Release();
        }
    }
}
