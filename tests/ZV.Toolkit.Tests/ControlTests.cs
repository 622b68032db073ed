/*
 * Exercises tabs, sliders, grids, tables and tweens as a user or calling code would. Each test
 * builds a small layout with Show, acts on it by pointer input, property changes or frames run
 * through Host, and compares the resulting positions, values and reported events. Time.Scale is
 * static, so the test that stops it also sets it running again.
 */
namespace ZV.Toolkit.Tests;

public sealed class ControlTests : ToolkitTest
{
    [Fact]
    public void TabsSwitchPagesAmongTheirSiblingsOnly()
    {
        var heard = Show(
                """
                <Column with="Recorder">
                  <Tabs><Tab name="one" page="first" value="true" changed="Switched" /><Tab name="two" page="second" /></Tabs>
                  <Row name="others"><Radio name="other" value="true" /></Row>
                  <Group name="first" /><Group name="second" />
                </Column>
                """
            )
            .GetComponent<Recorder>()!
            .Heard;
        Assert.Equal((true, false), (Node("first").ActiveSelf, Node("second").ActiveSelf));

        // The second click meets a tab that is already on and must change nothing: the only "off"
        // heard comes from tab one giving way to the first click. The radio sits in another row
        // and keeps its value.
        Click("two");
        Click("two");
        Assert.Equal(
            (false, true, true),
            (Node("first").ActiveSelf, Node("second").ActiveSelf, Get<Toggle>("other").Value)
        );

        // Without notification the page and the sibling tab still switch, but no "on" reaches the
        // recorder.
        Get<Toggle>("one").Set(true, notify: false);
        Assert.Equal((true, false), (Node("first").ActiveSelf, Get<Toggle>("two").Value));
        Assert.Equal(["off"], heard);
    }

    [Fact]
    public void ASliderFollowsThePointerInStepsUnlessItLeavesItsBackgroundAlone()
    {
        var slider = Show("<Slider width='402' steps='5' />").GetComponent<Slider>()!;
        List<float> values = [];
        slider.Changed = values.Add;
        // Five steps lie 0.25 apart. The press at x = 0, the middle, gives 0.5; the move then
        // passes 0.75 and ends at 1, and a value is reported only when it changes.
        Drag(new(0, 0), new(400, 50));
        Assert.Equal([0.5f, 0.75f, 1], values);
        Assert.Equal((200, 1), (BoxOf("SliderThumb").Center.X, slider.Foreground!.FillAmount));

        slider.IgnoresBackground = true;
        Click(-200, 0);
        Assert.Equal(1, slider.Value);
        // The drag starts on the thumb, which stands at 200, so it counts although the background
        // is ignored. On 400 units of travel x = -95 is 105 / 400 = 0.2625, which snaps to 0.25.
        Drag(new(205, 0), new(-95, 0));
        Assert.Equal(0.25f, slider.Value);
    }

    [Fact]
    public void AGridFollowsItsPivotOrderAndLivingChildren()
    {
        Show(
            "<Grid name='grid' columns='2' cell='80 40' gap='10' pivot='Center'><Repeat each='c b a'><Sprite name='$item' sprite='white' /></Repeat></Grid>"
        );
        var grid = Get<Grid>("grid");
        // The cell width includes the gap, 80 + 10. Two columns and two rows span 170 by 90 around
        // the centre, so a, the third child, has its lower left corner at -85, -45.
        Assert.Equal((90, new Rect(-85, -45, 80, 40)), (grid.CellWidth, BoxOf("a")));

        (grid.SortsByName, grid.Pivot) = (true, Pivot.TopLeft);
        // No frame is run between Destroy and Reposition, yet b must no longer take a cell, which
        // puts c right after a.
        Node("b").Destroy();
        grid.Reposition();
        Assert.Equal((new Rect(0, -40, 80, 40), new Rect(90, -40, 80, 40)), (BoxOf("a"), BoxOf("c")));
    }

    [Fact]
    public void FillingAGridAgainReplacesItsRowsOnly()
    {
        Show(
            "<Grid name='grid' columns='1' cell='80 40'><Label name='head' text='head' /><Label name='row' active='false' /></Grid>"
        );
        var (grid, template) = (Get<Grid>("grid"), Get<Label>("row"));
        grid.Fill(template, ["a", "b"], (row, text) => row.Text = text);
        var rows = grid.Fill(template, ["c"], (row, text) => row.Text = text);

        var labels = grid.Transform.Children.Select(child => child.GetComponent<Label>()!);
        Assert.Equal([Get<Label>("head"), template, rows[0]], labels);
        // The head's cell and half of the row's own make 40 + 20 = 60. Neither the inactive
        // template nor the rows of the first Fill take a cell.
        Assert.Equal(new Vector3(0, -60, 0), rows[0].Transform.LocalPosition);
    }

    [Fact]
    public void ATableMakesRoomForGrownLabelsAndFitsItsTouchBox()
    {
        Show(
            "<Table name='table' columns='1' gap='4' width='200' touch='true'><Label name='a' overflow='ResizeHeight' /><Label name='b' text='b' /></Table>"
        );
        Get<Label>("a").Text = "1\n2\n3";
        Get<Table>("table").Reposition();
        // A line is 23 high, so three lines and the gap put the top of b at -73; the touch box
        // covers all four lines and the gap, 96.
        Assert.Equal(-(3 * 23 + 4), BoxOf("b").YMax);
        Assert.Equal(new(200, 4 * 23 + 4), Get<TouchBox>("table").Size);
    }

    [Fact]
    public void ATweenWaitsPlaysFinishesOnceAndIsReused()
    {
        var target = Show("<Layer />");
        var finished = 0;
        var tween = AlphaTween.Begin(target, 1, 0);
        (tween.Delay, tween.Easing, tween.Finished) = (0.5f, Easing.CubicIn, () => finished++);
        Time.Scale = 0;
        Host.Run(1);
        // One second less the delay is half the duration, and 0.5 cubed is 0.125, so alpha has
        // fallen from 1 to 0.875. The stopped time scale does not hold the tween.
        Assert.Equal(0.875f, tween.Value, 0.02);
        Host.Run(1);
        Assert.Equal((0, 1, false), (target.GetComponent<Panel>()!.Alpha, finished, tween.Enabled));

        Assert.Same(tween, AlphaTween.Begin(target, 1, 1));
        tween.IgnoreTimeScale = false;
        Host.Run(2);
        Assert.Equal(0, tween.Value);
        Time.Scale = 1;
        Host.Run(1.1f);
        // Begin has dropped the old delay and callback: with the delay, 1.1 seconds would not
        // reach the end, and the count stays at 1.
        Assert.Equal((1, 1), (tween.Value, finished));
    }

    [Fact]
    public void ALayoutsTweenReplaysWhenShownAgainAndStepsCallInOrder()
    {
        var target = Show(
            """
            <Layer with="Recorder">
              <ScaleTween from="0" to="2" duration="0.2" replays="true" finished="Tapped" />
              <ClipPlayer><clips><clip name="Result"><Steps count="2" call="OnClick" /></clip></clips></ClipPlayer>
            </Layer>
            """
        );
        Host.Run(1);
        target.SetActive(false);
        target.SetActive(true);
        Assert.Equal(Vector3.Zero, target.Transform.LocalScale);
        target.GetComponent<ClipPlayer>()!.Play("Result");
        Host.Run(1);
        // One "tapped" comes from the first showing and one from the replay; the clip's two steps
        // then call OnClick without any pointer.
        Assert.Equal(["tapped", "tapped", "click", "click"], target.GetComponent<Recorder>()!.Heard);
    }
}
