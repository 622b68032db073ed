/*
 * Checks that markup text becomes object trees with the right components, values and references,
 * and that mistakes are reported with their place. Most tests parse an inline document,
 * instantiate it and inspect the copy; the fault test uses Markup.Check, which returns messages
 * instead. Files that a document refers to must be added to Resources before it is parsed. The
 * Sample classes below the tests are the components and value types that the documents name, and
 * SampleVocabulary adds one element and one pass to the language.
 */
using System.Numerics;

namespace ZV.Engine.Tests;

public sealed class MarkupTests : EngineTest
{
    [Fact]
    public void NodesComponentsAndValuesReachTheCopy()
    {
        // Both files are referred to by the document below, the note in another letter case than
        // it is stored in.
        Resources.Add(FileOf("Texts/Note.txt", "hello"));
        Resources.Add(FileOf("Parts/Cell.xml", "<SampleCell/>"));
        var root = Markup
            .Parse(
                """
                <Node layer="Hero" pos="1 2" scale="2">
                  <SampleValues enabled="false" count="3" tint="#ff000080" area="0 0 4 5" targets="Class|Field" path="0 0 1, 2 0 0"
                    fade="0 0, 2 1" cullingMask="Hero NPC" note="texts/note" cell="@Parts/Cell" other="b/c" onDone="Finish" main.weight="7">
                    <steps>
                      <step weight="2" at="c"/>
                      <SampleLastStep weight="5"/>
                    </steps>
                    <sizes><size key="big" value="9"/></sizes>
                  </SampleValues>
                  <Node name="b" rot="90" active="false"><Node name="c" SampleCell.label="x\ny"/></Node>
                </Node>
                """
            )
            .Instantiate();

        var values = root.GetComponent<SampleValues>()!;
        var c = root.Transform.Find("b/c")!;
        // Missing parts are filled in: two numbers for pos leave z at 0, and a single number for
        // scale applies to all three axes.
        Assert.Equal((new Vector3(1, 2, 0), new Vector3(2)), (root.Transform.LocalPosition, root.Transform.LocalScale));
        // c sets neither value itself: it takes its layer from the root and is inactive because b
        // is.
        Assert.Equal((Layers.Find("Hero"), false), (c.SceneObject.Layer, c.SceneObject.ActiveInHierarchy));
        // A lone rot number turns about the vertical axis, so 90 degrees on b swings the forward
        // direction of its child c to the right.
        Assert.True(c.Forward.IsNear(Vector3.Right));
        // The raw string holds a backslash and an n, which the parser turns into a line break. The
        // dotted attribute also adds the component to a plain Node.
        Assert.Equal("x\ny", c.GetComponent<SampleCell>()!.Label);
        Assert.Equal(
            (false, 3, 0xFF000080u, 5f),
            (values.Enabled, values.Count, values.Tint.ToRgba(), values.Area.Height)
        );
        Assert.Equal(AttributeTargets.Class | AttributeTargets.Field, values.Targets);
        Assert.Equal([Vector3.UnitZ, new Vector3(2, 0, 0)], values.Path);
        // Keys without slopes are joined by straight lines: from 0 at time 0 to 1 at time 2, time
        // 0.5 gives 0.25.
        Assert.Equal(0.25f, values.Fade!.Evaluate(0.5f), 5);
        Assert.Equal(Layers.Mask("Hero", "NPC"), values.CullingMask);
        Assert.Equal("hello", values.Note!.Text);
        // A reference starting with @ leads to the component in the loaded template itself, not to
        // a new copy of it.
        Assert.Same(Resources.Load<Template>("Parts/Cell")!.Root, values.Cell!.SceneObject);
        Assert.Same(c, values.Other);
        Assert.Same(c, values.Steps[0].At);
        // The dotted attribute reaches into the existing Main object. In a list, an element named
        // after a type creates that type, while the plain step element creates the list's own item
        // type.
        Assert.Equal(
            (7, 5, 9),
            (values.Main.Weight, Assert.IsType<SampleLastStep>(values.Steps[1]).Weight, values.Sizes["big"])
        );
        // Finish is private and bound by name. Seeing -1 on this component shows that the action
        // was bound to the copy and not to the template.
        values.OnDone!();
        Assert.Equal(-1, values.Count);
    }

