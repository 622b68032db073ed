/*
 * Checks how layout markup becomes positioned nodes: docking, rows, columns and cells, panel
 * depths, edges that follow the window, and the messages for faulty markup. Most tests show a
 * layout and compare boxes around a centre origin with y pointing up, where a box is given by its
 * lower left corner. Fault tests call Markup.Parse or Theme.Check instead and look at the reported
 * line.
 */
namespace ZV.Toolkit.Tests;

public sealed class LayoutTests : ToolkitTest
{
    /// <summary>
    /// The outer group reaches from -200 to 200 and from -100 to 100. Docked top right with a
    /// margin of 10, a box of 100 by 40 starts at 200 - 10 - 100 = 90 and 100 - 10 - 40 = 50.
    /// </summary>
    [Theory]
    [InlineData("<Group name='x' size='100 40' dock='top right' margin='10' />", 90, 50, 100, 40)]
    [InlineData("<Group name='x' dock='bottom wide' height='30' />", -200, -100, 400, 30)]
    [InlineData("<Group name='x' size='20' pos='7 9' pivot='TopLeft' />", 7, -11, 20, 20)]
    [InlineData(
        "<Row pad='10'><Group width='50' /><Group name='x' grow='2' /><Group grow='1' /></Row>",
        -130,
        -90,
        207,
        180
    )]
    [InlineData("<Row pack='end'><Icon name='x' glyph='Sword' /></Row>", 176, -12, 24, 24)]
    [InlineData("<Column><Group height='40' active='false' /><Label name='x' lines='2' /></Column>", -200, 4, 400, 46)]
    [InlineData("<Column pad='20'><Group name='x' size='10' over='top left' /></Column>", -200, 90, 10, 10)]
    [InlineData(
        "<Cells columns='2'><Repeat count='2'><Card height='30' /></Repeat><Card name='x' height='30' /></Cells>",
        -200,
        30,
        195,
        30
    )]
    public void BoxesGoWhereTheyAreTold(string children, int x, int y, int width, int height)
    {
        // In the padded row 380 units remain; less the fixed 50 and two gaps of 10, 310 are shared
        // 2 to 1, and two thirds round to 207. The box starts at -190 + 50 + 10 = -130.
        Show($"<Group size='400 200'>{children}</Group>");
        // An inactive child keeps its room in a column: 100 - 40 - 10 puts the label's top at 50,
        // and two lines of 23 reach down to 4. Two columns of cells are (400 - 10) / 2 = 195 wide
        // each.
        Assert.Equal(new Rect(x, y, width, height), BoxOf("x"));
    }

    [Fact]
    public void NamelessContainersLeaveNoNodesAndNothingReflowsLater()
    {
        var root = Show(
            "<Pane width='300'><Row><Button name='a' /><Column><Button name='b' /></Column></Row><Divider /></Pane>"
        );
        Assert.Equal(["a", "b", "Sprite"], root.Transform.Children.Select(child => child.Name));

        var before = BoxOf("b");
        // Places are worked out once, when the layout is built, so hiding a neighbour or widening
        // the root must not move b.
        Node("a").SetActive(false);
        root.GetComponent<Element>()!.Width = 600;
        Host.Step(2);
        Assert.Equal(before, BoxOf("b"));
    }

    [Fact]
    public void AnEmptyNodeInAListSitsAtItsTopLeftWhileAnEffectIsLeftAlone()
    {
        Show(
            "<Row size='400 200'><Group width='90' /><Scroll><Recorder name='cells' pivot='TopLeft' /></Scroll><Light name='glow' /></Row>"
        );
        // The light takes no room, so the scroll area gets 400 - 90 - 10 = 300 units. Its top left
        // corner, seen from its own centre, is -150, 100.
        Assert.Equal(new(-150, 100, 0), Node("cells").Transform.LocalPosition);
        Assert.Equal((Vector3.Zero, Canvas.Layer), (Node("glow").Transform.LocalPosition, Node("glow").Layer));
    }

