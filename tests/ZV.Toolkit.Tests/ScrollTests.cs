/*
 * Checks scrolling by drag, wheel, bar and code, and the centring of a child. ShowList builds a
 * list of buttons, input is fed to it, and Host runs until momentum or springs have come to rest.
 * Scrolled reads the view's own y position, which grows as the content moves up, while the clip
 * offset moves the opposite way to hold the window in place.
 */
namespace ZV.Toolkit.Tests;

public sealed class ScrollTests : ToolkitTest
{
    private ScrollView View => Get<ScrollView>("ScrollView");
    private float Scrolled => View.Transform.LocalPosition.Y;

    [Fact]
    public void DraggingARowScrollsInPlaceOfClickingAndTheWindowStays()
    {
        ShowList(20);
        Assert.Equal(Vector3.Zero, View.Transform.LocalPosition);
        var window = View.Panel.Drawing.WorldClip!.Value;

        Drag(new(0, -150), new(0, 50), release: false);
        // The pointer moves 200 units, but the first 20 go by before the drag takes hold.
        Assert.Equal(180, Scrolled, 0.5);
        Assert.Equal(-Scrolled, View.Panel.ClipOffset.Y, 0.01);
        Assert.Equal(window.Y, View.Panel.Drawing.WorldClip!.Value.Y, 0.001);
        Assert.Null(HitAt(0, 250));

        var stops = 0;
        // The handler is added before the release, since the view runs on from there and must
        // report one stop when it rests.
        View.Stopped += () => stops++;
        Button(false);
        Host.Run(2);
        Assert.InRange(Scrolled, 250, 1600);
        Assert.Equal(1, stops);
        Assert.DoesNotContain("click", Get<Recorder>("row3").Heard);
    }

    [Fact]
    public void PulledPastItsEndItResistsAndSpringsBack()
    {
        ShowList(20);
        Drag(new(0, 150), new(0, -50), release: false);
        // Beyond the end the content follows only about half as far as the pointer pulls.
        Assert.InRange(Scrolled, -110, -90);
        Button(false);
        Host.Run(2);
        Assert.Equal(0, Scrolled, 1.0);
    }

    [Theory]
    [InlineData(60)]
    [InlineData(15)]
    public void TheWheelGoesEquallyFarAtAnyFrameRateAndStopsAtTheEnds(int framesPerSecond)
    {
        ShowList(20);
        Host.FrameTime = 1f / framesPerSecond;
        MoveTo(0, 0);
        // One notch up at the top does nothing, one down moves 105, and fifty run into the end at
        // 2000 - 400 = 1600. The bar then shows 400 / 2000 = 0.2 of its length.
        foreach (var (notches, expected) in ((int, int)[])[(1, 0), (-1, 105), (-50, 1600)])
        {
            Input.FeedWheel(notches);
            Host.Run(2);
            Assert.Equal(expected, Scrolled, 5.0);
        }
        Assert.Equal(1, View.VerticalScrollBar!.Value, 0.01);
        Assert.Equal(0.2f, View.VerticalScrollBar.BarSize, 0.01);
    }

    [Fact]
    public void TheBarMovesTheViewAndResetReturnsToTheTop()
    {
        ShowList(20);
        var thumb = BoxOf("ScrollThumb").Center;
        // The thumb is a fifth of a bar 400 high, which leaves it 320 units of travel; 160 is half
        // of that, and so half of 1600.
        Drag(thumb, thumb - new Vector2(0, 160));
        Assert.Equal(800, Scrolled, 3.0);

        View.ResetPosition();
        Assert.Equal((0, 0), (Scrolled, View.VerticalScrollBar!.Value));
    }

    [Fact]
    public void ContentThatFitsStaysAtTheTopWithoutABar()
    {
        ShowList(2);
        Drag(new(0, 150), new(0, 0));
        View.SetDragAmount(0, 1);
        Assert.False(View.RestrictWithinBounds(instant: true));
        Assert.Equal((0, 0), (Scrolled, View.VerticalScrollBar!.Alpha));
    }

    [Fact]
    public void GivenBoundsReplaceTheMeasuredOnes()
    {
        ShowList(2);
        // The top edge stays at 200, the top of the view, and the content reaches down from there,
        // so the furthest scroll is 10,000 - 400 = 9600.
        View.Bounds = new Rect(-150, 200 - 10_000, 288, 10_000).ToBounds();
        View.SetDragAmount(0, 1);
        Assert.Equal(9600, Scrolled);

        View.Bounds = new Rect(-150, 200 - 1000, 288, 1000).ToBounds();
        // The view still stands at 9600 when the content shrinks to 1000. Restricting it must
        // report a correction and leave it at 1000 - 400.
        Assert.True(View.RestrictWithinBounds(instant: true));
        Assert.Equal(600, Scrolled);
    }

    [Fact]
    public void AChildIsCenteredOnRequestAndAfterADragOrATurnOfTheWheel()
    {
        ShowList(20);
        var centring = Node("Grid").AddComponent<CenterOnChild>();
        var arrivals = 0;
        centring.Finished = () => arrivals++;

        centring.CenterOn(Node("row9").Transform);
        Host.Run(2);
        Assert.Equal((0, 1), (BoxOf("row9").Center.Y, arrivals));

        // Less the 20 units at the start, the drag moves 60, more than half of a row of 100, so
        // another row is now the nearest.
        Drag(new(0, 0), new(0, 80));
        Host.Run(2);
        Assert.NotEqual("row9", centring.Centered!.Name);
        Assert.Equal((0, 2), (BoxOf(centring.Centered.Name).Center.Y, arrivals));

        centring.CenterOn(Node("row9").Transform);
        Host.Run(2);
        Input.FeedWheel(-1);
        Host.Run(2);
        Assert.Equal(("row10", 0, 4), (centring.Centered.Name, BoxOf("row10").Center.Y, arrivals));
    }

    /// <summary>
    /// Twenty rows of 100 make 2000 units in a view 400 high, while two rows fit without scrolling.
    /// </summary>
    private void ShowList(int rows) =>
        Show(
            $"""
            <Layer><List size="300 400" spacing="0">
              <Repeat count="{rows}"><Button name="row$i" with="Recorder" height="100" /></Repeat>
            </List></Layer>
            """
        );
}