    /// <summary>
    /// A node's name, or its bind attribute, is matched to a member of the closest component above
    /// it, ignoring case, a leading underscore and the running number. The icon inside a cell
    /// therefore goes to that cell, while the outer Icon goes to the window. List members are
    /// filled in document order.
    /// </summary>
    [Fact]
    public void NamedNodesFillTheNearestComponentAbove()
    {
        var window = Markup
            .Parse(
                """
                <SampleWindow>
                  <Repeat count="2"><SampleCell name="cells$i"><Node name="icon"/></SampleCell></Repeat>
                  <Node name="Icon"/>
                  <SampleCell name="extra" bind="cells"/>
                </SampleWindow>
                """
            )
            .Instantiate()
            .GetComponent<SampleWindow>()!;

        Assert.Same(window.Transform.Find("Icon"), window.Icon.Transform);
        Assert.Equal(["cells0", "cells1", "extra"], window.Cells.Select(cell => cell.Name));
        Assert.Same(window.Transform.Find("cells1/icon"), window.Cells[1].Icon!.Transform);
        Assert.True(window.WasFilledOnCreate);
    }

    /// <summary>
    /// A parameter without a default, such as text, must be given, while badge falls back to false
    /// and its node is left out. Nodes placed inside an Include land where the Children element
    /// stands.
    /// </summary>
    [Fact]
    public void IncludesDefinitionsAndRepeatsExpand()
    {
        Resources.Add(
            FileOf(
                "Parts/Box.xml",
                """
                <Node params="text, badge=false">
                  <SampleCell label="$text!"/>
                  <Node name="badge" if="$badge"/>
                  <Node name="body"><Children/></Node>
                </Node>
                """
            )
        );
        var root = Markup
            .Parse(
                """
                <Node>
                  <Define name="Pair" params="n"><Include src="parts/box" text="$$$n"/></Define>
                  <Repeat each="a b c" from="1"><Pair name="${item}_${i:00}" n="${i*2}" pos="${(i-1)%2*10} ${-(i\3)}"/></Repeat>
                  <Include src="Parts/Box" text="x" badge="true" label="mine"><Node name="inside"/></Include>
                  <At node="Box/badge" tag="Changed"/>
                  <SampleBar name="bar" sampleLift="4"/>
                </Node>
                """
            )
            .Instantiate()
            .Transform;

        Assert.Equal(["a_01", "b_02", "c_03", "Box", "bar"], root.Children.Select(child => child.Name));
        // In "$$$n" the first two signs give one literal dollar and the rest is the parameter.
        // With i = 1, n is 2, the text becomes "$2" and the box adds its exclamation mark.
        Assert.Equal(
            ["$2!", "$4!", "$6!", "mine", "stock"],
            root.GetComponentsInChildren<SampleCell>().Select(cell => cell.Label)
        );
        // The backslash divides whole numbers. For i = 3 the expressions give (3-1)%2*10 = 0 and
        // -(3\3) = -1; for i = 2 they give 10 and 0. The last position comes from the sampleLift
        // pass.
        Assert.Equal(
            [new(0, 0), new(10, 0), new(0, -1), new(0, 0), new(0, 4)],
            root.Children.Select(child => child.Position.XY)
        );
        Assert.Null(root.Find("a_01/badge"));
        Assert.Equal("Changed", root.Find("Box/badge")!.SceneObject.Tag);
        Assert.NotNull(root.Find("Box/body/inside"));
    }

