/*
 * Feeds input faster than frames pass and checks that no step of it gets lost. The Feed calls only
 * queue; Host.Step takes from the queue what fits into one frame, and the rest waits for the next.
 */
namespace ZV.Engine.Tests;

public sealed class InputTests : EngineTest
{
    [Fact]
    public void EachPhaseOfAQuickDoubleClickLastsAWholeFrame()
    {
        Input.FeedMouseMove(new(5, 5));
        Input.FeedMouseButton(MouseButton.Left, true);
        Input.FeedMouseMove(new(9, 5));
        Input.FeedMouseButton(MouseButton.Left, false);
        Input.FeedMouseButton(MouseButton.Left, true);
        // A frame holds one change of the button. The move to 9 therefore arrives together with
        // the release, and the second press waits for the third frame.
        Assert.Equal(["Began 5 down", "Ended 9 up", "Began 9 down", "Stationary 9"], Frames(4));

        Input.FeedMouseMove(new(20, 5));
        Assert.Equal(["Moved 20"], Frames(1));
        Input.FeedReleaseAll();
        Assert.Equal(["Canceled 20 up", ""], Frames(2));
    }

    [Fact]
    public void AQuickShortcutIsSeenWithItsModifier()
    {
        Input.FeedKey(Key.LeftControl, true);
        Host.Step();
        Input.FeedKey(Key.V, true);
        Input.FeedKey(Key.LeftControl, false);
        // All three arrive before one frame, yet Control must still be held in the frame that
        // shows V pressed, and both releases must show by the next.
        Input.FeedKey(Key.V, false);

        Host.Step();
        Assert.True(Input.Control && Input.WasPressed(Key.V) && Input.Typed is [{ Key: Key.V }]);
        Host.Step();
        Assert.True(!Input.Control && Input.WasReleased(Key.V) && Input.Typed is []);
    }

    /// <summary>
    /// Steps frame by frame and describes each in words; a frame without exactly one touch gives an
    /// empty string.
    /// </summary>
    private List<string> Frames(int count) =>
        [
            .. Enumerable
                .Range(0, count)
                .Select(_ =>
                {
                    Host.Step();
                    var button =
                        Input.WasPressed(MouseButton.Left) ? " down"
                        : Input.WasReleased(MouseButton.Left) ? " up"
                        : "";
                    return Input.Touches is [var touch] ? $"{touch.Phase} {touch.Position.X}{button}" : "";
                }),
        ];
}