    [Fact]
    public void APopupGrowsWithItsWrappedText()
    {
        int HeightWith(string text) =>
            Show($"<Popup width='440'><Label text='{text}' /></Popup>").GetComponent<Element>()!.Height;
        // Twelve words need exactly one line more than one word does, and a line is 23 high.
        Assert.Equal(HeightWith("short") + 23, HeightWith(string.Join(' ', Enumerable.Repeat("word", 12))));
    }

    [Fact]
    public void InnerPanelsAreOrderedWithinOneBand()
    {
        Show(
            "<Window frame=''><List view='list' /><Layer name='sheet'><List view='inner' /></Layer><Repeat count='12'><Layer name='top$i' /></Repeat></Window>"
        );
        // Depths count up in layout order. The twelve top layers would need 4 to 15, but the
        // numbers stop at 9, so the last layers share that depth.
        Assert.Equal(
            [1, 2, 3, 9],
            ((string[])["list", "sheet", "inner", "top11"]).Select(name => Get<Panel>(name).Depth)
        );
    }

    [Fact]
    public void EdgesFollowTheWindowsShapeAndFramesTheirText()
    {
        Show(
            """
            <Layer>
              <Shade name="shade" /><Group name="corner" size="10" dock="top right" screen="Right" />
              <Sprite name="bubble" sprite="tooltip" follow="text 10 5" /><Label name="text" pos="0 0" />
            </Layer>
            """
        );
        // The window is twice as wide as high, and the layout is 720 units high at this shape, so
        // it is 1440 wide and its right edge lies at 720.
        Screen.Resize(2160, 1080);
        Get<Label>("text").Text = "Hello there";
        Host.Step();
        Assert.True(BoxOf("shade").Width >= 1440);
        Assert.Equal(720, BoxOf("corner").XMax);
        // The bubble adds 10 on the left and right and 5 above and below, hence 20 and 10.
        Assert.Equal(Get<Label>("text").Size + new Vector2(20, 10), BoxOf("bubble").Size);
    }

    [Fact]
    public void APageReachesTheBottomOfANarrowWindowAndStaysInsideAWiderOne()
    {
        Screen.Resize(1024, 768);
        Show(
            """
            <Layer>
              <Group dock="fill" pivot="Top" screen="Fill" margin="80 60 0 0" flow="column">
                <Sprite name="head" sprite="pane" height="100" /><Sprite name="list" sprite="pane" grow="1" />
              </Group>
            </Layer>
            """
        );
        foreach (var width in (int[])[1024, 1365])
        {
            Screen.Resize(width, 768);
            Host.Step();
            // The layout spans -360 to 360 in height at both widths; the margin of 60 puts the top
            // at 300, and the growing list must fill the rest down to the edge.
            Assert.Equal((300, -360), (BoxOf("head").YMax, BoxOf("list").Min.Y));
        }
    }

    [Theory]
    [InlineData("<Sprite sprite='nope' />", "no sprite 'nope'")]
    [InlineData("<Icon glyph='Nope' />", "no sprite 'icon:Nope'")]
    [InlineData("<Label dock='middle' />", "dock")]
    [InlineData("<Label color='mauve' />", "color")]
    [InlineData("<Button click='Nope' />", "Nope")]
    public void AFaultNamesTheLineOfTheLayout(string line, string complaint)
    {
        var fault = Assert.Throws<MarkupException>(() => Markup.Parse($"<Pane>\n{line}</Pane>", "Bag")).Message;
        Assert.StartsWith("Bag.xml:2:", fault);
        Assert.Contains(complaint, fault);
    }

    [Fact]
    public void AFaultySpriteNamesItsLineAndSparesTheOthers()
    {
        const string Text = """
            <Theme><Sprite name="good"><Box fill="white-20/50" /></Sprite>
            <Sprite name="bad"><Box fill="mauve" /></Sprite>
            <Sprite name="circle" like="circle" /></Theme>
            """;
        var theme = new Theme([new AssetFile("a.theme", () => System.Text.Encoding.UTF8.GetBytes(Text))]);
        Assert.Equal(["a.theme:2", "a.theme:3"], theme.Check().Select(fault => fault[..9]));
        Assert.NotNull(theme.FindSprite("good"));
        TakeErrors();
    }
}