    /// <summary>
    /// The faulty element is put on the second line of its file, which is why every message begins
    /// with that position. Only the beginning is compared, so the malformed XML case, with its
    /// empty expectation, checks just file and line.
    /// </summary>
    [Theory]
    [InlineData("<Nothing name='a'/>", "<Nothing>: is no component")]
    [InlineData("<Node pos='1 x'/>", "<Node pos>: 'x' is not a Single")]
    [InlineData("<Node layer='Moon'/>", "<Node layer>: there is no layer 'Moon'")]
    [InlineData("<Node colour='red'/>", "<Node colour>: no component")]
    [InlineData("<Node name='$who'/>", "<Node name>: there is no parameter 'who'")]
    [InlineData("<Node name='${1+}'/>", "<Node name>: '1+' cannot be worked out")]
    [InlineData("<Node bind='nobody'/>", "<Node bind>: no component above")]
    [InlineData("<SampleCell pos='1 2'/>", "<SampleCell pos>: SampleCell has no such member")]
    [InlineData("<SampleValues other='ghost'/>", "<SampleValues other>: there is no node 'ghost'")]
    [InlineData("<SampleValues note='Texts/Gone'/>", "<SampleValues note>: there is no TextAsset 'Texts/Gone'")]
    [InlineData(
        "<SampleValues><steps><step mass='1'/></steps></SampleValues>",
        "<step mass>: SampleStep has no member"
    )]
    [InlineData("<Include src='Gone'/>", "<Include src>: there is no Template 'Gone'")]
    [InlineData("<Include src='Needy'/>", "<Include size>: is missing")]
    [InlineData("<Repeat/>", "<Repeat>: needs 'count' or 'each'")]
    [InlineData("<SampleWindow name='w'/>", "nothing fills SampleWindow._icon")]
    [InlineData("<Node a=/>", "")]
    public void FaultsNameFileLineAndAttribute(string line, string expected)
    {
        // Its size parameter has no default, which the Include case without a size depends on.
        Resources.Add(FileOf("Needy.xml", "<Node params='size'/>"));
        var fault = Assert.Single(Markup.Check(FileOf("UI/Bad.xml", $"<Node>\n{line}\n</Node>")));
        Assert.StartsWith($"UI/Bad.xml:2: {expected}", fault);
    }

    /// <summary>
    /// The circle is noticed during loading: the caller gets null and the log an error, rather than
    /// endless expansion.
    /// </summary>
    [Fact]
    public void FilesThatIncludeEachOtherLoadAsNothing()
    {
        Resources.Add(FileOf("A.xml", "<Node><Include src='B'/></Node>"));
        Resources.Add(FileOf("B.xml", "<Node><Include src='A'/></Node>"));
        Assert.Null(Resources.Load("A"));
        TakeError("includes itself");
    }
}

internal static class SampleVocabulary
{
    /// <summary>
    /// Builds the replacement with its default label first and then lays the written attributes
    /// over it, so name and sampleLift survive and a written label would win over "stock".
    /// </summary>
    [MarkupElement("SampleBar")]
    private static MarkupNode Bar(MarkupNode node) => node.Make("SampleCell", ("label", "stock")).Override(node);

    /// <summary>
    /// Works on the direct children of the finished root. A child with no source node or without
    /// the attribute moves by 0.
    /// </summary>
    [MarkupPass("sampleLift")]
    private static void Lift(MarkupContext context)
    {
        foreach (var each in context.Root.Transform.Children)
            each.LocalPosition += Vector3.Up * (context.SourceOf(each.SceneObject)?.Get("sampleLift", 0f) ?? 0);
    }
}

internal sealed class SampleCell : Component
{
    public string Label { get; set; } = "";
    public SceneObject? Icon { get; set; }
}

/// <summary>
/// The fields are private and assigned by the loader from node names. A window for which no node
/// supplies _icon is reported as a fault.
/// </summary>
internal sealed class SampleWindow : Component
{
    private SceneObject _icon = null!;
    private readonly List<SampleCell> _cells = [];

    public SceneObject Icon => _icon;
    public List<SampleCell> Cells => _cells;
    public bool WasFilledOnCreate { get; private set; }

    /// <summary>
    /// Records whether the references were already in place when create ran. It reads the first
    /// cell, so a window with an icon needs at least one cell.
    /// </summary>
    protected override void OnCreate() => WasFilledOnCreate = _icon != null && _cells[0].Icon != null;
}

internal class SampleStep
{
    public int Weight { get; set; }
    public Transform? At { get; set; }
}

internal sealed class SampleLastStep : SampleStep;

/// <summary>
/// Gives the parser one member for each kind of value under test, from numbers and flags to curves,
/// assets, node references, nested objects, lists and dictionaries.
/// </summary>
internal sealed class SampleValues : Component
{
    public int Count { get; set; }
    public Color Tint { get; set; }
    public Rect Area { get; set; }
    public AttributeTargets Targets { get; set; }
    public Vector3[] Path { get; set; } = [];
    public Curve? Fade { get; set; }
    public int CullingMask { get; set; }
    public TextAsset? Note { get; set; }
    public SampleCell? Cell { get; set; }
    public Transform? Other { get; set; }
    public Action? OnDone { get; set; }
    public SampleStep Main { get; set; } = new();
    public List<SampleStep> Steps { get; set; } = [];
    public Dictionary<string, int> Sizes { get; set; } = [];

    private void Finish() => Count = -1;
}
