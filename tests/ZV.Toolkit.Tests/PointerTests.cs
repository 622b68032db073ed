/*
 * Checks which object the pointer finds and which events a press, move or release sends. Layouts
 * are shown at known places, input is fed through MoveTo, Button, Click and Drag, and HitAt or the
 * lists of Recorder components tell the outcome. Recorder lists only grow, so a test clears one
 * before it checks a second gesture.
 */
namespace ZV.Toolkit.Tests;

public sealed class PointerTests : ToolkitTest
{
    [Fact]
    public void PanelDepthAloneOrdersHitsAndDrawingAcrossCanvases()
    {
        // This layer is moved along z and belongs to another root than the loading screen, so only
        // its depth of 1051 against 1050 can put it in front.
        Show(
            """<Layer depth="1051"><Sprite name="box" sprite="white" touch="true" /></Layer>"""
        ).Transform.LocalPosition = new(0, 0, 500);
        var loading = Markup
            .Parse(
                """<Screen depth="1050"><Sprite name="back" sprite="white" touch="true" /><Sprite name="front" sprite="white" touch="true" /></Screen>"""
            )
            .Instantiate();
        Host.Step();

        Assert.Equal(["box", "front", "back"], Pointer.HitsAt(OnScreen(0, 0)).Select(hit => hit.Name));
        Assert.True(
            Get<Sprite>("box").Batch!.SortingOrder > loading.GetComponentInChildren<Sprite>()!.Batch!.SortingOrder
        );
        Assert.Single(Camera.All);

        loading.GetComponent<Panel>()!.Depth = 1052;
        Assert.Equal("front", HitAt(0, 0));
        // Siblings of equal depth are ordered by position, the later one on top; a higher sprite
        // depth overrides that.
        loading.Transform.Find("back")!.GetComponent<Sprite>()!.Depth = 1;
        Assert.Equal("back", HitAt(0, 0));
    }

    /// <summary>
    /// At x = 60 a box 100 wide begins at 10 and misses the centre; turned by 45 degrees its corner
    /// reaches 50 × √2, about 71, and covers it. The touch box decides, so a disabled sprite is
    /// still hit, but zero alpha hides it from the pointer.
    /// </summary>
    [Theory]
    [InlineData("alpha='0.01'", true)]
    [InlineData("alpha='0'", false)]
    [InlineData("enabled='false'", true)]
    [InlineData("TouchBox.enabled='false'", false)]
    [InlineData("active='false'", false)]
    [InlineData("pos='0 0 -800'", true)]
    [InlineData("pos='0 0 -10000'", false)]
    [InlineData("pos='60 0' rot='0 0 45'", true)]
    [InlineData("pos='60 0'", false)]
    public void WhatCanBeHit(string attributes, bool hit)
    {
        Show($"<Layer><Sprite name='target' sprite='white' size='100' {attributes}><TouchBox /></Sprite></Layer>");
        Assert.Equal(hit ? "target" : null, HitAt(0, 0));
    }

    [Fact]
    public void ClippingAndAlphaReachNestedPanels()
    {
        Show(
            """
            <Layer><Panel name="outer" clipping="Soft" size="200 100">
              <Layer name="inner"><Sprite name="wide" sprite="white" size="600" touch="true" /></Layer>
            </Panel></Layer>
            """
        );
        Get<Panel>("outer").Alpha = 0.5f;
        Host.Step();

        var batch = Get<Sprite>("wide").Batch!;
        // The clip reaches 100 to each side, so x = 90 is inside and 110 outside, although the
        // sprite itself extends to 300.
        Assert.Equal(("wide", null), (HitAt(90, 40), HitAt(110, 40)));
        Assert.Equal((0.5f, new Vector2(200, 100)), (batch.Alpha, Vector2.Round(batch.Clip!.Value.Size)));

        Get<Panel>("outer").Clipping = Clipping.ConstrainOnly;
        Assert.Equal("wide", HitAt(110, 40));
    }

    [Fact]
    public void AShortMoveClicksAndALongOneDrops()
    {
        Show("""<Row><Button name="a" with="Recorder" click="Tapped" /><Button name="b" with="Recorder" /></Row>""");
        var (a, b) = (BoxOf("a").Center, BoxOf("b").Center);

        Drag(a, a + new Vector2(3, 0));
        Assert.Equal(["down", "up", "click", "tapped"], Get<Recorder>("a").Heard);

        Get<Recorder>("a").Heard.Clear();
        Drag(a, b, release: false);
        Assert.True(Pointer.IsPressed(Node("a")));
        Button(false);
        // The pointer first passes over a itself, which hears of its own drag. A drop replaces the
        // click, and the release still reaches the object that was pressed.
        Assert.Equal(["down", "over a", "up"], Get<Recorder>("a").Heard);
        Assert.Equal(["over a", "drop a"], Get<Recorder>("b").Heard);
        Assert.Same(Node("a"), Pointer.Selected);
    }

    [Fact]
    public void ACancelledOrDestroyedPressDoesNotClick()
    {
        Show("""<Button name="a" with="Recorder" />""");
        // The list is fetched now because the node will be gone when it is checked.
        var heard = Get<Recorder>("a").Heard;
        MoveTo(0, 0);
        Button(true);
        // Releasing everything ends the press with "up" but no "click"; after DestroyNow the
        // second press sends nothing more.
        Input.FeedReleaseAll();
        Host.Step(2);
        Button(true);
        Node("a").DestroyNow();
        Button(false);
        Assert.Equal(["down", "up", "down"], heard);
    }

    [Fact]
    public void APressedButtonSinksAndReturnsToWhereCodePutIt()
    {
        var button = Show("""<Button with="PressOffset" />""").Transform;
        MoveTo(0, 0);
        Button(true);
        Host.Run(0.1f);
        Assert.Equal(new(0, -3, 0), button.LocalPosition);

        // Code moves the button while it is held down. The release must settle there, neither at
        // the old place nor three units off.
        button.LocalPosition = new(20, 10, 0);
        Button(false);
        Host.Run(0.1f);
        Assert.Equal(new(20, 10, 0), button.LocalPosition);
    }
}
